using System.Collections.Concurrent;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace Greenstack.Engine;

/// <summary>One weight of the game's font: measures in ems, and coverage bitmaps. Shared by all worlds.</summary>
internal sealed class Typeface
{
    /// <summary>The height of capitals and digits.</summary>
    public const float CapHeight = 0.69f;

    /// <summary>What the rasterizer calls the size is ascent plus descent, which in this font is this many ems.</summary>
    private const float LinePerEm = 1.21f;

    /// <summary>The rasterizer measures in whole pixels, so it is asked at a size where they are exact enough.</summary>
    private const float MeasuringEm = 1000;

    private static readonly ConcurrentDictionary<FontWeight, Typeface> Loaded = new();

    private readonly IFontSource source;
    private readonly ConcurrentDictionary<char, float> advances = new();

    private Typeface(FontWeight weight)
    {
        string path = $"fonts/Fredoka_{(int)weight}{weight}.ttf";
        byte[] file = PackagedFiles.ReadBytes(path) ?? throw new FileNotFoundException($"The font {path} is missing.");
        source = new StbTrueTypeSharpLoader(default).Load(file);
    }

    public static Typeface Of(FontWeight weight) => Loaded.GetOrAdd(weight, static missing => new Typeface(missing));

    public bool Has(char letter) => source.GetGlyphId(letter) is not null;

    public float Advance(char letter) => advances.GetOrAdd(letter, static (missing, self) => self.Measure(missing), this);

    /// <summary>The letter's coverage at an em of <paramref name="pixels"/>, with an empty margin all round.</summary>
    /// <param name="coverage">The array to draw into. One that is too small is replaced.</param>
    public GlyphBitmap Rasterize(char letter, float pixels, int margin, ref byte[] coverage)
    {
        int glyph = GlyphOf(letter);
        source.GetGlyphMetrics(glyph, pixels * LinePerEm, out _, out int left, out int top, out int right, out int bottom);
        int width = right - left + (2 * margin);
        int height = bottom - top + (2 * margin);
        if (coverage.Length < width * height)
            coverage = new byte[2 * width * height];
        Array.Clear(coverage, 0, width * height);
        int start = (margin * width) + margin;
        source.RasterizeGlyphBitmap(glyph, pixels * LinePerEm, coverage, start, right - left, bottom - top, width);
        return new GlyphBitmap(coverage, width, height, left - margin, -bottom - margin);
    }

    private float Measure(char letter)
    {
        source.GetGlyphMetrics(GlyphOf(letter), MeasuringEm * LinePerEm, out int advance, out _, out _, out _, out _);
        return advance / MeasuringEm;
    }

    private int GlyphOf(char letter) =>
        source.GetGlyphId(letter) ?? source.GetGlyphId(char.IsWhiteSpace(letter) ? ' ' : '?') ?? 0;
}
