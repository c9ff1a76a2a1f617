/*
 * Leads the player from the goals button to the event's rewards and on to the strain's own screen,
 * going by whichever screen is on top. SubStepItem handles the rewards screen, and reaching
 * PopupStrainInfo completes the step.
 */
namespace Greenstack.Game;

/// <summary>The player opens the event's rewards and looks at the strain that can be won.</summary>
public sealed class EventGoalsStep : TutorialBaseStep<EventTutorialController>
{
    private static readonly Line[] WithoutStrain = [new(Wendrick, Humor.Default, "tutorial-event-prizes")];

    private PopupEventRewards? scrolledScreen;

    protected override void Play()
    {
        if (Begin())
        {
            SetAnim(Wendrick, Humor.Default, "tutorial-event-step3");
            PointAt(HUDButton.Goals);
        }
        else if (TopScreen is PopupStrainInfo)
        {
            AdvanceTutorial();
        }
        else if (TopScreen is PopupEventRewards rewards)
        {
            SubStepItem(rewards);
        }
    }

    private void SubStepItem(PopupEventRewards rewards)
    {
        // Remembering the screen lets each instance scroll just once, though Play comes through
        // here repeatedly.
        if (scrolledScreen != rewards)
        {
            scrolledScreen = rewards;
            rewards.ScrollToEventReward();
        }

        if (rewards.IsScrolling)
        {
            Stage.Block();
        }
        else if (rewards.GetEventReward() is Widget row
            && EventManager.CurrentLocationEventState?.EventAwardStrain?.AwardedStrain is { } strain
            && !SeedBag.Owned(strain).IsUnlocked)
        {
            Stage.Say(new Line(Wendrick, Humor.Default, "event-tutorial-quest", strain.Name));
            Stage.PointAt(row);
        }
        else if (Tell(WithoutStrain))
        {
            // Reached when there is no reward row, no awarded strain, or one that is already
            // unlocked; the spoken line then replaces the tap on the row.
            AdvanceTutorial();
        }
    }
}
