namespace Greenstack.Game;

/// <summary>The tiles of the chests that are for sale or owned.</summary>
public sealed class StoreChestList() : UIListController<StoreChestListItem, StoreChestSetting>(() => new StoreChestListItem())
{
    public override IReadOnlyList<StoreChestSetting> GetDataItems() =>
        Array.FindAll(GameSettingsManager.Settings.StoreChests, chest => chest.IsListed);

    public override void RefreshDisplayItem(StoreChestListItem displayItem, StoreChestSetting dataItem)
    {
        displayItem.StoreChest = dataItem;
        displayItem.Refresh();
    }

    protected override void OnWake() => Listen(GameEvents.OnInventoryChanged, (itemKey, _) =>
    {
        // Not right away, since the tile that was just tapped may be the one that has to go.
        if (GameSettingsManager.FindStoreChest(itemKey) is not null && IsActiveInScene)
            AtEndOfFrame(Refresh);
    });

    protected override void OnEnable() => Refresh();
}
