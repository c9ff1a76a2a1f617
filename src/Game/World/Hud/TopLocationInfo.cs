namespace Greenstack.Game;

/// <summary>Shows a badge while the current location can be renovated.</summary>
public sealed class TopLocationInfo(Widget badgeRoot) : BaseComponent
{
    public Widget BadgeRoot => badgeRoot;

    protected override void OnUpdate() => badgeRoot.Active = LocationState.CanAffordRenovation;
}
