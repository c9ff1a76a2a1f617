/*
 * Keeps the badge of the HUD's store button up to date and makes the button visible for arriving
 * rewards. The inventory is searched at the start and when it or the location changes, and the
 * results stay in two fields that the badge's condition reads. While a popup covers the button,
 * ShowForDoober bounces a twin in above it; the twin leaves when its time is up or when
 * StopShowForDoober is called, as happens once the button is uncovered.
 */
namespace Greenstack.Game;

/// <summary>The HUD's store button. Its badge says that something in the store is free, or owned but unused.</summary>
public sealed class StoreButtonController(MainButton button) : Singleton<StoreButtonController>
{
    private const float SmallestZoom = 0.1f;
    private const float BounceSeconds = 0.25f;
    private const float StaySeconds = 1.25f;

    /// <summary>A copy of the button above the screens, so that the player sees a reward arrive.</summary>
    private readonly MainButton twin = new("hud/icon-store", button.Name) { Active = false, BlocksRays = false };

    private bool hasBoostInventory;
    private bool hasCrateInventory;

    public MainButton StoreButton => button;

    public Widget DooberTarget => button.Icon;

    public Widget BadgeRoot { get; private set; } = null!;

    /// <summary>No screen covers the button.</summary>
    public bool IsVisible => PopupController is not { IsPopupVisible: true };

    /// <summary>
    /// At an event this is false without a look at the timer or the deals. Elsewhere either a
    /// FREE_GROW_BOX timer with nothing left or a free daily deal is enough.
    /// </summary>
    private static bool HasFreeGoods => !EventManager.IsCurrentLocationEvent
        && (TimerManager.GetTimeLeft(TimerIds.FREE_GROW_BOX) <= 0 || DailyDealManager.Instance.HasFreeDailyDeal);

    private bool WantsBadge => PopupController is not { IsSomethingBeingShown: true } && StoreButton.IsEnabled
        && (hasCrateInventory || hasBoostInventory || HasFreeGoods);

    public void ShowForDoober()
    {
        if (IsVisible)
            return;
        StopShowForDoober();
        // Turns a centre measured upwards into one measured down from the top: with a top of 800
        // and a centre at 60, the twin sits 740 below the top edge.
        twin.CenterAt(button.ScreenRect.Center.X - Screen.Bounds.Left, Screen.Bounds.Top - button.ScreenRect.Center.Y);
        twin.Zoom = SmallestZoom;
        twin.Active = true;
        // In, stay and out take 0.25 + 1.25 + 0.25 = 1.75 seconds, after which the twin is hidden.
        Tweens.Sequence(twin)
            .Append(twin.TweenZoom(1, BounceSeconds).Eased(Ease.OutBounce))
            .AppendInterval(StaySeconds)
            .Append(twin.TweenZoom(SmallestZoom, BounceSeconds).Eased(Ease.OutBounce))
            .AppendCallback(() => twin.Active = false);
    }

    public void StopShowForDoober()
    {
        // A sequence that is still running has to end here, or its last callback would hide a twin
        // that was just shown again.
        twin.KillTweens();
        twin.Active = false;
    }

    protected override void OnAttach()
    {
        BadgeRoot = button.AddChild(new Badge(() => WantsBadge));
        Owner.AddChild(new Canvas(SortingLayer.Overlay, OverlayOrder.LiftedHud).Holding(twin));
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnPopupStateChanged, OnPopupStateChanged);
        Listen(GameEvents.OnReplantingModeChanged, _ => StopShowForDoober());
        Listen(GameEvents.OnInventoryChanged, (_, _) => refreshInventoryFlags());
        Listen(GameEvents.OnLocationChanged, refreshInventoryFlags);
        // The events report just changes, so the flags need a first reading here.
        refreshInventoryFlags();
    }

    private void OnPopupStateChanged()
    {
        if (IsVisible)
            StopShowForDoober();
    }

    private void refreshInventoryFlags()
    {
        GameSettings design = GameSettingsManager.Settings;
        string location = GameState.CurrentLocationId;
        // A boost must count at the current location, which is why a change of location refreshes
        // the flags too.
        hasBoostInventory =
            Array.Exists(design.ConsumableBoosts, boost => InventoryManager.HasItem(boost.Key) && boost.CountsAt(location));
        hasCrateInventory = !EventManager.IsCurrentLocationEvent
            && Array.Exists(design.StoreChests, chest => InventoryManager.HasItem(chest.Key));
    }
}
