/*
 * Turns an offer's rewards into the rows that its popup lists. Of sends each reward through
 * Describe, which picks a picture and a text by type, and then drops the nulls. The rows therefore
 * keep the order of the rewards, but there may be fewer of them.
 */
namespace Greenstack.Game;

/// <summary>Puts the rewards of an event's offer into words.</summary>
public static class EventOfferRows
{
    private const string Bolt = "UI_Body_Boost Potion Activated Bolt";
    private const string Disc = "UI_Body_Daily Rewards CheckCircle Unchecked Icon";

    /// <summary>Boosts that are missing from the design data get no row.</summary>
    public static DealRewardInfo[] Of(EventOfferSetting offer) => [.. offer.Rewards.Select(Describe).OfType<DealRewardInfo>()];

    /// <summary>
    /// A boost without a setting fails its guard and ends in the last case, as null. Gems and
    /// Tokins show their Quantity, AdBoost and ProfitMult their Value.
    /// </summary>
    private static DealRewardInfo? Describe(EventOfferRewardSetting reward) => reward.Type switch
    {
        EventOfferRewardTypes.Boost when reward.BoostSetting is { } boost => Describe(boost, reward.Quantity),
        EventOfferRewardTypes.AdBoost => new(Picture(Bolt), LocalizationController.Format("event-reward-ad-boost", reward.Value)),
        EventOfferRewardTypes.Gems =>
            new(Picture("UI_Body_Gems"), LocalizationController.Format("label-gemCount-wData", reward.Quantity)),
        EventOfferRewardTypes.Tokins =>
            new(Picture("Tokins-3"), LocalizationController.Format("label-elixirCount-wData", reward.Quantity)),
        EventOfferRewardTypes.ProfitMult =>
            new(Picture("Icon_CashRegister_Gold"), LocalizationController.Format("event-profit-mult", reward.Value)),
        _ => null,
    };

    private static DealRewardInfo Describe(ConsumableBoostSetting boost, int quantity)
    {
        bool isIncome = boost.BoostType == ConsumableBoostType.InstantIncome;
        // Instant income keeps its own picture. Other boosts share the bolt, so the disc takes the
        // boost's frame colour.
        return new DealRewardInfo(isIncome ? boost.IconSprite : Picture(Bolt), boost.Label, quantity)
        {
            Icon2 = Picture(Disc),
            Icon2Color = boost.FrameColor,
        };
    }

    private static Sprite? Picture(string name) => AssetManager.Required.FindSprite(name);
}
