namespace Greenstack.Game;

/// <summary>One word on a band across the upper edge of its parent.</summary>
public sealed class Ribbon : Image
{
    private Ribbon(string sprite, Tone tone, string? textKey)
        : base(sprite)
    {
        Caption = AddChild(new UILocSheet(textKey, TextStyles.On(tone, 13.5f)));
        (MinWidth, Height) = (84, 24);
        Padding = new Edges(14, 0);
        this.Pin(Anchor.Top, handle: Anchor.Center);
    }

    public UILocSheet Caption { get; }

    public static Ribbon Best(string? textKey) => new("ui/ribbon-best", Tone.Gold, textKey);

    public static Ribbon Free(string? textKey) => new("ui/ribbon-free", Tone.Green, textKey);

    public static Ribbon New(string? textKey) => new("ui/ribbon-new", Tone.Blue, textKey);

    public static Ribbon Sale(string? textKey) => new("ui/ribbon-sale", Tone.Red, textKey);

    /// <summary>For a place beside the shop's right edge: as narrow as its word allows, and never wider than a button.</summary>
    public Ribbon Narrowed(float minWidth)
    {
        (MinWidth, MaxWidth, Padding) = (minWidth, 88, new Edges(9, 0));
        return this;
    }
}
