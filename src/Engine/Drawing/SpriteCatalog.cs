namespace Greenstack.Engine;

/// <summary>
/// All sprites of the game by name, such as "hud/icon-gem", or by alias. An atlas is loaded in the background when one
/// of its sprites is drawn or its group is held, and leaves when neither has happened for a while.
/// </summary>
public sealed class SpriteCatalog : IDisposable
{
    // Two thresholds, so that a window dragged around one of them doesn't load everything again and again.
    private const float FineAbove = 2.15f;
    private const float CoarseBelow = 2.1f;

    /// <summary>
    /// In square units: room for the map and a little more. No more idle art is kept, however quickly screens are opened.
    /// </summary>
    private const int MostIdleArea = 1_800_000;

    /// <summary>Art that went undrawn for less than this may only be hidden for a moment.</summary>
    private const double IdleAfterSeconds = 1;

    private static readonly Lazy<SpriteIndex> BakedIndex = new(() => SpriteIndex.FromBytes(
        PackagedFiles.ReadBytes(SpriteIndex.Path) ?? throw new FileNotFoundException("The art is missing.", SpriteIndex.Path)));

    private readonly SpriteIndex index = BakedIndex.Value;
    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly Dictionary<string, Sprite> placeholders = [];

    /// <summary>The baked atlases in the order of the index, then the grey looks that were asked for.</summary>
    private readonly List<Atlas> atlases = [];

    public SpriteCatalog() => atlases.AddRange(index.Atlases.Select(record => new Atlas(this, record)));

    public static SpriteCatalog Current => World.Shared<SpriteCatalog>();

    /// <summary>The names of all baked sprites, without aliases.</summary>
    public IEnumerable<string> Names =>
        index.Atlases.SelectMany(atlas => atlas.Entries, (_, entry) => entry.Name).Order(StringComparer.Ordinal);

    public IReadOnlyDictionary<string, string> Aliases => index.Aliases;

    /// <summary>The unknown names that <see cref="Get"/> was asked for.</summary>
    public IReadOnlyCollection<string> MissingNames => placeholders.Keys;

    /// <summary>Whether pixels are on their way.</summary>
    public bool IsLoading => atlases.Exists(static atlas => atlas.IsLoading);

    /// <summary>Whether other threads are still at work on some of them.</summary>
    public bool IsReading => atlases.Exists(static atlas => atlas.IsReading);

    /// <summary>The next page for the drawing device, which sprites wait for.</summary>
    public TexturePage? PageToUpload => atlases.Find(static atlas => atlas.PageToUpload is not null)?.PageToUpload;

    /// <summary>Unloaded pages, whose textures are kept for the atlases that are loading.</summary>
    internal List<TexturePage> SparePages { get; } = [];

    internal Sprite White => field ??= Get("ui/white");

    /// <summary>A loud chequered pattern for whatever is missing.</summary>
    internal SpriteRegion Placeholder => field ??= CreatePlaceholder();

    internal bool DecodesPixels { get; private set; }

    /// <summary>Which of the baked densities suits the window.</summary>
    internal int Density { get; private set; }

    /// <summary>
    /// For a world that is really shown, by a device that takes every <see cref="PageToUpload"/>. Any other world gets
    /// pages without pixels, and gets them at once, so that its draw lists are complete and nothing is decoded.
    /// </summary>
    public void EnablePixels()
    {
        DecodesPixels = true;
        ChooseDensity();
        foreach (Atlas atlas in atlases)
        {
            atlas.Unload();
            atlas.Advance(0);
        }
    }

    public void Add(Sprite sprite) => sprites[sprite.Name] = sprite;

    public Sprite? Find(string name)
    {
        if (sprites.TryGetValue(name, out Sprite? sprite))
            return sprite;
        if (!index.TryFind(name, out (int Atlas, int Slot) address))
            return null;
        return sprites[name] = atlases[address.Atlas].SpriteAt(address.Slot);
    }

    /// <summary>The sprite of that name; for an unknown one a placeholder, and one warning.</summary>
    public Sprite Get(string name)
    {
        if ((Find(name) ?? placeholders.GetValueOrDefault(name)) is { } sprite)
            return sprite;
        Log.Warning($"There is no sprite '{name}'.");
        return placeholders[name] = new Sprite(name, Placeholder.Area) { Region = Placeholder };
    }

    /// <summary>
    /// Loads art ahead and keeps it until the hold is disposed. Each name is a group of content/art/atlases.json, or a
    /// sprite, which stands for its whole atlas.
    /// </summary>
    public AtlasHold Hold(params ReadOnlySpan<string> names)
    {
        HashSet<Atlas> held = [];
        foreach (string name in names)
        {
            if (atlases.FindAll(atlas => atlas.Group == name && !atlas.IsGrey) is { Count: > 0 } group)
                held.UnionWith(group);
            else if (Get(name).Atlas is { } atlas)
                held.Add(atlas);
        }

        return new AtlasHold([.. held]);
    }

    public void Dispose()
    {
        foreach (Atlas atlas in atlases)
            atlas.Unload();
        ReleaseSparePages();
    }

    internal Atlas Adopt(Atlas atlas)
    {
        atlases.Add(atlas);
        return atlas;
    }

    internal void Advance()
    {
        ChooseDensity();

        // A minimised window draws nothing. Its sprites don't count as idle, so an open screen is complete when it comes back.
        double seconds = World.Current.IsOutOfSight ? 0 : FrameTime.UnscaledDelta;
        foreach (Atlas atlas in atlases)
            atlas.Advance(seconds);
        LimitIdleArt();
        if (SparePages.Count > 0 && !IsReading)
        {
            atlases.ForEach(atlas => atlas.TakeTexturesFrom(SparePages));
            ReleaseSparePages();
        }
    }

    private static SpriteRegion CreatePlaceholder()
    {
        const int Size = 48;
        const int Square = 12;
        byte[] pixels = new byte[Size * Size * TexturePage.BytesPerPixel];
        for (int i = 0; i < Size * Size; i++)
        {
            bool isOdd = ((i % Size / Square) + (i / Size / Square)) % 2 == 1;
            ReadOnlySpan<byte> colour = isOdd ? [255, 0, 255, 255] : [0, 0, 0, 255];
            colour.CopyTo(pixels.AsSpan(i * TexturePage.BytesPerPixel));
        }

        var page = new TexturePage("placeholder", Size, Size) { PendingPixels = pixels };
        return new SpriteRegion(page, Rect.Around(Vector2.Zero, new Vector2(Size)), Vector2.UnitY, Vector2.UnitX);
    }

    private void LimitIdleArt()
    {
        long pixels = 0;
        Atlas? longestIdle = null;
        foreach (Atlas atlas in atlases)
        {
            if (atlas.IdleSeconds < IdleAfterSeconds)
                continue;
            pixels += atlas.PixelCount;
            if (longestIdle is null || atlas.IdleSeconds > longestIdle.IdleSeconds)
                longestIdle = atlas;
        }

        int pixelsPerUnit = SpriteIndex.Densities[Density];
        if (pixels > MostIdleArea * pixelsPerUnit * pixelsPerUnit)
            longestIdle?.Unload();
    }

    private void ReleaseSparePages()
    {
        SparePages.ForEach(static page => page.Release());
        SparePages.Clear();
    }

    private void ChooseDensity() => Density = Screen.PixelsPerUnit switch
    {
        > FineAbove => 1,
        < CoarseBelow => 0,
        _ => Density,
    };
}
