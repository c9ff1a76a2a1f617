namespace Greenstack.Game;

/// <summary>The HUD's way to the map. Its badge says that something there can be bought; a new town also gets a banner.</summary>
public sealed class MapButtonController(MainButton button) : BaseComponent, IAlertCommunicator
{
    private bool hasBadge;

    public MainButton MapButtonRoot => button;

    public bool ShouldShowAlert { get; set; } = true;

    public bool CanBuyNewLocation { get; private set; }

    public AlertPreset? alertInstance { get; set; }

    public Sprite? alertSprite => AssetManager.FindSprite("UISubHUDWorldAlertIcon");

    public void OnClicked() => PopupController?.Create<PopupMap>();

    public void OnAlertPressed(AlertPreset alert) => PopupController?.Create<PopupMap>().OpenPurcasableLocationAvailable();

    public void ChechAlertState()
    {
        if (CanBuyNewLocation && ShouldShowAlert && !EventManager.IsCurrentLocationEvent)
        {
            alertInstance = alertInstance.OrNull()
                ?? AlertBannerController.Instance?.createAlert(
                    eAlertSize.LITTLE, eAlertLevel.MEDIUM, alertSprite, OnAlertPressed);
        }
        else if (alertInstance is not null)
        {
            AlertBannerController.Instance?.RemoveFromStack(alertInstance.OrNull());
            alertInstance = null;
        }
    }

    protected override void OnAttach()
    {
        button.Clicked += OnClicked;
        button.AddChild(new Badge(() => hasBadge));
    }

    protected override void OnUpdate()
    {
        bool mayCall = button.IsEnabled && !GameState.IsAnyTutorialActive;
        CanBuyNewLocation = mayCall && MapQuery.FindLocation(static location => location.CanAffordUnlock) is not null;
        hasBadge = CanBuyNewLocation || (mayCall && (MapQuery.CanAffordAnyRenovation || MapQuery.CanAffordAnyCountry));
        ChechAlertState();
    }
}
