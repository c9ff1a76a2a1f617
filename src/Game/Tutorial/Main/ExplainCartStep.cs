/*
 * Lights the cart's route while Wendrick explains it, and advances when his line is done or 8
 * seconds have passed, whichever is first. The time counts only while Begin returns true for the
 * requested view.
 */
namespace Greenstack.Game;

/// <summary>The cart fetches its first load.</summary>
public sealed class ExplainCartStep : TutorialBaseStep<BaseGameTutorialController>
{
    private const float AboveAdvisor = 50;

    private static readonly Line[] Lines = [new(Wendrick, Humor.Happy, "tutorial-explain-cart-step")];

    /// <summary>The rail from the first table down to the hopper.</summary>
    private static readonly Rect Way =
        Rect.FromEdges(ShopLayout.Left + 10, ShopLayout.ProcessingY + 100, 180, ShopLayout.GrowRoomY + ShopLayout.RowHeight - 8);

    private float WaitUntilNextStep = 8;

    protected override void Play()
    {
        if (!Begin(Way.Bottom + AboveAdvisor))
            return;
        Stage.Light(OnScreen(GameScene.Required.Owner, Way));
        WaitUntilNextStep -= FrameTime.Delta;
        // Tell stands first so that it is still called on the call in which the time runs out.
        if (Tell(Lines) || WaitUntilNextStep < 0)
            AdvanceTutorial();
    }
}
