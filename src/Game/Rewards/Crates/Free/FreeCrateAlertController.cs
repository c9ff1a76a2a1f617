namespace Greenstack.Game;

/// <summary>Keeps a banner up while a free crate is ready, and the crate's countdown true while none is.</summary>
public sealed class FreeCrateAlertController : BaseComponent
{
    private readonly BannerSlot banner = new(static () => NextCrateIcon, OnAlertClicked);
    private long secondLookedAt;

    public AlertPreset? Alert => banner.Alert;

    private static Sprite? NextCrateIcon => CrateSkinsPrefab.FindIcon(CrateSettingsQuery.NextFreeCrateType);

    protected override void OnWake() => Listen(GameEvents.OnFreeCrateClaimed, () => Alert?.AlertIcon.Sprite = NextCrateIcon);

    // Crates get ready in whole seconds of the game clock, which may also jump either way.
    protected override void OnUpdate()
    {
        if (secondLookedAt == TimeManager.Time)
            return;
        secondLookedAt = TimeManager.Time;
        FreeCrate.SyncCountdown();
        banner.Keep(FreeCrate.ReadyCount > 0);
    }

    private static void OnAlertClicked(AlertPreset alert)
    {
        if (FreeCrate.ReadyCount > 0 && PopupController?.IsVisible(nameof(PopupStore)) == false)
            StoreDoor.Open(PopupStoreGoToSelection.Chest);
    }
}
