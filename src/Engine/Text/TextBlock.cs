using System.Runtime.InteropServices;

namespace Greenstack.Engine;

/// <summary>A rich text that measures, fits and draws itself. It is laid out again only when it or its box changes.</summary>
public sealed class TextBlock
{
    private const float Tolerance = 0.05f;
    private const float ShrinkStep = 0.97f;
    private const int ShortText = 16;

    private static readonly TextStyle DefaultStyle = new();

    private readonly List<Letter> letters = [];
    private readonly List<TextLine> lines = [];
    private readonly List<Stamp> stamps = [];
    private char[] characters = [];
    private int length;
    private string? text = "";
    private bool isRead;
    private (Vector2 Box, int Generation)? stampedFor;

    public string Text
    {
        get => text ??= new string(Characters);
        set
        {
            SetText(value);
            text = value;
        }
    }

    public TextStyle Style { get; set => Change(ref field, value); } = DefaultStyle;

    public TextAlign Align { get; set => Change(ref field, value); } = TextAlign.Center;

    /// <summary>Whether lines that are too long break at spaces. Centred lines are made about equally long.</summary>
    public bool Wrap { get; set => Change(ref field, value); }

    /// <summary>A text too large for its box shrinks, down to this size; 0 means that it keeps its size.</summary>
    public float MinSize { get; set => Change(ref field, value); }

    private ReadOnlySpan<char> Characters => characters.AsSpan(0, length);

    /// <summary>Sets <see cref="Text"/> without making a string: for figures that change all the time.</summary>
    /// <returns>Whether the text has changed.</returns>
    public bool SetText(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(Characters))
            return false;
        if (value.Length > characters.Length)
            characters = new char[Math.Max(value.Length, ShortText)];
        value.CopyTo(characters);
        length = value.Length;
        text = null;
        isRead = false;
        stampedFor = null;
        return true;
    }

    /// <summary>The space that the text takes at its full size, wrapped at <paramref name="maxWidth"/> if it wraps.</summary>
    public Vector2 Measure(float maxWidth = float.PositiveInfinity)
    {
        Vector2 size = BreakLines(maxWidth, 1);
        return new Vector2(size.X, Math.Max(size.Y, Style.Size * Style.LineSpacing));
    }

    /// <summary>Whether the text sticks out of such a box even at its smallest size.</summary>
    public bool Overflows(Vector2 box) => !Fits(box, FitScale(box));

    public void Draw(DrawList list, in Affine localToWorld, in Rect rect, Color tint)
    {
        if (length == 0 || !list.IsVisible(localToWorld, rect.Grow(Style.Size)))
            return;
        GlyphAtlas atlas = GlyphAtlas.Current;
        if (stampedFor != (rect.Size, atlas.Generation))
            Arrange(rect.Size, atlas);

        Affine place = localToWorld with { Origin = localToWorld.Apply(rect.Min) };
        bool isTinted = tint != Color.White;
        foreach (ref readonly Stamp stamp in CollectionsMarshal.AsSpan(stamps))
        {
            Color color = isTinted ? new Color(stamp.Color.ToVector4() * tint.ToVector4()) : stamp.Color;
            list.Add(stamp.Glyph.Page, place, stamp.Area, stamp.Glyph.UvMin, stamp.Glyph.UvMax, color);
        }
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        isRead = false;
        stampedFor = null;
    }

    /// <summary>Fills <see cref="lines"/> and returns the space they take at <paramref name="scale"/>.</summary>
    private Vector2 BreakLines(float maxWidth, float scale)
    {
        if (!isRead)
        {
            letters.Clear();
            RichText.Read(Characters, Style, letters);
            isRead = true;
        }

        float lineWidth = Wrap ? ((maxWidth + Tolerance) / scale) - Style.Outline : float.PositiveInfinity;
        LineBreaker.Break(CollectionsMarshal.AsSpan(letters), lineWidth, lines);
        Vector2 size = Vector2.Zero;
        foreach (TextLine line in lines)
            size = new Vector2(Math.Max(size.X, line.Width + Style.Outline), size.Y + (line.Size * Style.LineSpacing));
        return size * scale;
    }

    private bool Fits(Vector2 box, float scale)
    {
        Vector2 size = BreakLines(box.X, scale);

        // The empty space above the first line and below the last may stick out.
        float air = Style.Size * scale * (Style.LineSpacing - 0.9f);
        return size.X <= box.X + Tolerance && size.Y - air <= box.Y + Tolerance;
    }

    private float FitScale(Vector2 box)
    {
        float smallest = MinSize > 0 ? Math.Min(1, MinSize / Style.Size) : 1;
        float scale = 1;
        while (scale > smallest && !Fits(box, scale))
            scale = Math.Max(smallest, scale * ShrinkStep);
        return scale;
    }

    /// <summary>Breaks the lines as narrow as their number allows, so that no word is left alone on the last.</summary>
    private void EvenOutLines(float width, float scale)
    {
        int count = lines.Count;
        float tooNarrow = 0;
        while (width - tooNarrow > 1)
        {
            float middle = (width + tooNarrow) / 2;
            BreakLines(middle, scale);
            (tooNarrow, width) = lines.Count > count ? (middle, width) : (tooNarrow, middle);
        }

        BreakLines(width, scale);
    }

    private void Arrange(Vector2 box, GlyphAtlas atlas)
    {
        stampedFor = (box, atlas.Generation);
        stamps.Clear();
        float scale = FitScale(box);
        float top = box.Y - ((box.Y - BreakLines(box.X, scale).Y) / 2);
        if (Wrap && Align == TextAlign.Center && lines.Count > 1)
            EvenOutLines(box.X, scale);

        // Each layer is drawn for all letters before the next one, so that no outline covers a neighbour.
        if (Style.Outline > 0 && Style.Drop != 0)
            AddCoat(atlas, box.X, top - (Style.Drop * scale), scale, isOutline: true);
        if (Style.Outline > 0)
            AddCoat(atlas, box.X, top, scale, isOutline: true);
        AddCoat(atlas, box.X, top, scale, isOutline: false);
    }

    private void AddCoat(GlyphAtlas atlas, float width, float top, float scale, bool isOutline)
    {
        float margin = Style.Outline * scale / 2;
        float share = Align switch { TextAlign.Left => 0, TextAlign.Right => 1, _ => 0.5f };
        foreach (TextLine line in lines)
        {
            // Capitals stand in the middle of their line, which is what looks centred on a button.
            float height = line.Size * scale * Style.LineSpacing;
            float baseline = top - ((height + (line.Size * scale * Typeface.CapHeight)) / 2);
            float pen = margin + ((width - (2 * margin) - (line.Width * scale)) * share);
            foreach (Letter letter in CollectionsMarshal.AsSpan(letters)[line.First..line.End])
            {
                if (!char.IsWhiteSpace(letter.Value))
                {
                    float em = letter.Size * scale;
                    Glyph glyph = atlas.Find(letter.Weight, letter.Value, em, isOutline ? margin : 0);
                    Rect area = Affine.At(new Vector2(pen, baseline), zoom: em).Apply(glyph.Area);
                    stamps.Add(new Stamp(glyph, area, isOutline ? Style.OutlineColor : letter.Color));
                }

                pen += letter.Advance * scale;
            }

            top -= height;
        }
    }

    private readonly record struct Stamp(Glyph Glyph, Rect Area, Color Color);
}
