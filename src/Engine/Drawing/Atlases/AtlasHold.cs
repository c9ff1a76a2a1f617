namespace Greenstack.Engine;

/// <summary>Keeps some atlases loaded until it is disposed. See <see cref="SpriteCatalog.Hold"/>.</summary>
public sealed class AtlasHold : IDisposable
{
    private Atlas[] atlases;

    internal AtlasHold(Atlas[] atlases)
    {
        this.atlases = atlases;
        foreach (Atlas atlas in atlases)
            atlas.AddHolder();
    }

    /// <summary>
    /// Everything has loaded, so drawing it will hold up no frame. What couldn't be read was logged,
    /// and shows as placeholders.
    /// </summary>
    public bool IsDone => Array.TrueForAll(atlases, static atlas => atlas.IsLoaded);

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get
        {
            float sum = 0;
            foreach (Atlas atlas in atlases)
                sum += atlas.Progress;
            return atlases.Length == 0 ? 1 : sum / atlases.Length;
        }
    }

    /// <summary>Lets go, and unloads at once what nobody else holds, to make room for the art that takes its place.</summary>
    public void MakeWay()
    {
        Atlas[] released = atlases;
        Dispose();
        foreach (Atlas atlas in released)
            atlas.MakeWay();
    }

    public void Dispose()
    {
        foreach (Atlas atlas in atlases)
            atlas.RemoveHolder();
        atlases = [];
    }
}
