/*
 * The list is fetched soon after the start, then every hour, and whenever the player logs in to or
 * out of Facebook. A readable reply replaces the whole list in the game state, and
 * OnFriendsUpdated then tells the screens. FriendCount and FriendBonus are worked out from that
 * list on each read, so they need no update of their own.
 */
namespace Greenstack.Game;

/// <summary>The player's friends, as listed by the backend, and the profit that they bring.</summary>
public sealed class FriendStateManager : BaseGameManager<FriendStateManager>
{
    /// <summary>
    /// Limits the bonus but not FriendCount: with a boost of 2 percent, 60 friends give 100
    /// percent, not 120.
    /// </summary>
    private const int MostFriendsThatCount = 50;

    private const float FirstQueryDelay = 1;
    private const float QueryInterval = 3600;

    public GameEvent OnFriendsUpdated { get; } = new();

    public int FriendCount => GameStateOrNull?.Friends?.Count ?? 0;

    /// <summary>In percent.</summary>
    public float FriendBonus => DefaultSettings.FriendProfitBoost * Math.Min(FriendCount, MostFriendsThatCount);

    /// <param name="friendQueryResultCallback">Told whether the reply replaced the list.</param>
    public void QueryForFriendState(Action<bool>? friendQueryResultCallback = null)
    {
        if (GameStateOrNull is null)
            return;
        var request = new ApiRequest("players/friends/get")
        {
            callback = response =>
            {
                bool wasReplaced = OnFriendApiResponse(response);
                friendQueryResultCallback?.Invoke(wasReplaced);
            },
        };
        IBackendIdentity? identity = World.Find<IBackendIdentity>();
        request.AddField("fbId", identity?.FacebookId);
        request.AddField("fbToken", identity?.FacebookToken);
        request.AddField("state", Preferences.Current.GetString(GameStateSaveManager.GameDataPrefsKey));
        request.Send();
    }

    public bool OnFriendApiResponse(ApiResponse response)
    {
        // Without a running game or a readable list this returns false, and the old friends stay.
        if (GameStateOrNull is not { } state || !GameJson.TryRead(response.GetText("friends"), out List<FriendState>? friends))
            return false;
        state.Friends = friends;
        // The cached profit still contains the old bonus, so it is cleared before the listeners
        // run and may ask for it.
        GameStateQuery.ClearPPSCache();
        OnFriendsUpdated.Raise();
        return true;
    }

    protected override void OnStart()
    {
        CallRepeatedly(FirstQueryDelay, QueryInterval, Query);
        Listen(FacebookManager.Instance.OnLogin, Query);
        Listen(FacebookManager.Instance.OnLogOut, Query);
    }

    private void Query() => QueryForFriendState();
}
