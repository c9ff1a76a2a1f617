namespace Greenstack.Game;

/// <summary>One word on a band across the upper edge of its parent.</summary>
public sealed class Ribbon : Image
{
    private Ribbon(string sprite, Tone tone, string? textKey)
        : base(sprite)
    {
        Caption = AddChild(new UILocSheet(textKey, TextStyles.On(tone, 13.5f)));
        MinWidth = 84;
        Height = 24;
        Padding = new Edges(14, 0);
        this.Pin(Anchor.Top, handle: Anchor.Center);
    }

    public UILocSheet Caption { get; }

    public static Ribbon Best(string? textKey) => new("ui/ribbon-best", Tone.Gold, textKey);

    public static Ribbon Free(string? textKey) => new("ui/ribbon-free", Tone.Green, textKey);

    public static Ribbon New(string? textKey) => new("ui/ribbon-new", Tone.Blue, textKey);

    public static Ribbon Sale(string? textKey) => new("ui/ribbon-sale", Tone.Red, textKey);

    /// <summary>The flat band below a control in the shop; it is never wider than a button there.</summary>
    public static Ribbon Small(string textKey, Tone tone, Color color, float minWidth) =>
        new("ui/ribbon-small", tone, textKey)
        {
            Color = color,
            MinWidth = minWidth,
            MaxWidth = 88,
            Height = 21,
            Padding = new Edges(9, 0),
        };
}
