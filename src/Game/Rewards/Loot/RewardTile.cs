/*
 * Shows one loot look as a tile of fixed size, whose picture also serves as the starting point
 * when the reward flies off.
 */
namespace Greenstack.Game;

/// <summary>One reward on a tile: its picture above its amount.</summary>
public sealed class RewardTile : Panel
{
    private readonly Icon picture = new(null, 60);
    private readonly UILabel amount = new(TextStyles.Figure);

    public RewardTile(LootLook look)
        : base(Tile)
    {
        Align = Alignment.Center;
        this.Sized(96, 116).Holding(picture, amount);
        // Assigned through the property, whose setter fills both children.
        Look = look;
    }

    public LootLook Look
    {
        get;
        set
        {
            field = value;
            picture.Sprite = value.Icon;
            amount.text = value.Amount;
        }
    }

    public void Fly() => Look.Fly(picture);
}
