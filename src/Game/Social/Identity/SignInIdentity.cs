namespace Greenstack.Game;

/// <summary>Looks at the three sign-ins for every backend call, so nothing has to be kept up to date.</summary>
public sealed class SignInIdentity : IBackendIdentity
{
    public string? PlayGamesId => GooglePlayGamesManager.UserId;

    public string? FirebaseToken => FirebaseManager.AuthToken;

    public string? FacebookToken => FacebookManager.AuthToken;
}
