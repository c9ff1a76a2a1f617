/*
 * Plays a Facebook login with one fixed account, without any network. Initialize restores the
 * login from the session file, LogIn asks the sign-in dialog, and both LogIn and LogOut go through
 * Remember, which keeps the property and the file in step. Until Initialize has run, a login from
 * an earlier run is not seen.
 */
namespace Greenstack.Services;

/// <summary>Stands in for Facebook with one made-up account. A file remembers that the device is logged in.</summary>
public sealed class SimulatedFacebook(string sessionFile) : IFacebook
{
    public const string AccountName = "Test Player";

    private static readonly FacebookToken Token = new("100000000000001", "simulated.facebook.session");

    public bool IsSimulated => true;

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn { get; private set; }

    public FacebookToken? CurrentToken => IsLoggedIn ? Token : null;

    public bool ProfileFails { get; set; }

    public void Initialize(Action onDone)
    {
        IsInitialized = true;
        // Only the file's existence counts; its text is never read.
        IsLoggedIn = File.Exists(sessionFile);
        onDone();
    }

    public void ActivateApp() => Log.Info("Facebook (simulated): the game is in front.");

    public void LogIn(IReadOnlyList<string> readPermissions, Action<FacebookToken?> onResult) =>
        World.Get<ISignInDialog>().Ask(SignInService.Facebook, AccountName, outcome =>
        {
            // Remembered before the callback, so that the callback already finds IsLoggedIn and
            // CurrentToken up to date. Only a cancelled dialog reports null.
            Remember(outcome == SignInOutcome.Succeeded);
            onResult(outcome == SignInOutcome.Cancelled ? null : Token);
        });

    public void LogOut() => Remember(isLoggedIn: false);

    public void QueryGraph(string query, Action<IReadOnlyDictionary<string, string>?> onReply) =>
        onReply(ProfileFails || !IsLoggedIn ? null : new Dictionary<string, string> { ["name"] = AccountName });

    public string PictureUrl(string userId, int width) =>
        $"{LocalAddresses.ContentServer}/Pages/test-player.png?type=square&width={width}";

    private void Remember(bool isLoggedIn)
    {
        // Set before the file is touched, so a failed write or delete still leaves this run with
        // the right state.
        IsLoggedIn = isLoggedIn;
        try
        {
            if (isLoggedIn)
                File.WriteAllText(sessionFile, AccountName);
            else
                File.Delete(sessionFile);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The simulated Facebook login holds for this run only: {failure.Message}");
        }
    }
}
