namespace Greenstack.Game;

/// <summary>Keeps a banner up while a free crate is ready, and the crate's countdown true while none is.</summary>
public sealed class FreeCrateAlertController : BaseComponent
{
    public AlertPreset? Alert { get; private set; }

    private static Sprite? NextCrateIcon => CrateSkinsPrefab.FindIcon(CrateSettingsQuery.NextFreeCrateType);

    protected override void OnWake() =>
        Listen(GameEvents.OnFreeCrateClaimed, () => Alert.OrNull()?.AlertIcon.Sprite = NextCrateIcon);

    protected override void OnUpdate()
    {
        FreeCrate.SyncCountdown();
        if (AlertBannerController.Instance is not { } banners)
            return;
        if (FreeCrate.ReadyCount > 0)
        {
            Alert = Alert.OrNull() ?? banners.createAlert(eAlertSize.LITTLE, eAlertLevel.MEDIUM, NextCrateIcon, OnAlertClicked);
        }
        else if (Alert is not null)
        {
            banners.RemoveFromStack(Alert);
            Alert = null;
        }
    }

    private static void OnAlertClicked(AlertPreset alert)
    {
        if (FreeCrate.ReadyCount > 0 && PopupController?.IsVisible(nameof(PopupStore)) == false)
            StoreDoor.Open(PopupStoreGoToSelection.Chest);
    }
}
