using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Greenstack.Engine;

/// <summary>The letters that have been drawn so far, on pages that fill as needed, at the window's sharpness.</summary>
internal sealed class GlyphAtlas
{
    private const int PageSize = 1024;
    private const float LargestEm = 256;

    /// <summary>
    /// Sizes are rounded to this many steps for each doubling, so that texts shrunk to fit share their letters.
    /// </summary>
    private const int StepsPerDoubling = 4;

    /// <summary>
    /// With this much room, and two arrays kept to draw in, a clock that reaches a new digit leaves no garbage.
    /// </summary>
    private const int UsualGlyphCount = 4096;

    private readonly Dictionary<(FontWeight, char, int SizeStep, int QuarterPixels), Glyph> glyphs = new(UsualGlyphCount);
    private readonly List<TexturePage> pages = [];
    private byte[] pixels = [];
    private byte[] plain = [];
    private byte[] thickened = [];
    private float density;
    private int shelfX;
    private int shelfY;
    private int shelfHeight;

    /// <summary>Changes whenever the glyphs handed out so far become invalid.</summary>
    public int Generation { get; private set; }

    /// <summary>The current world's atlas, at the sharpness of the present window.</summary>
    public static GlyphAtlas Current
    {
        get
        {
            GlyphAtlas atlas = World.Shared<GlyphAtlas>();

            // Letters move and stand between pixels, so they are kept finer than the screen.
            float wanted = MathF.Ceiling(Screen.PixelsPerUnit * 2.6f + 0.5f) / 2;
            if (wanted != atlas.density)
                atlas.StartAfresh(wanted);
            return atlas;
        }
    }

    /// <summary>A letter grown by <paramref name="spread"/> units.</summary>
    public Glyph Find(FontWeight weight, char letter, float size, float spread)
    {
        int step = (int)MathF.Round(MathF.Log2(Math.Clamp(size * density, 4, LargestEm)) * StepsPerDoubling);
        float em = MathF.Pow(2, step / (float)StepsPerDoubling);
        int quarterPixels = (int)MathF.Round(4 * em * Math.Min(spread / size, 0.5f));
        if (glyphs.TryGetValue((weight, letter, step, quarterPixels), out Glyph known))
            return known;

        float radius = quarterPixels / 4f;
        GlyphBitmap bitmap = Typeface.Of(weight).Rasterize(letter, em, (int)MathF.Ceiling(radius) + 1, ref plain);
        if (radius > 0)
            bitmap = bitmap.Thicken(radius, ref thickened);
        return glyphs[(weight, letter, step, quarterPixels)] = Place(bitmap, em);
    }

    private void StartAfresh(float newDensity)
    {
        foreach (TexturePage page in pages)
            page.DeviceTexture?.Dispose();
        pages.Clear();
        glyphs.Clear();
        density = newDensity;
        Generation++;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private Glyph Place(GlyphBitmap bitmap, float em)
    {
        if (shelfX + bitmap.Width > PageSize)
        {
            shelfX = 0;
            shelfY += shelfHeight + 1;
            shelfHeight = 0;
        }
        if (pages.Count == 0 || shelfY + bitmap.Height > PageSize)
        {
            pages.Add(new TexturePage($"glyphs-{pages.Count}", PageSize, PageSize));
            pixels = new byte[PageSize * PageSize * 4];
            shelfX = 0;
            shelfY = 0;
            shelfHeight = 0;
        }

        // Premultiplied white: the coverage in all four channels.
        Span<uint> target = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int y = 0; y < bitmap.Height; y++)
        {
            for (int x = 0; x < bitmap.Width; x++)
                target[((shelfY + y) * PageSize) + shelfX + x] = bitmap.Coverage[(y * bitmap.Width) + x] * 0x01010101u;
        }

        TexturePage page = pages[^1];
        page.PendingPixels = pixels;
        page.ChangedRows = (page.ChangedRows?.Top ?? shelfY, Math.Max(page.ChangedRows?.End ?? 0, shelfY + bitmap.Height));
        var glyph = new Glyph(
            page,
            new Rect(bitmap.Left / em, bitmap.Bottom / em, bitmap.Width / em, bitmap.Height / em),
            new Vector2(shelfX, shelfY + bitmap.Height) / PageSize,
            new Vector2(shelfX + bitmap.Width, shelfY) / PageSize);
        shelfX += bitmap.Width + 1;
        shelfHeight = Math.Max(shelfHeight, bitmap.Height);
        return glyph;
    }
}
