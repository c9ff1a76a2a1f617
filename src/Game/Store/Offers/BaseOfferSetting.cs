namespace Greenstack.Game;

/// <summary>What event offers and permanent offers have in common: their price, their conditions and their icons.</summary>
public abstract class BaseOfferSetting : IAPInfoSetting
{
    public string Key = "";
    public int Order;

    /// <summary>An offer that must have been bought first.</summary>
    public string RequiredPurchase = "";

    public int PurchaseLimit;
    public string CalloutText = "";

    /// <summary>A permanent offer is withheld if this is below 0.</summary>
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
