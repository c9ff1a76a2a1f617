/*
 * Leads the player to the goals button and, once PopupGoals is on top, explains the goals inside
 * it. The step ends there, when Tell reports the line finished, and does not wait for the popup to
 * close.
 */
namespace Greenstack.Game;

/// <summary>Diziz presents the goals.</summary>
public sealed class GoalsStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Rect AboveAdvisor = Rect.FromEdges(0, 456, Screen.Width, Screen.Height);
    private static readonly Line[] Lines = [new(Diziz, Humor.Happy, "tutorial-goals2")];

    protected override void Play()
    {
        if (Begin())
        {
            SetAnim(Diziz, Humor.Default, "tutorial-goals1");
            PointAt(HUDButton.Goals);
        }
        else if (TopScreen is PopupGoals goals)
        {
            // Cuts the lit window down to the part from 456 to Screen.Height, leaving the
            // advisor's area out of it.
            Stage.Light(InsideWindow(goals).Intersect(AboveAdvisor));
            if (Tell(Lines))
                AdvanceTutorial();
        }
    }
}
