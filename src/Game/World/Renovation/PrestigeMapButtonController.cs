namespace Greenstack.Game;

/// <summary>Shows a badge while any location can be renovated with its own country's cash.</summary>
public sealed class PrestigeMapButtonController(Widget badgeRoot) : BaseComponent
{
    public Widget BadgeRoot => badgeRoot;

    protected override void OnUpdate() => badgeRoot.Active = MapQuery.CanAffordAnyRenovation;
}
