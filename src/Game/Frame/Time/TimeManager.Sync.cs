namespace Greenstack.Game;

// Setting the clock from the server, which is also how time away is paid.
public sealed partial class TimeManager
{
    public const int SyncTimeout = 20;

    public static bool ServerTimeSetThisSession => World.Shared<SyncState>().WasSet;

    /// <summary>A sync request is under way, so the clock may be about to jump.</summary>
    public static bool IsSyncing => InstanceOrNull is { pendingSyncs: > 0 };

    public static void SetServerTime(double ts)
    {
        GameState.TrackedTs = ts;
        World.Shared<SyncState>().WasSet = true;
    }

    /// <summary>Reads the server's time, sets the clock and pays the time away; calls back exactly once.</summary>
    public void SyncServerTime(Action<TimeSyncResult> callback, int timeout = SyncTimeout)
    {
        if (!DeviceStateManager.IsConnectedToInternet)
        {
            callback(new TimeSyncResult(false, 0, null));
            return;
        }

        double requestStartTs = TimeFractional > MinTimeValue ? TimeFractional : GameStateOrNull?.SavedTimestamp ?? 0;
        double paidBefore = secondsPaidBySyncs;
        pendingSyncs++;
        new ApiRequest("players/session/time")
        {
            requestTimeout = timeout,
            callback = response =>
            {
                pendingSyncs--;

                // Two resumes in quick succession start two syncs from the same clock; only one may pay the absence.
                callback(TakeServerTime(response, requestStartTs + (secondsPaidBySyncs - paidBefore)));
            },
        }.Send();
    }

    public override void OnGameResumed()
    {
        // While the game boots there are no screens yet, and its own first step reads the time.
        if (PopupController.Instance is not { } popups || popups.IsVisible(nameof(PopupMustBeOnline)))
            return;
        SyncServerTime(result =>
        {
            if (!result.Success)
                PopupController.Instance?.Create<PopupMustBeOnline>();
        });
    }

    private TimeSyncResult TakeServerTime(ApiResponse response, double requestStartTs)
    {
        double serverTime = response.responseServerTime;
        if (!response.success || serverTime <= MinTimeValue)
            return new TimeSyncResult(false, 0, response);

        double delta = requestStartTs > MinTimeValue ? serverTime - requestStartTs : 0;
        SetServerTime(serverTime);
        if (delta > 0)
        {
            secondsPaidBySyncs += delta;
            GameStateManager.AddSeconds(delta, TimestepReason.Sync);
        }

        if (GameState.InstallTimestamp <= MinTimeValue)
            GameState.InstallTimestamp = (long)serverTime;
        return new TimeSyncResult(true, delta, response);
    }

    private sealed class SyncState
    {
        public bool WasSet { get; set; }
    }
}
