/*
 * Waits until plot 3 is assigned, and only then calls Begin, so the step can't start early. If the
 * replanting controller isn't found, the line is still told, just without the arrow.
 */
namespace Greenstack.Game;

/// <summary>Once the third table is planted, Wendrick points at the replanting button.</summary>
public sealed class SwapItemStep : TutorialBaseStep<EventTutorialController>
{
    private static readonly Line[] Lines = [new(Wendrick, Humor.Default, "event-tutorial-replant-1")];

    protected override void Play()
    {
        if (GameScene?.FindPlot(3) is not { IsAssigned: true } || !Begin(AtFirstTable))
            return;
        if (HUDController.Required.TableTools.Find<ReplantButtonController>() is { } replanting)
            Stage.PointAt(replanting.SwapButton, PointerKind.Arrow);
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
