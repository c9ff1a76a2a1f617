namespace Greenstack.Engine;

/// <summary>A scene that can be loaded.</summary>
/// <param name="Build">Puts the scene's objects below the given root, which then joins the world as a whole.</param>
public sealed record SceneDefinition(int BuildIndex, string Name, Action<SceneObject> Build)
{
    /// <summary>How much of what the scene needs has been loaded, from 0 to 1. The scene is built at 1.</summary>
    public Func<float>? Readiness { get; init; }
}
