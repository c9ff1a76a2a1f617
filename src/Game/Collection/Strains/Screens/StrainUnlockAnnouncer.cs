namespace Greenstack.Game;

/// <summary>Presents each newly found strain, one after the other, as soon as no screen and no tutorial is in the way.</summary>
public sealed class StrainUnlockAnnouncer : BaseComponent
{
    private readonly Queue<StrainSetting> waiting = [];

    /// <summary>
    /// The crate screen itself announces the strains that it grants, including those of a coupon, which it shows next.
    /// </summary>
    private static bool IsCrateBeingPaid =>
        PopupController is { } popups
        && (popups.IsVisible(nameof(PopupCrateOpen)) || popups.IsVisible(nameof(PopupCouponClaim)));

    protected override void OnWake() => Listen(GameEvents.OnStrainCardsAwarded, (strain, hasUnlocked) =>
    {
        if (hasUnlocked && strain.StrainSetting is { } found && !IsCrateBeingPaid)
            waiting.Enqueue(found);
    });

    protected override void OnUpdate()
    {
        if (waiting.Count > 0 && QuietMoment.IsNow)
            PopupStrainUnlocked.ShowFor(waiting.Dequeue());
    }
}
