namespace Greenstack.Engine;

/// <summary>Builds and removes whole scenes. Every change takes place at the start of a later frame.</summary>
public sealed class SceneLoader
{
    private readonly World world;
    private readonly List<SceneDefinition> definitions = [];
    private readonly List<(SceneDefinition Definition, SceneObject Root)> loaded = [];
    private readonly Queue<SceneChange> changes = new();

    internal SceneLoader(World world) => this.world = world;

    /// <summary>Raised once the objects of a scene have woken, before any of them starts.</summary>
    public event Action<SceneDefinition>? Loaded;

    /// <summary>The scene that was last loaded on its own.</summary>
    public SceneDefinition? Active => loaded.Count > 0 ? loaded[0].Definition : null;

    /// <summary>For objects that belong to the scene, but to nothing in it.</summary>
    public SceneObject ActiveRoot => loaded.Count > 0 ? loaded[0].Root : world.Root;

    public void Register(SceneDefinition definition) => definitions.Add(definition);

    public bool Exists(string name) => definitions.Exists(scene => scene.Name == name);

    /// <summary>Loads a scene in place of all loaded and waiting ones, or with <paramref name="additive"/> beside them.</summary>
    public SceneChange Load(string name, bool additive = false) => Load(Find(scene => scene.Name == name, name), additive);

    public SceneChange Load(int buildIndex) => Load(Find(scene => scene.BuildIndex == buildIndex, buildIndex), false);

    public SceneChange Unload(string name) => Enqueue(null, () => Remove(scene => scene.Name == name));

    /// <summary>Takes an object out of its scene, so that it lives until it is destroyed.</summary>
    public void KeepAcrossScenes(SceneObject sceneObject) => sceneObject.SetParent(world.Root);

    internal void Advance()
    {
        if (changes.TryPeek(out SceneChange? change) && change.Prepare())
        {
            changes.Dequeue();
            world.Try(change.Apply);
        }
    }

    private SceneChange Load(SceneDefinition definition, bool additive)
    {
        // Scenes that still wait would only be built to be torn down again.
        if (!additive)
            changes.Clear();
        return Enqueue(definition.Readiness, () => Build(definition, additive));
    }

    private void Build(SceneDefinition definition, bool additive)
    {
        if (!additive)
            Remove(_ => true);
        var root = new SceneObject(definition.Name);
        definition.Build(root);
        loaded.Add((definition, root));
        world.Root.AddChild(root);
        Loaded?.Invoke(definition);
    }

    private SceneChange Enqueue(Func<float>? readiness, Action apply)
    {
        var change = new SceneChange(readiness, apply);
        changes.Enqueue(change);
        return change;
    }

    private void Remove(Predicate<SceneDefinition> match)
    {
        foreach ((SceneDefinition Definition, SceneObject Root) scene in loaded.FindAll(scene => match(scene.Definition)))
        {
            loaded.Remove(scene);
            scene.Root.DestroyNow();
        }
    }

    private SceneDefinition Find(Predicate<SceneDefinition> match, object asked) =>
        definitions.Find(match) ?? throw new ArgumentException($"There is no scene '{asked}'.");
}
