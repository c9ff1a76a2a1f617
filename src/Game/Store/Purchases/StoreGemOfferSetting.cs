namespace Greenstack.Game;

/// <summary>A pack of gems. Its key is also its product id.</summary>
public sealed class StoreGemOfferSetting : IAPInfoSetting
{
    public string Key = "";
    public string Title = "";
    public int Gems;
    public float Price;
    public bool IsOnSale;
    public bool IsBestValue;
    public bool IsBestOffer;
    public bool IsMostPopular;
    public string DiscountText = "";
    public string IconName = "";

    public override double PriceUSD => Price;
}
