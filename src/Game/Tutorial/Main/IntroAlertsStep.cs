namespace Greenstack.Game;

/// <summary>The banners are let out, and Wendrick points at the first.</summary>
public sealed class IntroAlertsStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line[] Lines = [new(Wendrick, Humor.Default, "tutorial-intro-alert-step")];

    protected override void Play()
    {
        AlertPreset? banner = AlertBannerController.Required.GetTopAlertObject();
        if (banner is null && !HasBegun)
            return;

        // A tap on the banner itself has opened its screen by the time the step hears of it.
        if (!Begin() && !Stage.IsAwaitingTap)
            return;
        if (banner is not null)
            PointAt(banner, PointerKind.Arrow);
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
