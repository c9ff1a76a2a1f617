/*
 * Brings the camera to the first table, lights its row and says two lines, one per tap. The step
 * advances once the second is tapped away.
 */
namespace Greenstack.Game;

/// <summary>Wendrick explains what grows on the table.</summary>
public sealed class WendrickTalkStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line[] Lines =
    [
        new(Wendrick, Humor.Default, "tutorial-base-step4_01"),
        new(Wendrick, Humor.Default, "tutorial-base-step4_02"),
    ];

    protected override void Play()
    {
        if (!Begin(AtFirstTable))
            return;
        Stage.Light(RowOf(FirstPlot));
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
