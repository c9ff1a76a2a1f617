namespace Greenstack.Game;

/// <summary>The backend says that the list of friends is out of date.</summary>
public sealed class RefreshFriendsAction : BaseLinkAction
{
    public override string[] ActionIds => ["refreshFriends"];

    public override bool ReadyToProcess => GameStateOrNull is not null && GameScene is not null;

    /// <summary>The old list counts until the new one has come, since friends raise the profit.</summary>
    public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source) =>
        FriendStateManager.Instance.QueryForFriendState();
}
