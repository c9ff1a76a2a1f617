/*
 * Builds its widgets once and refills them on each call of Show, so a row can be given another
 * reward or height later. Show sets each field anew, which clears what the previous reward left
 * behind.
 */
namespace Greenstack.Game;

/// <summary>One reward of an offer: its picture, what it is, and how many.</summary>
public sealed class DealRewardListItem : Row
{
    private readonly Icon backing = new(null, 0);
    private readonly Icon picture = new(null, 0);
    private readonly UILabel description = new(TextStyles.Name with { Size = 16 }) { Align = TextAlign.Left, Wrap = true };
    private readonly UILabel quantity = new(TextStyles.Figure);

    public DealRewardListItem()
    {
        Gap = 12;
        Padding = new Edges(2, 0, 6, 0);
        this.Holding(
            new Widget().Holding(backing.Pin(Anchor.Center), picture),
            description.Flexible(),
            quantity,
            new Divider().Pin(Anchor.Top, handle: Anchor.Center).StretchX(4).ShownWhen(() => Parent?.Children[0] != this));
    }

    public DealRewardInfo? Reward { get; private set; }

    public void Show(DealRewardInfo reward, float height)
    {
        Reward = reward;
        Height = height;
        // At a height of 46 the picture is 38 and the backing 42, so the backing is the larger by
        // 4.
        picture.Sized(height - 8);
        picture.Sprite = reward.Icon;
        backing.Sized(height - 4);
        backing.Sprite = reward.Icon2;
        backing.Color = reward.Icon2Color;
        description.text = reward.Description;
        // A single item gets no figure, while three show "x3".
        quantity.text = reward.Quantity > 1 ? $"x{reward.Quantity}" : "";
    }
}
