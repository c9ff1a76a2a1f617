/*
 * Turns one PurchaseDropData into the texts and sprites that a card shows. The constructor does
 * the work: it sets defaults from the reward type and quantity, then a switch on the type refines
 * them through Describe, and boosts branch again by kind in DescribeBoost. Balances are read from
 * GameState at that moment, so an item must be built after the goods are credited, and it doesn't
 * follow later changes.
 */
namespace Greenstack.Game;

/// <summary>How one line of a purchase looks on the crate screen's card. The totals include what was granted.</summary>
public sealed class PopupPurchaseListItem : BaseNonComponent
{
    public PopupPurchaseListItem(PurchaseDropData drop)
    {
        purchaseDropData = drop;
        Icon = FindIcon(drop.RewardType, drop.Reward);
        // The granted quantity stands as the total unless a case below replaces it. A crate
        // therefore shows its quantity, not the number owned.
        Total = drop.Quantity.ToFigure();
        switch (drop.RewardType)
        {
            // The guard looks the key up as part of the match. A crate, manager or strain key
            // without a setting matches no case, so the name and ribbon stay empty and the total
            // stays the quantity.
            case PurchaseRewardType.Crate when GameSettingsManager.FindStoreChest(drop.Reward) is { } chest:
                Describe(CrateSettingsQuery.GetName(chest.CrateType), "Crate1-Icon");
                break;
            case PurchaseRewardType.Manager when GameSettingsManager.FindManager(drop.Reward) is { } manager:
                int cards = GameState.FindOrCreateManagerState(manager.Key).ManagerCardCount;
                Describe(manager.Name, "UI_Body_Cards Champion Common", cards);
                break;
            case PurchaseRewardType.Strain when GameSettingsManager.FindStrain(drop.Reward) is { } strain:
                Describe(strain.Name, "UI_Body_Cards Item Common", GameState.FindOrCreateStrainState(strain.Key).StrainCardCount);
                break;
            case PurchaseRewardType.Tokins:
                Describe(LocalizationController.Format("label-elixir"), "Icon-Tokins", GameState.Tokins);
                break;
            case PurchaseRewardType.Gems:
                Describe(LocalizationController.Format("label-gems"), "Icon-Gem", GameState.Gems);
                break;
            case PurchaseRewardType.ProfitMult:
                Describe(LocalizationController.Format("permanent-offer-label", drop.Quantity), "Icon-Cards");
                // Describe writes the ribbon too, so the event wording must be set after it.
                if (EventManager.IsCurrentLocationEvent)
                    InfoTitle = LocalizationController.Format("event-profit-mult", drop.Quantity);
                // The quantity is a factor here, so a drop of 2 reads "2x".
                Total = $"{drop.Quantity}x";
                break;
            case PurchaseRewardType.ProfitBoost:
                DescribeBoost(drop);
                break;
        }
    }

    public PurchaseDropData purchaseDropData { get; }

    public Sprite? Icon { get; private set; }

    /// <summary>Shown in front of <see cref="Total"/>.</summary>
    public Sprite? LittleIcon { get; private set; }

    public string Name { get; private set; } = "";

    /// <summary>The words on the ribbon above the card.</summary>
    public string InfoTitle { get; private set; } = "";

    public string Total { get; private set; }

    public string QuantityText => "x" + purchaseDropData.Quantity.ToFigure();

    public static Sprite? FindIcon(string rewardType, string reward) => rewardType switch
    {
        PurchaseRewardType.Tokins => AssetManager.FindSprite("Tokins-1"),
        PurchaseRewardType.Gems => AssetManager.FindSprite("UI_Body_Gems"),
        PurchaseRewardType.ProfitBoost => AssetManager.FindSprite("Lightning"),
        PurchaseRewardType.ProfitMult => AssetManager.FindSprite("Icon_CashRegister_Gold"),
        PurchaseRewardType.Crate when GameSettingsManager.FindStoreChest(reward) is { } chest =>
            CrateSkinsPrefab.FindIcon(chest.CrateType),
        PurchaseRewardType.Strain => GameSettingsManager.FindStrain(reward)?.PlantImageSprite,
        PurchaseRewardType.Manager => GameSettingsManager.FindManager(reward)?.HeadSprite,
        _ => null,
    };

    /// <summary>
    /// Gives the name and the ribbon the same heading, so a caller that wants another ribbon must
    /// assign InfoTitle afterwards. A balance replaces the total: 50 gems granted to a player who
    /// had 120 give "170". A balance of 0 is shown as well; only null keeps the quantity.
    /// </summary>
    private void Describe(string name, string littleIcon, int? balance = null)
    {
        Name = InfoTitle = CardFace.Heading(name);
        LittleIcon = AssetManager.FindSprite(littleIcon);
        if (balance is not null)
            Total = $"{balance}";
    }

    /// <summary>
    /// Instant income and growth replace both the ribbon and the icon that FindIcon chose. A profit
    /// boost keeps the lightning icon and its name on the ribbon.
    /// </summary>
    private void DescribeBoost(PurchaseDropData drop)
    {
        switch (drop.IfBoostWhichKind)
        {
            case ConsumableBoostType.InstantIncome:
                Describe(LocalizationController.Format("label-store-instantCoins"), "Icon-Cards");
                InfoTitle = drop.Income.ToFigure();
                Icon = AssetManager.FindSprite(EventManager.IsCurrentLocationEvent ? "Event-Cash-Offer-1" : "Cash-Offer");
                break;
            case ConsumableBoostType.GrowthMultiplier:
                Describe(LocalizationController.Format("popup-crafting-boost"), "Icon-Cards");
                InfoTitle = LocalizationController.Format(
                    "popup-boost-growthLong", drop.Multiplier, drop.TimeCost.ToDuration().ToReadableString());
                Icon = AssetManager.FindSprite("Event-Boost-Icon");
                break;
            case ConsumableBoostType.ProfitMultiplier:
                Describe(LocalizationController.Format("label-boost"), "Icon-Cards");
                break;
        }
    }
}
