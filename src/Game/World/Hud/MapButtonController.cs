/*
 * Works out in each update what the player can afford on the map, and shows it as a badge on the
 * button and as a banner. The badge reads hasBadge through a callback, while the banner is told by
 * ChechAlertState, which has to run after CanBuyNewLocation is set.
 */
namespace Greenstack.Game;

/// <summary>The HUD's way to the map. Its badge says that something there can be bought; a new town also gets a banner.</summary>
public sealed class MapButtonController(MainButton button) : BaseComponent, IAlertCommunicator
{
    private bool hasBadge;

    public MainButton MapButtonRoot => button;

    public bool ShouldShowAlert { get; set; } = true;

    public bool CanBuyNewLocation { get; private set; }

    public AlertPreset? alertInstance => Banner.Alert;

    public Sprite? alertSprite => AssetManager.FindSprite("UISubHUDWorldAlertIcon");

    private BannerSlot Banner => field ??= new(() => alertSprite, OnAlertPressed);

    public void OnClicked() => PopupController?.Create<PopupMap>();

    public void OnAlertPressed(AlertPreset alert) => PopupController?.Create<PopupMap>().OpenPurcasableLocationAvailable();

    /// <summary>
    /// At an event the banner is held back, though the badge may still show.
    /// </summary>
    public void ChechAlertState() => Banner.Keep(CanBuyNewLocation && ShouldShowAlert && !EventManager.IsCurrentLocationEvent);

    protected override void OnAttach()
    {
        button.Clicked += OnClicked;
        button.AddChild(new Badge(() => hasBadge));
    }

    protected override void OnUpdate()
    {
        bool mayCall = button.IsEnabled && !GameState.IsAnyTutorialActive;
        CanBuyNewLocation = mayCall && MapQuery.FindLocation(static location => location.CanAffordUnlock) is not null;
        // An affordable location raises both signals, a renovation or a country only the badge.
        hasBadge = CanBuyNewLocation || (mayCall && (MapQuery.CanAffordAnyRenovation || MapQuery.CanAffordAnyCountry));
        ChechAlertState();
    }
}
