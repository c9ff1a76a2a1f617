namespace Greenstack.Game;

/// <summary>The kinds of <see cref="Window"/>.</summary>
public sealed class WindowFrame
{
    /// <summary>The store and the collections: dark, from below the top bar to the bottom.</summary>
    public static readonly WindowFrame Full = new("ui/frame-full", Screen.Width, "ui/title-ribbon");

    public static readonly WindowFrame EventStore =
        new("ui/frame-full", Screen.Width, "ui/title-ribbon-teal") { TitleOutline = Palette.Hex(0x0f6468) };

    public static readonly WindowFrame Large = new("ui/frame-large", 480, "ui/title-ribbon");

    /// <summary>For one task. The title is on the upper part of the frame.</summary>
    public static readonly WindowFrame Medium = new("ui/frame-medium", 400, null);

    /// <summary>For a question, without a title and a close button.</summary>
    public static readonly WindowFrame Small = new("ui/frame-small", 320, null);

    /// <summary>Rewards.</summary>
    public static readonly WindowFrame Gold = new("ui/frame-gold", 480, "ui/title-ribbon-violet");

    /// <summary>Live events.</summary>
    public static readonly WindowFrame Event =
        new("ui/frame-event", 480, "ui/title-ribbon-gold") { TitleOutline = Tone.Gold.Deep };

    private WindowFrame(string sprite, float width, string? ribbon)
    {
        Sprite = sprite;
        Width = width;
        Ribbon = ribbon;
    }

    public string Sprite { get; }

    public float Width { get; }

    public string? Ribbon { get; }

    /// <summary>Around the letters on the ribbon.</summary>
    public Color TitleOutline { get; private init; } = Palette.VioletOutline;
}
