namespace Greenstack.Game;

/// <summary>
/// Looks at the three sign-ins for every backend call, so nothing has to be kept up to date. A real backend isn't told of
/// simulated accounts, since it would take all players for the same person.
/// </summary>
public sealed class SignInIdentity : IBackendIdentity
{
    public string? PlayGamesId => IsSecret(World.Find<IPlayGames>()?.IsSimulated) ? null : GooglePlayGamesManager.UserId;

    public string? FirebaseToken => FirebaseManager.AuthToken;

    public string? FacebookId => IsFacebookSecret ? null : FacebookManager.UserId;

    public string? FacebookToken => IsFacebookSecret ? null : FacebookManager.AuthToken;

    private static bool IsFacebookSecret => IsSecret(World.Find<IFacebook>()?.IsSimulated);

    private static bool IsSecret(bool? isSimulated) => isSimulated == true && !AppSettings.Current.IsBackendLocal;
}
