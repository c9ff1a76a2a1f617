/*
 * Tells a single greeting once Begin succeeds, and advances the tutorial when Tell returns true.
 */
namespace Greenstack.Game;

/// <summary>Wendrick greets the player at the event.</summary>
public sealed class WelcomeEventStep : TutorialBaseStep<EventTutorialController>
{
    private static readonly Line[] Lines = [new(Wendrick, Humor.Happy, "tutorial-event-step1")];

    protected override void Play()
    {
        if (Begin() && Tell(Lines))
            AdvanceTutorial();
    }
}
