namespace Greenstack.Game;

/// <summary>The store's chest that is suggested to a player without seeds.</summary>
public sealed class SeedCrateOffer : BaseComponent
{
    private readonly StoreChestListItem tile = new(isWide: true);
    private readonly StrainStoreChestInfo info = new();

    /// <summary>Null when the store shows none.</summary>
    public StoreChestSetting? StoreChest => tile.StoreChest;

    /// <summary>The most expensive chest with strain cards that the player can afford, or else the first one.</summary>
    public static StoreChestSetting? Choose()
    {
        StoreChestSetting? offer = null;
        foreach (StoreChestSetting chest in GameSettingsManager.Settings.StoreChests)
        {
            if (!chest.ShowInStore || !chest.IsListed || chest.CrateType is CrateSkinType.Manager1 or CrateSkinType.Manager2)
                continue;
            if (offer is null || (chest.IsAffordable && chest.GemCost > offer.GemCost))
                offer = chest;
        }
        return offer;
    }

    public void Refresh()
    {
        tile.StoreChest = info.StoreChest = Choose();
        Owner.Active = StoreChest is not null;
        tile.Refresh();
    }

    protected override void OnAttach() => Owner.Holding(tile.Stretch(), info.Pin(Anchor.TopRight, -18, 18, Anchor.Center));
}
