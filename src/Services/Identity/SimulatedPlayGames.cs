/*
 * Plays a Play Games sign-in by asking the shared sign-in dialog, and keeps the result in memory
 * only.
 */
namespace Greenstack.Services;

/// <summary>Stands in for Play Games with one made-up account. A sign-in lasts for one run.</summary>
public sealed class SimulatedPlayGames : IPlayGames
{
    public bool IsSimulated => true;

    public bool IsAuthenticated { get; private set; }

    public string UserId => "g-simulated-1";

    public string UserName => SimulatedFacebook.AccountName;

    private static ISignInDialog Dialog => World.Get<ISignInDialog>();

    public void Activate() => Log.Info("Play Games (simulated) is active.");

    /// <summary>
    /// Any outcome but success, cancelling included, reports false and also ends an earlier
    /// sign-in. The property is set first, so the callback can rely on it.
    /// </summary>
    public void Authenticate(Action<bool> onResult) => Dialog.Ask(SignInService.PlayGames, UserName, outcome =>
    {
        IsAuthenticated = outcome == SignInOutcome.Succeeded;
        onResult(IsAuthenticated);
    });

    public void ShowAchievements() => Dialog.ShowAchievements();

    public void SignOut() => IsAuthenticated = false;
}
