namespace Greenstack.Game;

/// <summary>An offer within an event, for gems or for real money.</summary>
public sealed class EventOfferSetting : BaseOfferSetting
{
    /// <summary>The key or the offer group of the events that it belongs to.</summary>
    public string OfferGroupId = "";

    public int Duration;
    public EventOfferRewardSetting[] Rewards = [];

    public bool IsSingleItemOffer => Rewards.Length == 1;
}
