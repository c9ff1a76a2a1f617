/*
 * Puts an icon and a left-aligned text into a row 42 high, where the text takes the remaining
 * width.
 */
namespace Greenstack.Game;

/// <summary>One line of what a chest holds.</summary>
public sealed class PopupChestDropItemUI : Row
{
    public PopupChestDropItemUI(Sprite? icon, string text)
    {
        Gap = 14;
        Height = 42;
        this.Holding(
            new Icon(null, 34) { Sprite = icon },
            new UILabel(TextStyles.Name) { text = text, Align = TextAlign.Left }.Flexible());
    }
}
