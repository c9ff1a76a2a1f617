/*
 * Builds the HUD's town button, keeps its picture in step with the current location and hands
 * clicks to the HUD. Build puts two components on the button: this one for clicks and picture, and
 * TopLocationInfo to switch the badge.
 */
namespace Greenstack.Game;

/// <summary>The round picture of the town in the HUD's ledge, which opens its renovation.</summary>
public sealed class UIRenovateButton(GameButton button) : BaseComponent
{
    public const string CountryPrefix = "UI_SubHUD_Location icon {0}";

    public static GameButton Build()
    {
        GameButton button = new GameButton("map/badge-1") { Name = "Place", TouchMargin = 6 }.Sized(44);
        Image badge = button.AddChild(new Image("ui/badge-alert") { Zoom = 0.72f }.Pin(Anchor.TopRight, -5, 5, Anchor.Center));
        return button.With(new UIRenovateButton(button)).With(new TopLocationInfo(badge));
    }

    public void ShowRenovationPopup() => HUDController.LocationInfoClicked();

    public void _SetIconInUIRenovate()
    {
        string? place = EventManager.IsCurrentLocationEvent ? "Event" : LocationState.LocationSetting?.Name;
        // At an event the name becomes "UI_SubHUD_Location icon Event". If no sprite is found, the
        // button keeps its present picture.
        button.Sprite = SpriteCatalog.Current.Find(SafeFormat.Apply(CountryPrefix, place)) ?? button.Sprite;
    }

    protected override void OnAttach() => button.Clicked += ShowRenovationPopup;

    protected override void OnStart()
    {
        // The listener covers later moves; the direct call sets the first picture.
        Listen(GameEvents.OnLocationChanged, _SetIconInUIRenovate);
        _SetIconInUIRenovate();
    }
}
