/*
 * Turns a sign-in request into a PopupTestSignIn. Without a popup controller, or while such a
 * popup is already visible, it answers Cancelled at once, so the caller isn't left waiting and the
 * open request keeps its callback.
 */
namespace Greenstack.Game;

/// <summary>Shows the simulated sign-ins' dialogs as screens of the game.</summary>
public sealed class SignInDialog : ISignInDialog
{
    public void Ask(SignInService service, string accountName, Action<SignInOutcome> onChosen)
    {
        if (PopupController.Instance is { } popups && !popups.IsVisible(nameof(PopupTestSignIn)))
            popups.Create<PopupTestSignIn>().Ask(service, accountName, onChosen);
        else
            onChosen(SignInOutcome.Cancelled);
    }

    public void ShowAchievements() => PopupMessage.Show(
        PopupTestSignIn.NameOf(SignInService.PlayGames), LocalizationController.Format("popup-signin-achievements"));
}
