namespace Greenstack.Game;

/// <summary>
/// The picture of an event's offer: a single reward with its factor next to it, or a bundle with its first two rewards below.
/// </summary>
public sealed class EventOfferSummaryUI : Widget
{
    private readonly Icon MainIcon;
    private readonly Icon Icon1;
    private readonly Icon Icon2;
    private readonly UILabel ProfitMultiplierValueLabel;
    private readonly float size;
    private readonly Vector2 spread;

    /// <param name="size">The size of the main picture.</param>
    /// <param name="spread">How far each of a bundle's two rewards is from the middle, sideways and downwards.</param>
    public EventOfferSummaryUI(float size, Vector2 spread)
    {
        this.size = size;
        this.spread = spread;
        MainIcon = new Icon(null, size);
        Icon1 = new Icon(null, size * 0.4f);
        Icon2 = new Icon(null, size * 0.4f);
        ProfitMultiplierValueLabel = new UILabel(TextStyles.Outlined(size * 0.36f, Tone.Gold.Deep) with { Drop = 2 });
        this.Holding(MainIcon, Icon1, Icon2, ProfitMultiplierValueLabel);
    }

    public void Show(EventOfferSetting offer)
    {
        EventOfferRewardSetting? factor = Array.Find(offer.Rewards, reward => reward.Type == EventOfferRewardTypes.ProfitMult);
        bool isSingle = offer.IsSingleItemOffer;
        MainIcon.Sprite = offer.IconSprite;
        ProfitMultiplierValueLabel.text = isSingle && factor is not null ? $"{factor.Value}x" : "";
        Icon1.Sprite = isSingle && factor is not null ? null : offer.Rewards.FirstOrDefault()?.IconSprite;
        Icon2.Sprite = offer.Rewards.ElementAtOrDefault(1)?.IconSprite;

        float beside = size * 0.54f;
        MainIcon.Pin(Anchor.Center, isSingle ? size * -0.25f : 0);
        ProfitMultiplierValueLabel.Pin(Anchor.Center, beside);
        Icon1.Pin(Anchor.Center, isSingle ? beside : -spread.X, isSingle ? 0 : spread.Y);
        Icon2.Pin(Anchor.Center, spread.X, spread.Y);
    }
}
