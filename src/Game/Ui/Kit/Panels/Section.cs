namespace Greenstack.Game;

/// <summary>The violet heading of a part of a long list.</summary>
public sealed class Section : Image
{
    public Section(string? textKey)
        : base("ui/section")
    {
        Caption = AddChild(new UILocSheet(textKey, TextStyles.Outlined(16, Palette.VioletOutline)));
        MinWidth = 276;
        Height = 30;
    }

    public UILocSheet Caption { get; }

    protected override bool KeepsOwnSize => true;
}
