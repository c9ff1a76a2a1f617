namespace Greenstack.Game;

/// <summary>The player's friends and the profit that they bring.</summary>
public sealed class FriendStateManager : BaseGameManager<FriendStateManager>
{
    private const int MostFriendsThatCount = 50;

    public int FriendCount => GameStateOrNull?.Friends?.Count ?? 0;

    /// <summary>In percent.</summary>
    public float FriendBonus => DefaultSettings.FriendProfitBoost * Math.Min(FriendCount, MostFriendsThatCount);
}
