/*
 * Turns a request for a sprite into texture regions that can be drawn, and gives the textures back
 * when nobody needs them. Use and AddHolder start a SheetLoad; a later Advance finds it over, and
 * Finish hands its pages to Show, which replaces the old ones. Until then regions stays null, or
 * keeps serving a sheet of the former density. Advance must therefore be called regularly: it also
 * drives the fade, follows density changes and unloads what has been idle.
 */
namespace Greenstack.Engine;

/// <summary>One world's copy of sprites that come and go together.</summary>
internal sealed class Atlas(SpriteCatalog catalog, SpriteIndex.Atlas record, bool isGrey = false)
{
    private const double IdleSecondsBeforeLeaving = 20;
    /// <summary>
    /// Advance adds at most a quarter per call, so a fade takes four calls or more: a frame of 0.02
    /// s adds 0.1, one of a second only 0.25.
    /// </summary>
    private const float FadeSeconds = 0.2f;

    private Sprite?[]? sprites;
    private SpriteRegion[]? regions;
    private TexturePage[] pages = [];
    /// <summary>
    /// The sheet that regions describes. Request compares it by reference to see whether the
    /// density has changed.
    /// </summary>
    private SpriteIndex.Sheet? loadedSheet;
    private SheetLoad? load;
    private int holders;
    private bool wasUsed;

    public string Group => record.Group;

    public bool IsGrey => isGrey;

    public bool IsLoaded => regions is not null;

    public bool IsLoading => load is not null;

    public bool IsReading => load is { IsReading: true };

    public float Progress => IsLoaded ? 1 : load?.Progress ?? 0;

    /// <summary>How long it has been loaded without being drawn or held.</summary>
    public double IdleSeconds { get; private set; }

    /// <summary>Counts only the pages that are loaded.</summary>
    public int PixelCount { get; private set; }

    /// <summary>From 0 to 1. Pictures that loaded too late for the screen fade in.</summary>
    public float Presence { get; private set; } = 1;

    public TexturePage? PageToUpload => load?.PageToUpload;

    public Sprite SpriteAt(int slot)
    {
        // Unload leaves these alone, so a slot keeps the same Sprite for the life of the atlas.
        sprites ??= new Sprite?[record.Entries.Length];
        SpriteIndex.Entry entry = record.Entries[slot];
        return sprites[slot] ??= new Sprite(entry.Name, ToRect(entry.Bounds))
        {
            Slice = entry.Slice is { } slice ? ToEdges(slice) : (Edges?)null,
            Bleed = ToEdges(entry.Bleed),
            Padding = ToEdges(entry.Padding),
            Atlas = this,
            Slot = slot,
        };
    }

    /// <summary>An atlas of that sprite alone, read from the same file and drained of its colours.</summary>
    public Atlas CreateGreyOf(int slot)
    {
        SpriteIndex.Sheet Alone(SpriteIndex.Sheet sheet)
        {
            SpriteIndex.Place place = sheet.Places[slot] with { Page = 0, X = 0, Y = 0 };
            if (SmallPlaceOf(sheet, slot) is not { } small)
                return new SpriteIndex.Sheet(sheet.File, [new(place.Width, place.Height)], [place]);
            // The small copy goes below the sprite: 40x30 and 20x15 share a page of 40x45, the
            // copy at Y 30. Offset and Length stay, so the same bytes of the file are read.
            small = small with { Page = 0, X = 0, Y = place.Height };
            return new SpriteIndex.Sheet(sheet.File, [new(place.Width, place.Height + small.Height)], [place, small]);
        }

        SpriteIndex.Entry entry = record.Entries[slot];
        SpriteIndex.Sheet[] sheets = Array.ConvertAll(record.Sheets, Alone);
        var grey = new SpriteIndex.Atlas($"{entry.Name} (grey)", Group, IsResident: false, [entry], sheets);
        return catalog.Adopt(new Atlas(catalog, grey, isGrey: true));
    }

    public SpriteRegion? Use(int slot)
    {
        // Marks the atlas for the next Advance, which resets the idle time. The regions are looked
        // up after the request, since that fills them at once when no pixels are decoded.
        wasUsed = true;
        if (regions is null)
            Request();
        return regions?[slot];
    }

    public void NoteMissed() => Presence = 0;

    public void AddHolder()
    {
        // Counted before the request, so that a load started here isn't urgent and gets one
        // thread.
        holders++;
        Request();
    }

    public void RemoveHolder() => holders--;

    /// <summary>Unloads at once, unless it is held. The pages that are loading can take over its textures.</summary>
    public void MakeWay()
    {
        if (holders > 0 || record.IsResident)
            return;
        // The spare list now owns these pages. The field is emptied first, or Unload would release
        // them.
        catalog.SparePages.AddRange(pages);
        pages = [];
        wasUsed = false;
        Unload();
    }

    /// <summary>Creating a texture costs the driver more than filling one.</summary>
    public void TakeTexturesFrom(List<TexturePage> spares)
    {
        foreach (TexturePage page in load?.Pages ?? [])
            page.TakeTextureFrom(spares);
    }

    public void Advance(double seconds)
    {
        if (load is { IsOver: true })
            Finish(load);

        // The art may have arrived during a long frame, which mustn't swallow the fade.
        if (IsLoaded)
            Presence = Math.Min(1, Presence + Math.Min((float)seconds / FadeSeconds, 0.25f));

        if (wasUsed || holders > 0 || record.IsResident)
        {
            wasUsed = false;
            IdleSeconds = 0;
            // Repeated on each turn in use, to notice a new density. It returns early if the
            // wanted sheet is already there.
            Request();
        }
        else if (IsLoaded && (IdleSeconds += seconds) > IdleSecondsBeforeLeaving)
        {
            Unload();
        }
    }

    public void Unload()
    {
        foreach (TexturePage page in pages)
            page.Release();
        pages = [];
        PixelCount = 0;
        regions = null;
        loadedSheet = null;
        load?.Abandon();
        load = null;
        IdleSeconds = 0;
    }

    private static Rect ToRect(SpriteIndex.Sides sides) => Rect.FromEdges(sides.Left, sides.Bottom, sides.Right, sides.Top);

    private static Edges ToEdges(SpriteIndex.Sides sides) => new(sides.Left, sides.Top, sides.Right, sides.Bottom);

    /// <summary>A sheet of another density stays in use until the right one has loaded.</summary>
    private void Request()
    {
        SpriteIndex.Sheet wanted = record.Sheets[catalog.Density];
        // One load runs at a time. If the density changes meanwhile, the load finishes first and a
        // later Advance asks for the other sheet.
        if (load is not null || ReferenceEquals(wanted, loadedSheet))
            return;
        TexturePage[] wantedPages = Array.ConvertAll(wanted.Pages, size => new TexturePage(record.Name, size.Width, size.Height));
        if (catalog.DecodesPixels)
            load = new SheetLoad(wanted, wantedPages, isGrey, isUrgent: holders == 0);
        else
            Show(wanted, wantedPages);
    }

    private void Finish(SheetLoad finished)
    {
        // Cleared before Show, whose call to Unload would otherwise abandon this load and release
        // the very pages about to be shown.
        load = null;
        try
        {
            finished.ThrowIfFailed();
            Show(finished.Sheet, finished.Pages);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The pictures in {finished.Sheet.File} can't be read: {failure.Message}");
            Unload();
            // Set after Unload, which clears it. The failed sheet counts as loaded, so it isn't
            // read again on every turn, and holds waiting for it are done.
            loadedSheet = finished.Sheet;
            regions = Array.ConvertAll(record.Entries, entry => catalog.Placeholder with { Area = ToRect(entry.Bounds) });
        }
    }

    private void Show(SpriteIndex.Sheet sheet, TexturePage[] itsPages)
    {
        Unload();
        loadedSheet = sheet;
        // Must precede the regions, because RegionAt looks its page up here.
        pages = itsPages;
        PixelCount = pages.Sum(page => page.Width * page.Height);
        regions = [.. record.Entries.Select((_, slot) => RegionAt(sheet.Places[slot]) with
        {
            Small = SmallPlaceOf(sheet, slot) is { } small ? RegionAt(small) : null,
        })];
    }

    /// <summary>
    /// Small copies follow all the full ones: with 10 entries, slot 3 has its copy at 13. Past the
    /// end of the list the result is null.
    /// </summary>
    private SpriteIndex.Place? SmallPlaceOf(SpriteIndex.Sheet sheet, int slot) =>
        sheet.Places.ElementAtOrDefault(record.Entries.Length + slot);

    private SpriteRegion RegionAt(SpriteIndex.Place place)
    {
        const int Ring = SpriteIndex.Ring;
        TexturePage page = pages[place.Page];
        var size = new Vector2(page.Width, page.Height);
        // Rows count downwards, so the lower edge has the larger Y. A place at (10, 20) of 34x18
        // gives (11, 37) and (43, 21): 32x16 pixels without the ring.
        var lowerLeft = new Vector2(place.X + Ring, place.Y + place.Height - Ring);
        var upperRight = new Vector2(place.X + place.Width - Ring, place.Y + Ring);
        return new SpriteRegion(page, ToRect(place.Area), lowerLeft / size, upperRight / size);
    }
}
