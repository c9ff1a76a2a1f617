namespace Greenstack.Engine;

/// <summary>A named picture. Its measures are always known; its pixels may come and go with their atlas.</summary>
public sealed class Sprite(string name, Rect bounds)
{
    public string Name { get; } = name;

    /// <summary>The whole picture in units from its pivot, y upwards.</summary>
    public Rect Bounds { get; } = bounds;

    /// <summary>The margins that don't stretch, from the picture's edges; null for a picture that isn't nine-sliced.</summary>
    public Edges? Slice { get; init; }

    /// <summary>What the picture adds around the body that is laid out: outline and shadow.</summary>
    public Edges Bleed { get; init; }

    /// <summary>The room between the body and what stands on it.</summary>
    public Edges Padding { get; init; }

    /// <summary>The pixels, or null while they aren't loaded.</summary>
    public SpriteRegion? Region { get; set; }

    public override string ToString() => Name;
}
