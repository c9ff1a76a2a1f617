namespace Greenstack.Game;

/// <summary>A location's section of the collection. If it has no locked strains, it takes up no space.</summary>
public sealed class LocationStrainsUI : BaseComponent
{
    private readonly Section title = new(null);

    public string LocationId { get; set; } = "";

    public LocationStrainList StrainsList { get; } = new();

    public static SceneObject Create() => new Column { Gap = 9 }.With(new LocationStrainsUI());

    public void Refresh()
    {
        StrainsList.LocationId = LocationId;
        StrainsList.Refresh();
        Owner.Active = StrainsList.ListCount > 0;
        title.Caption.text = EventManager.IsEventId(LocationId)
            ? LocalizationController.Format("label-eventitems")
            : GameSettingsManager.FindLocation(LocationId)?.Name;
    }

    protected override void OnAttach() => Owner.Holding(title, PopupStrainsListItem.CreateGrid().With(StrainsList));
}
