namespace Greenstack.Game;

/// <summary>The text styles of the screens. To vary one, write <c>TextStyles.Name with { Size = 18 }</c>.</summary>
public static class TextStyles
{
    /// <summary>On a window's ribbon.</summary>
    public static readonly TextStyle Title = Outlined(26, Palette.VioletOutline, 5) with { Drop = 2 };

    /// <summary>The largest words on paper.</summary>
    public static readonly TextStyle Heading = OnPaper(22, FontWeight.Bold);

    /// <summary>What a row or tile is about.</summary>
    public static readonly TextStyle Name = OnPaper(17, FontWeight.SemiBold);

    /// <summary>Whole sentences.</summary>
    public static readonly TextStyle Body = OnPaper(15) with { LineSpacing = 1.35f };

    /// <summary>The explanation below a name.</summary>
    public static readonly TextStyle Small = OnPaper(13.5f);

    public static readonly TextStyle Footnote = OnPaper(12) with { Color = Palette.QuietText };

    public static readonly TextStyle Figure = OnPaper(18, FontWeight.Bold);

    /// <summary>A figure that is better than now.</summary>
    public static readonly TextStyle Gain = Figure with { Color = Palette.GainText };

    public static readonly TextStyle OnDark = new() { Size = 15, Weight = FontWeight.SemiBold };

    public static readonly TextStyle Currency = Outlined(18, Palette.DarkOutline, 3);

    public static readonly TextStyle Navigation = Outlined(13.5f, Palette.VioletOutline, 3);

    public static TextStyle OnPaper(float size, FontWeight weight = FontWeight.Medium) =>
        new() { Size = size, Weight = weight, Color = Palette.Text };

    /// <summary>Bold white letters; the outline is a fifth of their size unless given.</summary>
    public static TextStyle Outlined(float size, Color outline, float? width = null) =>
        new() { Size = size, OutlineColor = outline, Outline = width ?? (size / 5) };

    /// <summary>White letters in the deep tone of the button or ribbon that they stand on.</summary>
    public static TextStyle On(Tone tone, float size) =>
        Outlined(size, tone.Deep, Math.Clamp(size / 5, 3, 3.6f)) with { Drop = 1 };

    /// <summary>A price that the player can't pay.</summary>
    public static TextStyle TooDear(float size) => On(Tone.Red, size) with { Color = Palette.Hex(0xffd2cd) };
}
