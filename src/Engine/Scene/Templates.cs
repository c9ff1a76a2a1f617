namespace Greenstack.Engine;

/// <summary>The current world's named templates. A template is a function that builds a new copy.</summary>
public static class Templates
{
    private static Dictionary<string, Func<SceneObject>> Factories => World.Shared<Registry>().Factories;

    public static void Register(string name, Func<SceneObject> factory) => Factories[name] = factory;

    public static bool Exists(string name) => Factories.ContainsKey(name);

    public static Func<SceneObject>? Find(string name) => Factories.GetValueOrDefault(name);

    private sealed class Registry
    {
        public Dictionary<string, Func<SceneObject>> Factories { get; } = [];
    }
}
