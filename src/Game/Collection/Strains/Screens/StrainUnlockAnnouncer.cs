namespace Greenstack.Game;

/// <summary>Presents each newly found strain, one after the other, as soon as no screen and no tutorial is in the way.</summary>
public sealed class StrainUnlockAnnouncer : BaseComponent
{
    private readonly Queue<StrainSetting> waiting = [];

    protected override void OnWake() => Listen(GameEvents.OnStrainCardsAwarded, (strain, hasUnlocked) =>
    {
        // The crate screen announces the strains that it grants.
        if (hasUnlocked && strain.StrainSetting is { } found && PopupController?.IsVisible(nameof(PopupCrateOpen)) != true)
            waiting.Enqueue(found);
    });

    protected override void OnUpdate()
    {
        if (waiting.Count > 0 && QuietMoment.IsNow)
            PopupStrainUnlocked.ShowFor(waiting.Dequeue());
    }
}
