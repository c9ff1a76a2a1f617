namespace Greenstack.Game;

/// <summary>What the sign-ins know about the player. Every backend call carries it.</summary>
public interface IBackendIdentity
{
    string? PlayGamesId { get; }

    string? FirebaseToken { get; }

    string? FacebookToken { get; }
}
