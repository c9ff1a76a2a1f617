namespace Greenstack.Engine;

/// <summary>A named picture. Its measures are always known; its pixels may come and go with their atlas.</summary>
public sealed class Sprite(string name, Rect bounds)
{
    /// <summary>For plain fills: stretch and tint it. It shares the page of the widgets, so it opens no batch.</summary>
    public static Sprite White => SpriteCatalog.Current.White;

    public string Name { get; } = name;

    /// <summary>The whole picture in units from its pivot, y upwards.</summary>
    public Rect Bounds { get; } = bounds;

    /// <summary>The margins that don't stretch, from the picture's edges; null for a picture that isn't nine-sliced.</summary>
    public Edges? Slice { get; init; }

    /// <summary>What the picture adds around the body that is laid out: outline and shadow.</summary>
    public Edges Bleed { get; init; }

    /// <summary>The room between the body and what stands on it.</summary>
    public Edges Padding { get; init; }

    /// <summary>The pixels, or null while they aren't loaded. Asking for them is what loads them, and keeps them.</summary>
    public SpriteRegion? Region
    {
        get => Atlas is null ? field : Atlas.Use(Slot) ?? Understudy?.Region;
        init;
    }

    /// <summary>The same picture without its colours. A sprite that isn't baked returns itself.</summary>
    public Sprite Grey => field ??= Atlas is not { IsGrey: false } atlas ? this : new Sprite($"{Name} (grey)", Bounds)
    {
        Slice = Slice,
        Bleed = Bleed,
        Padding = Padding,
        Atlas = atlas.CreateGreyOf(Slot),
        Understudy = this,
    };

    internal Atlas? Atlas { get; init; }

    internal int Slot { get; init; }

    /// <summary>The tint, faded while pixels that came late are still appearing.</summary>
    internal Color Present(Color tint) =>
        Atlas is { Presence: < 1 and var share } ? new Color(tint, (int)(tint.A * share)) : tint;

    /// <summary>Drawn for the frame or two until this sprite's own pixels are there, so that nothing blinks.</summary>
    private Sprite? Understudy { get; init; }

    /// <summary>A sprite on a page of its own, which its maker releases when it is done with it.</summary>
    /// <param name="pixels">Premultiplied RGBA, top row first.</param>
    /// <param name="bounds">What the pixels cover. If left out, a pixel is one unit and the pivot is in the middle.</param>
    public static Sprite FromPixels(string name, int width, int height, byte[] pixels, Rect? bounds = null)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(pixels.Length, width * height * TexturePage.BytesPerPixel);
        var page = new TexturePage(name, width, height) { PendingPixels = pixels };
        Rect area = bounds ?? Rect.Around(Vector2.Zero, new Vector2(width, height));
        return new Sprite(name, area) { Region = new SpriteRegion(page, area, Vector2.UnitY, Vector2.UnitX) };
    }

    public override string ToString() => Name;
}
