namespace Greenstack.Game;

/// <summary>
/// Keeps a banner up while a free crate is ready, except at events, where the store doesn't
/// have it. Also keeps the countdown to the next crate correct.
/// </summary>
public sealed class FreeCrateAlertController : BaseComponent
{
    private readonly BannerSlot banner = new(static () => NextCrateIcon, OnAlertClicked);
    private long syncedAt;

    public AlertPreset? Alert => banner.Alert;

    private static Sprite? NextCrateIcon =>
        CrateSkinsPrefab.Reference.GetSkinByType(CrateSettingsQuery.NextFreeCrateType)?.TinyIconSprite;

    protected override void OnWake() => Listen(GameEvents.OnFreeCrateClaimed, () => Alert?.AlertIcon.Sprite = NextCrateIcon);

    protected override void OnUpdate()
    {
        banner.Keep(FreeCrate.ReadyCount > 0 && !LocationState.IsEventLocation);

        // The countdown runs by itself, and is only wrong after the clock was set or the schedule has changed.
        if (TimeManager.Time == syncedAt)
            return;
        syncedAt = TimeManager.Time;
        FreeCrate.SyncCountdown();
    }

    private static void OnAlertClicked(AlertPreset alert)
    {
        if (FreeCrate.ReadyCount > 0 && PopupController?.IsVisible(nameof(PopupStore)) == false)
            StoreDoor.Open(PopupStoreGoToSelection.Chest);
    }
}
