namespace Greenstack.Game;

/// <summary>Raises a banner while the player's cash would pay for a renovation.</summary>
public sealed class RenoAlertController : BaseComponent
{
    private AlertPreset? renoAlert;
    private string? availRenoLocationId;

    public bool IsAnyLocationAvailableToRenovate()
    {
        availRenoLocationId = MapQuery.FindRenovationInReach()?.LocationId;
        return availRenoLocationId is not null;
    }

    public void CheckShowAlert()
    {
        if (IsAnyLocationAvailableToRenovate() && !EventManager.IsCurrentLocationEvent)
        {
            renoAlert = renoAlert.OrNull() ?? AlertBannerController.Instance?.createAlert(
                eAlertSize.LITTLE, eAlertLevel.MEDIUM, AssetManager.FindSprite("UI_SubHUD_Call Outs Renovation"), OnAlertPressed);
        }
        else if (renoAlert is not null)
        {
            AlertBannerController.Instance?.RemoveFromStack(renoAlert.OrNull());
            renoAlert = null;
        }
    }

    public void OnAlertPressed(AlertPreset alertClicked)
    {
        if (availRenoLocationId is not null)
            PopupPrestige.ShowFor(availRenoLocationId);
    }

    protected override void OnUpdate() => CheckShowAlert();
}
