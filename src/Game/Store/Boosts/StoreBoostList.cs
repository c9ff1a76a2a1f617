namespace Greenstack.Game;

/// <summary>
/// The store's boosts of one kind that suit the current location: first those that the player owns, then those for sale.
/// </summary>
public sealed class StoreBoostList(ConsumableBoostType boostTypeFilter) : UIListController<StoreBoostListItem,
ConsumableBoostSetting>(
    boostTypeFilter == ConsumableBoostType.InstantIncome ? StoreBoostListItem.CreateTile : StoreBoostListItem.CreateRow)
{
    /// <summary>Owned boosts are used at a tap, without a confirmation that could show this.</summary>
    private readonly ProfitOutlook outlook = new(TextStyles.OnDark with { Size = 13.5f });

    public ConsumableBoostType BoostTypeFilter => boostTypeFilter;

    public StoreBoostListItem? FirstInventoryBoostsReferences => currentDisplayItems is [var first, ..] ? first : null;

    /// <summary>The list under its heading, which is hidden while the list is empty.</summary>
    public static Column Section(ConsumableBoostType boostType)
    {
        bool isIncome = boostType == ConsumableBoostType.InstantIncome;
        var list = new StoreBoostList(boostType) { layoutGroup = isIncome ? StoreTile.Grid(204) : new Column { Gap = 10 } };
        var heading = new Section(isIncome ? "boost-title-income" : "popup-boosts-title");
        return new Column { Gap = 14 }.With(list)
            .Holding(heading.ShownWhen(() => list.currentDisplayItems.Count > 0), list.outlook, list.layoutGroup);
    }

    public override IReadOnlyList<ConsumableBoostSetting> GetDataItems() =>
    [
        .. GameSettingsManager.Settings.ConsumableBoosts
            .Where(boost => boost.BoostType == BoostTypeFilter && boost.CountsAt(GameState.CurrentLocationId))
            .Where(boost => boost.IsForSale || InventoryManager.HasItem(boost.Key))
            .OrderByDescending(boost => InventoryManager.CountItem(boost.Key))
            .ThenBy(boost => boost.GemCost),
    ];

    public override void RefreshDisplayItem(StoreBoostListItem displayItem, ConsumableBoostSetting dataItem) =>
        displayItem.Show(dataItem);

    public override void PostRefresh()
    {
        base.PostRefresh();
        outlook.Show(currentDisplayItems is [{ Boost: { } first }, ..] && InventoryManager.HasItem(first.Key) ? first : null);
    }

    protected override void OnEnable() => Refresh();

    protected override void OnStart()
    {
        Listen(GameEvents.OnInventoryChanged, (_, _) => Refresh());
        Listen(GameEvents.OnConsumableBoostStateChanged, _ => Refresh());
        Listen(GameEvents.OnGameConfigReloaded, Refresh);
    }
}
