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

        // If the player taps the banner itself, its screen is already open when the step hears of the tap.
        bool isBeingTapped = Stage.IsAwaitingTap && InputState.Current.Touches.Count > 0;
        if (!Begin() && !isBeingTapped)
            return;
        if (banner is not null)
            PointAt(banner, PointerKind.Arrow);
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
