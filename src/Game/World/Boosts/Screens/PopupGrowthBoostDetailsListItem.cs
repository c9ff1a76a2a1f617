namespace Greenstack.Game;

/// <summary>A running growth boost as a term of a sum: all but the first have a plus above them.</summary>
public sealed class PopupGrowthBoostDetailsListItem : Column
{
    private readonly Icon icon = new(null, 50);
    private readonly UILocSheet titleLabel = new(null, TextStyles.Gain) { Align = TextAlign.Left };

    public PopupGrowthBoostDetailsListItem() => this.Holding(
        new Icon("ui/sym-plus", 18).Tall(22).ShownWhen(() => SiblingIndex > 0),
        new Panel { Height = 68, Padding = new Edges(14, 0, 16, 5) }.Holding(new Row { Gap = 8 }.Holding(
            icon, titleLabel.Flexible(), new Icon("icons/clock", 24),
            PopupBoostDetailsListItem.Clock(() => Boost?.TimeLeft ?? 0))));

    public ConsumableBoostState? Boost { get; private set; }

    public void Show(ConsumableBoostState boost)
    {
        Boost = boost;
        icon.Sprite = boost.Setting?.IconSprite;
        titleLabel.SetText("boost-x-growth", boost.Setting?.Multiplier);
    }
}
