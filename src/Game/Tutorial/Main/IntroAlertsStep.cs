/*
 * Holds back until a first banner exists, then points at it while Wendrick speaks. Once begun, the
 * step no longer depends on the banner, so the talk can finish even if it disappears.
 */
namespace Greenstack.Game;

/// <summary>From now on banners appear, and Wendrick points at the first.</summary>
public sealed class IntroAlertsStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line[] Lines = [new(Wendrick, Humor.Default, "tutorial-intro-alert-step")];

    protected override void Play()
    {
        AlertPreset? banner = AlertBannerController.Required.GetTopAlertObject();
        if (banner is null && !HasBegun)
            return;
        // While a tap is under way the call goes on even if Begin returns false, so that Tell can
        // still complete.
        if (!Begin() && !IsBeingTapped)
            return;
        if (banner is not null)
            PointAt(banner, PointerKind.Arrow);
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
