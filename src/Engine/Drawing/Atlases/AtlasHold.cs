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

    /// <summary>Nothing is left to wait for. What couldn't be read was logged, and shows as placeholders.</summary>
    public bool IsDone => Array.TrueForAll(atlases, static atlas => atlas.IsLoaded);

    /// <summary>
    /// The drawing device has taken all the pixels too, so the first frame that shows them is no longer than any.
    /// </summary>
    public bool IsOnDevice => Array.TrueForAll(atlases, static atlas => atlas.IsLoaded && atlas.PageToUpload is null);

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

    /// <summary>Lets go, and has what nobody else holds leave at once, for art that was just asked for in its place.</summary>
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
