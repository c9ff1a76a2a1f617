namespace Greenstack.Game;

/// <summary>Keeps all banners away until the tutorial comes to explain them.</summary>
public sealed class AlertTutorialMuter : Singleton<AlertTutorialMuter>
{
    public void TurnOnAlerts() => AlertBannerController.Required.StopHoldingBack();

    protected override void OnStart()
    {
        if (!GameState.HasCompletedIntroTutorial)
            AlertBannerController.Required.HoldBack();
    }
}
