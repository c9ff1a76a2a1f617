/*
 * Tracks tutorial progress in two step counters, one for the main game and one for events, beside
 * separate completion flags. The flags aren't derived from the counters, so code that skips or
 * rewinds a tutorial has to change both.
 */
namespace Greenstack.Game;

// What the player has been taught.
public sealed partial class GameState
{
    private const int LastIntroStep = (int)BaseGameTutorialStepId.Goals;
    private const int TutorialStepCount = (int)BaseGameTutorialStepId.MapRenovate + 1;

    /// <summary>
    /// Parse rejects a record in which this is negative.
    /// </summary>
    [Essential] public int TutorialStepNumber;
    public int TutorialEventStepNumber;
    public bool HasCompletedTutorial;
    public bool HasCompletedDispensaryTutorial;
    public bool HasCompletedProcessingTutorial;
    public bool HasCompletedLocationExpandTutorial;
    public bool HasCompletedRenovationTutorial;
    public bool HasCompletedBottleneckTutorial;
    public bool HasCompletedGoalsTutorial;
    public bool HasCompletedPostRenovateTutorial;
    public bool HasCompletedBoostTutorial;
    public bool HasCompletedEventTutorial;
    public bool HasCompletedEventBoostTutorial;
    public bool HasSeen1xMax;

    /// <summary>The tutorials of the running game, without those that have been destroyed.</summary>
    public static List<ITutorialController> TutorialControllers => World.Shared<List<ITutorialController>>();

    /// <summary>
    /// An entry for which OrNull gives null fails the pattern and counts as inactive; an empty list
    /// gives false.
    /// </summary>
    public static bool IsAnyTutorialActive =>
        TutorialControllers.Exists(static tutorial => tutorial.OrNull() is { IsTutorialControllingScene: true });

    /// <summary>
    /// Still false while the player is on the Goals step itself, and true from the next number on.
    /// </summary>
    public bool HasCompletedIntroTutorial => TutorialStepNumber > LastIntroStep;

    public void restartEventTutorialData()
    {
        // HasCompletedEventBoostTutorial keeps its value.
        HasCompletedEventTutorial = false;
        TutorialEventStepNumber = 0;
    }

    /// <summary>Unlocks everything that waits for the main tutorial: the cart, the customers, goals and the map.</summary>
    public void CompleteMainTutorial()
    {
        // One past the id of MapRenovate, so no step up to that one is still current. The event
        // counter and both event flags stay as they are.
        TutorialStepNumber = TutorialStepCount;
        HasCompletedTutorial = true;
        HasCompletedDispensaryTutorial = true;
        HasCompletedProcessingTutorial = true;
        HasCompletedLocationExpandTutorial = true;
        HasCompletedRenovationTutorial = true;
        HasCompletedBottleneckTutorial = true;
        HasCompletedGoalsTutorial = true;
        HasCompletedPostRenovateTutorial = true;
        HasCompletedBoostTutorial = true;
    }
}
