/*
 * Binds the table of gem packs to tiles. It refreshes when enabled and after a config reload;
 * between those, each tile polls for sale changes by itself.
 */
namespace Greenstack.Game;

/// <summary>The gem packs, in the order of their table.</summary>
public sealed class StoreGemOffersList()
    : UIListController<StoreGemOfferListItem, StoreGemOfferSetting>(static () => new StoreGemOfferListItem())
{
    public override IReadOnlyList<StoreGemOfferSetting> GetDataItems() => GameSettingsManager.Settings.StoreGemOffers;

    public override void RefreshDisplayItem(StoreGemOfferListItem displayItem, StoreGemOfferSetting dataItem) =>
        displayItem.Show(dataItem);

    protected override void OnEnable() => Refresh();

    protected override void OnStart() => Listen(GameEvents.OnGameConfigReloaded, Refresh);
}
