namespace Greenstack.Game;

/// <summary>What the offers of events and the permanent ones share: their price, their conditions and their icons.</summary>
public abstract class BaseOfferSetting : IAPInfoSetting
{
    public string Key = "";
    public int Order;

    /// <summary>The offer that must have been bought before.</summary>
    public string RequiredPurchase = "";

    public int PurchaseLimit;
    public string CalloutText = "";

    /// <summary>Below 0, a permanent offer is withheld.</summary>
    public int RequiredRenovation;

    public int GemCost;
    public float IAPPrice;
    public string IAPProductId = "";
    public string IconName = "";
    public string HudIconName = "";

    public override double PriceUSD => IAPPrice;

    public bool IsIAPOffer => IAPProductId.Length > 0;

    public string IAPPriceFormatted => PriceFormatted;

    public Sprite? IconSprite => AssetManager.FindSprite(IconName);

    public Sprite? HudIconSprite => AssetManager.FindSprite(HudIconName);
}
