namespace Greenstack.Game;

/// <summary>The cards of one country's managers, those found first.</summary>
/// <param name="countryId">Empty for the country that the player is in.</param>
public sealed class PopupManagerCollectionList(string countryId)
    : UIListController<PopupManagerCollectionListItem, ManagerState>(PopupManagerCollectionListItem.Create)
{
    public string CountryId => countryId;

    public override IReadOnlyList<ManagerState> GetDataItems() =>
    [
        .. ManagerStateQuery.InListOrder(GameSettingsManager.FindManagersForCountry(countryId))
            .Select(manager => GameState.FindOrCreateManagerState(manager.Key)),
    ];

    public override void RefreshDisplayItem(PopupManagerCollectionListItem displayItem, ManagerState dataItem)
    {
        displayItem.Manager = dataItem;
        displayItem.Refresh();
    }
}
