namespace Greenstack.Game;

/// <summary>What the backend may know of the player's sign-ins.</summary>
public interface IBackendIdentity
{
    string? PlayGamesId { get; }

    string? FirebaseToken { get; }

    string? FacebookId { get; }

    string? FacebookToken { get; }
}
