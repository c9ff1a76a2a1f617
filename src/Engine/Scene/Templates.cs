namespace Greenstack.Engine;

/// <summary>The current world's named templates. A template is a factory; a copy is what it returns.</summary>
public static class Templates
{
    private static Dictionary<string, Func<SceneObject>> Factories => World.Shared<Registry>().Factories;

    public static void Register(string name, Func<SceneObject> factory) => Factories[name] = factory;

    public static bool Exists(string name) => Factories.ContainsKey(name);

    public static Func<SceneObject>? Find(string name) => Factories.GetValueOrDefault(name);

    /// <summary>A fresh copy below <paramref name="parent"/>, or else outside the scene; null for an unknown name.</summary>
    public static SceneObject? Create(string name, SceneObject? parent = null)
    {
        if (Find(name) is not { } factory)
            return null;
        SceneObject copy = factory();
        if (copy.Name.Length == 0)
            copy.Name = name;
        parent?.AddChild(copy);
        return copy;
    }

    private sealed class Registry
    {
        public Dictionary<string, Func<SceneObject>> Factories { get; } = [];
    }
}
