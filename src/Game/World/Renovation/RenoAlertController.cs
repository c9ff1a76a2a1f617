/*
 * Searches for a renovation in reach on every update and keeps the banner up while there is one,
 * except at an event location. A press on the banner opens the location that the latest search
 * stored.
 */
namespace Greenstack.Game;

/// <summary>Raises a banner while the player's cash would pay for a renovation.</summary>
public sealed class RenoAlertController : BaseComponent
{
    private string? availRenoLocationId;

    private BannerSlot Banner =>
        field ??= new(static () => AssetManager.FindSprite("UI_SubHUD_Call Outs Renovation"), OnAlertPressed);

    public bool IsAnyLocationAvailableToRenovate()
    {
        // Stored even at an event location, since CheckShowAlert runs this search before it looks
        // at the event.
        availRenoLocationId = MapQuery.FindRenovationInReach()?.LocationId;
        return availRenoLocationId is not null;
    }

    public void CheckShowAlert() => Banner.Keep(IsAnyLocationAvailableToRenovate() && !EventManager.IsCurrentLocationEvent);

    public void OnAlertPressed(AlertPreset alertClicked)
    {
        if (availRenoLocationId is not null)
            PopupPrestige.ShowFor(availRenoLocationId);
    }

    protected override void OnUpdate() => CheckShowAlert();
}
