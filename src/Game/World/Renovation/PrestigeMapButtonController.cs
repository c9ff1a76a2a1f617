namespace Greenstack.Game;

/// <summary>Shows a badge while any location's own country can pay for its renovation.</summary>
public sealed class PrestigeMapButtonController(Widget badgeRoot) : BaseComponent
{
    public Widget BadgeRoot => badgeRoot;

    protected override void OnUpdate() => badgeRoot.Active = MapQuery.CanAffordAnyRenovation;
}
