namespace Greenstack.Game;

/// <summary>An offer within an event, for gems or for real money.</summary>
public sealed class EventOfferSetting : IAPInfoSetting
{
    public string Key = "";
    public int Order;

    /// <summary>The key or the offer group of the events that it belongs to.</summary>
    public string OfferGroupId = "";

    /// <summary>The offer that must have been bought before.</summary>
    public string RequiredPurchase = "";

    public int PurchaseLimit;
    public string CalloutText = "";
    public int RequiredRenovation;
    public int GemCost;
    public float IAPPrice;
    public string IAPProductId = "";
    public int Duration;
    public string IconName = "";
    public string HudIconName = "";
    public EventOfferRewardSetting[] Rewards = [];

    public override double PriceUSD => IAPPrice;

    public bool IsIAPOffer => IAPProductId.Length > 0;
}
