namespace Greenstack.Game;

/// <summary>An offer within an event, for gems or for real money.</summary>
public sealed class EventOfferSetting : BaseOfferSetting
{
    /// <summary>The key or the offer group of the events that it belongs to.</summary>
    public string OfferGroupId = "";

    public int Duration;
    public EventOfferRewardSetting[] Rewards = [];

    /// <summary>The callout in the player's language if it is a text key; otherwise as it stands.</summary>
    public string Callout => LocalizationController.GetText(CalloutText) ?? CalloutText;

    public bool IsSingleItemOffer => Rewards.Length == 1;

    /// <summary>It sells a profit factor and nothing else.</summary>
    public bool RaisesProfit => Rewards is [{ Type: EventOfferRewardTypes.ProfitMult }];
}
