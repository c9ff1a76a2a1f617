/*
 * Points an arrow at the HUD's coin button while two lines are told, and advances once Tell
 * returns true; until Begin succeeds, Play does nothing.
 */
namespace Greenstack.Game;

/// <summary>Wendrick explains the event's own money.</summary>
public sealed class CoinsHUDInfoStep : TutorialBaseStep<EventTutorialController>
{
    private static readonly Line[] Lines =
    [
        new(Wendrick, Humor.Default, "tutorial-event-step2a"),
        new(Wendrick, Humor.Default, "tutorial-event-step2b"),
    ];

    protected override void Play()
    {
        if (!Begin())
            return;
        Stage.PointAt(HUDController.Required.AddCoins, PointerKind.Arrow);
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
