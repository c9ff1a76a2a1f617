namespace Greenstack.Engine;

/// <summary>A scene that can be loaded.</summary>
/// <param name="Build">Puts the scene's objects below the given root, which then joins the world as a whole.</param>
public sealed record SceneDefinition(int BuildIndex, string Name, Action<SceneObject> Build)
{
    /// <summary>From 0 to 1, how far what the scene needs has been loaded. The scene is built when it says 1.</summary>
    public Func<float>? Readiness { get; init; }
}
