namespace Greenstack.Game;

/// <summary>The strains that an event gives to everybody; none where players bring their own.</summary>
public sealed class AssignedEventStrainList()
    : UIListController<AssignedStrainCard, EventAssignedStrain>(() => new AssignedStrainCard())
{
    /// <summary>If null, the list shows the strains of the event that is open or comes next.</summary>
    public EventSetting? EventSetting { get; set; }

    public override IReadOnlyList<EventAssignedStrain> GetDataItems() =>
        (EventSetting ?? EventManager.FirstOpenEvent ?? EventManager.NextAvailableEvent) is { } ev
            ? Array.FindAll(GameSettingsManager.Settings.EventAssignedStrains,
                row => row.EventKey == ev.LocationBalanceId || row.EventKey == ev.StrainGroupKey)
            : [];

    public override void RefreshDisplayItem(AssignedStrainCard displayItem, EventAssignedStrain dataItem) =>
        displayItem.Show(dataItem);

    protected override void OnEnable() => Refresh();
}
