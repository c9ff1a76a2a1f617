/*
 * Builds a button that travels from an event to the shop that EventManager.MainlandId names, and
 * shows that shop's name and icon. OnAttach creates the button; OnStart fills it in and then has
 * Refresh run at each change of location.
 */
namespace Greenstack.Game;

/// <summary>Leads from an event straight back to the shop that the player came from.</summary>
public sealed class ButtonExitEventLastLocation : BaseComponent
{
    private readonly UILabel ReturnLabel = new(TextStyles.On(Tone.Violet, 14));
    private readonly Icon LocationIcon = new(null, 32);

    public string PreviousLocationId => EventManager.MainlandId;

    public void OnExitEventClicked() => TravelManager.Instance.TravelTo(PreviousLocationId, true);

    public void Refresh()
    {
        // A location that the settings don't list leaves the earlier name and icon in place.
        if (GameSettingsManager.FindLocation(PreviousLocationId) is not { } location)
            return;
        ReturnLabel.text = location.Name;
        LocationIcon.Sprite = AssetManager.FindSprite($"UI_SubHUD_Location icon {location.IconName}");
    }

    protected override void OnAttach() => Owner.AddChild(
        new ColorButton(Tone.Violet, OnExitEventClicked) { Name = "LeaveEvent", TouchMargin = new Edges(0, 5) }
            .Sized(132, 46).Holding(
                LocationIcon.CenterAt(23, 20),
                new UILocSheet("event-return-to", TextStyles.On(Tone.Violet, 12)).At(41, 5, 86, 15),
                ReturnLabel.At(41, 18, 86, 18)));

    protected override void OnStart()
    {
        // The listener only hears of later changes, so the first fill needs its own call.
        Refresh();
        Listen(GameEvents.OnLocationChanged, Refresh);
    }
}
