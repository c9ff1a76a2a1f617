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

    public bool IsFirstPurchaseOffer => Key == DefaultSettings.FirstPurchaseIAPId;

    public bool HasFirstPurchaseBonus => IsFirstPurchaseOffer && PurchaseQuery.ProductPurchaseCount(Key) == 0;

    /// <summary>What the pack pays if it is bought now. A sale replaces the first purchase's bonus.</summary>
    public int GemsNow => Gems * (PurchaseQuery.DoublingSale is not null ? 2 : HasFirstPurchaseBonus ? FirstPurchaseFactor : 1);

    /// <summary>
    /// Its table calls it the best value, and that is true now: no other pack has a bonus that gives more for the money.
    /// </summary>
    public bool IsBestValueNow
    {
        get
        {
            foreach (StoreGemOfferSetting other in GameSettingsManager.Settings.StoreGemOffers)
            {
                if (other.GemsNow * PriceUSD > GemsNow * other.PriceUSD)
                    return false;
            }

            return IsBestValue;
        }
    }

    public Sprite? IconSprite
    {
        get
        {
            Sprite? sprite = AssetManager.FindSprite(IconName);
            if (sprite is null)
                Log.Error("ICON NOT FOUND: " + IconName);
            return sprite;
        }
    }

    public static int FirstPurchaseFactor => (int)MathF.Ceiling(Math.Max(1, DefaultSettings.FirstPurchaseBonusGems));
}
