using System.Diagnostics.CodeAnalysis;

namespace Greenstack.Game;

/// <summary>A label that the game writes finished text into. Without a style it is body text on paper.</summary>
public class UILabel(TextStyle? style = null) : Label("", style ?? TextStyles.Body)
{
    /// <summary>Null, the text of a missing key, counts as empty.</summary>
    [AllowNull]
    public string text { get => Text; set => Text = value ?? ""; }

    /// <summary>The colour of the letters; their outline stays.</summary>
    public Color color
    {
        get => Style.Color;
        set
        {
            if (value != color)
                Style = Style with { Color = value };
        }
    }

    public float fontSize
    {
        get => Style.Size;
        set
        {
            if (value != fontSize)
                Style = Style with { Size = value };
        }
    }
}
