/*
 * Binds the table of Elixir offers to tiles. It refreshes when enabled and again when the game
 * config is reloaded, since GetDataItems reads the current settings on each call.
 */
namespace Greenstack.Game;

/// <summary>The offers of Elixir, in the order of their table.</summary>
public sealed class StoreBudOffersList()
    : UIListController<StoreBudOfferListItem, StoreBudOfferSetting>(static () => new StoreBudOfferListItem())
{
    public override IReadOnlyList<StoreBudOfferSetting> GetDataItems() => GameSettingsManager.Settings.StoreBudOffers;

    public override void RefreshDisplayItem(StoreBudOfferListItem displayItem, StoreBudOfferSetting dataItem) =>
        displayItem.Show(dataItem);

    protected override void OnEnable() => Refresh();

    protected override void OnStart() => Listen(GameEvents.OnGameConfigReloaded, Refresh);
}
