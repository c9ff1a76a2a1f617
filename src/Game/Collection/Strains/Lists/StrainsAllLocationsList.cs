namespace Greenstack.Game;

/// <summary>One section for each ordinary location that has strains of its own; at an event, only the event's.</summary>
public sealed class StrainsAllLocationsList() : UIListController<LocationStrainsUI, string>(LocationStrainsUI.Create)
{
    public override IReadOnlyList<string> GetDataItems() => EventManager.IsCurrentLocationEvent
        ? ["event"]
        :
        [
            .. GameSettingsManager.Settings.LocationSettings
                .Select(location => location.LocationId)
                .Where(id => !EventManager.IsEventId(id) && GameSettingsManager.FindStrainsByLocation(id).Length > 0),
        ];

    public override void RefreshDisplayItem(LocationStrainsUI displayItem, string dataItem)
    {
        displayItem.LocationId = dataItem;
        displayItem.Refresh();
    }
}
