namespace Greenstack.Game;

/// <summary>What the sign-ins know about the player. They keep it up to date, and every backend call carries it.</summary>
public sealed class BackendIdentity
{
    public static BackendIdentity Current => World.Shared<BackendIdentity>();

    public string? PlayGamesId { get; set; }

    public string? FirebaseToken { get; set; }

    public string? FacebookToken { get; set; }
}
