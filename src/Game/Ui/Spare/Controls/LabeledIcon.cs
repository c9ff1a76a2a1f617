namespace Greenstack.Game;

/// <summary>An icon with a label next to it.</summary>
public sealed class LabeledIcon : Row
{
    public LabeledIcon(string? sprite, float iconSize, TextStyle? style = null)
    {
        Gap = 6;
        Icon = AddChild(new Icon(sprite, iconSize));
        Label = AddChild(new UILabel(style));
    }

    public Image Icon { get; }

    public UILabel Label { get; }
}
