namespace Greenstack.Engine;

public enum FontWeight
{
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
}

/// <summary>How letters look. Lengths are in units.</summary>
public sealed record TextStyle
{
    public FontWeight Weight { get; init; } = FontWeight.Bold;

    /// <summary>The em size.</summary>
    public float Size { get; init; } = 16;

    public Color Color { get; init; } = Color.White;

    /// <summary>The full width of a stroke along the letters' edge, painted behind them: half of it shows.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = new(0x3b, 0x21, 0x47);

    /// <summary>How far below the text its shadow lies, which is a copy of the outline.</summary>
    public float Drop { get; init; }

    /// <summary>The distance between lines, in ems.</summary>
    public float LineSpacing { get; init; } = 1.2f;

    /// <summary>Whether the font has this letter. Any other is shown as a question mark.</summary>
    public static bool CanDraw(char letter) => Typeface.Of(FontWeight.Bold).Has(letter);
}
