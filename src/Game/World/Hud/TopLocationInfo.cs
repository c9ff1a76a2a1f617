namespace Greenstack.Game;

/// <summary>Shows a badge while the location where the player stands can be renovated.</summary>
public sealed class TopLocationInfo(Widget badgeRoot) : BaseComponent
{
    public Widget BadgeRoot => badgeRoot;

    protected override void OnUpdate() => badgeRoot.Active = LocationState.CanAffordRenovation;
}
