namespace Greenstack.Game;

/// <summary>A bundle for real money that the store may feature.</summary>
public sealed class StorePackageSetting : IAPInfoSetting
{
    public string Key = "";
    public string StoreChestKey = "";
    public string BoostKey = "";
    public int Gems;
    public int Tokins;
    public float Price;

    /// <summary>How many seconds it stays featured.</summary>
    public float Duration;

    public string MinLocation = "";
    public string OfferText = "";
    public string ManagerKey = "";
    public string StrainKey = "";
    public string StoreProductId = "";
    public string PayingPlayersOnlyString = "";
    public int PurchaseLimit;
    public int SortOrder;
    public bool FeatureInStore;
    public bool FeatureHUD;
    public string FeatureHUDIcon = "";

    public override double PriceUSD => Price;

    public bool PayingPlayersOnly => string.Equals(PayingPlayersOnlyString, "true", StringComparison.OrdinalIgnoreCase);

    public ConsumableBoostSetting? BoostSetting => GameSettingsManager.FindConsumableBoost(BoostKey);

    public StrainSetting? StrainSetting => GameSettingsManager.FindStrain(StrainKey);

    public ManagerSetting? ManagerSetting => GameSettingsManager.FindManager(ManagerKey);

    public StoreChestSetting? StoreChest => GameSettingsManager.FindStoreChest(StoreChestKey);

    public CrateSkinType? StoreChestType => StoreChest?.CrateType;

    public Sprite? ChestIconSprite => StoreChest?.IconSprite;

    public Sprite? FeatureHUDSprite => FeatureHUDIcon.Length > 0 ? AssetManager.FindSprite(FeatureHUDIcon) : null;

    /// <summary>
    /// Counts purchases under both names, so if a row's key is also its product id, each purchase counts twice.
    /// </summary>
    public int PlayerPurchaseCount =>
        PurchaseQuery.ProductPurchaseCount(Key) + PurchaseQuery.ProductPurchaseCount(StoreProductId);

    public bool IsOverPurchaseLimit => PurchaseLimit > 0 && PlayerPurchaseCount >= PurchaseLimit;
}
