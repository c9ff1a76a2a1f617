namespace Greenstack.Game;

/// <summary>Hands out copies of a template and takes them back. Unused copies are children of its object.</summary>
public sealed class PoolManager(Func<SceneObject> preset) : Component
{
    private readonly Pool<SceneObject> poolCollection = new(preset);
    private string presetName = "";
    private bool isFilled;

    public Func<SceneObject> Preset => preset;

    /// <summary>Set it to the number of objects to make in advance; it grows with the pool.</summary>
    public int PoolSize { get; set; }

    public bool ExtendPool { get; set; } = true;

    /// <summary>When false, waiting objects stay active and are parked at <see cref="OffScreenPosition"/>.</summary>
    public bool DeactivateWhenNotInUse { get; set; } = true;

    public bool ResetParentOnDeactivate { get; set; } = true;

    public Vector2 OffScreenPosition { get; set; } = new(-10000);

    public bool Verbose { get; set; }

    public SceneObject Container => Owner;

    /// <summary>The object that has waited longest, for the caller to place. Null only when the pool may not grow.</summary>
    public SceneObject? Pull()
    {
        GenerateObjects();
        int count = poolCollection.Count;
        SceneObject? pulled = poolCollection.TakeWaiting();
        bool extends = pulled is null && ExtendPool;
        if (extends)
        {
            GenerateObject(++PoolSize);
            pulled = poolCollection.TakeWaiting();
        }

        if (Verbose)
        {
            Log.Info(pulled is null
                ? $"Failed to pull object from Pool: {Owner}, pool empty and not extended"
                : $"Pulled {presetName} from Pool: {Owner}, " + (extends ? $"EXTENDED: {PoolSize}" : $"count: {count}"));
        }

        if (DeactivateWhenNotInUse)
            pulled?.Active = true;
        return pulled;
    }

    public void Put(SceneObject sceneObject)
    {
        if (poolCollection.Put(sceneObject) && Verbose)
            Log.Info($"Put {sceneObject} in Pool: {Owner}");
        Park(sceneObject);
        if (ResetParentOnDeactivate && sceneObject.Parent != Container)
            sceneObject.SetParent(Container);
    }

    protected override void OnStart() => GenerateObjects();

    /// <summary>Called on the first frame, or at the first pull if that comes sooner.</summary>
    private void GenerateObjects()
    {
        if (isFilled)
            return;
        isFilled = true;
        for (int number = 1; number <= PoolSize; number++)
            GenerateObject(number);
    }

    private void GenerateObject(int objectIndex)
    {
        SceneObject copy = preset();
        presetName = copy.ToString();
        copy.Name = $"{presetName}{objectIndex}";
        Park(copy);
        poolCollection.Put(Container.AddChild(copy));
        if (Verbose)
            Log.Info($"Generated {copy} for Pool: {Owner}");
    }

    private void Park(SceneObject sceneObject)
    {
        if (DeactivateWhenNotInUse)
            sceneObject.Active = false;
        else
            sceneObject.Position = OffScreenPosition;
    }
}
