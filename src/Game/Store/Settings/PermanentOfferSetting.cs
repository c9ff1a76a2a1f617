namespace Greenstack.Game;

/// <summary>An offer that is bought once and holds for ever.</summary>
public sealed class PermanentOfferSetting : IAPInfoSetting
{
    public string Key = "";
    public int Order;
    public string OfferId = "";
    public string RequiredPurchase = "";
    public int PurchaseLimit;
    public string CalloutText = "";

    /// <summary>Below 0, the offer is withheld.</summary>
    public int RequiredRenovation;

    public int GemCost;
    public float IAPPrice;
    public string IAPProductId = "";
    public string IconName = "";
    public string HudIconName = "";
    public string RewardType = "";
    public string RewardQuantity = "";
    public string RewardValue = "";

    public override double PriceUSD => IAPPrice;

    public bool IsIAPOffer => IAPProductId.Length > 0;
}
