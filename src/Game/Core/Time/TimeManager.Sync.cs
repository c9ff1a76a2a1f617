namespace Greenstack.Game;

// Setting the clock from the server, which is also how time away is paid.
public sealed partial class TimeManager
{
    public const int SyncTimeout = 20;

    /// <summary>
    /// The end of the year 9999. A later time isn't a valid date, and if it were saved it would spoil every stamp and timer.
    /// </summary>
    private const long MaxTimeValue = 253402300799;

    /// <summary>Those who wait for the request that is under way; null while there is none.</summary>
    private Action<TimeSyncResult>? syncListeners;

    /// <summary>Since the last request was sent, time has passed without ticks, or the request failed.</summary>
    private bool hasMissedTime;

    /// <summary>The length of the videos since the last request was sent. They are paid already.</summary>
    private double watchedSinceRequest;

    public static bool ServerTimeSetThisSession => World.Shared<SyncState>().WasSet;

    /// <summary>A sync request is under way, so the clock may be about to jump.</summary>
    public static bool IsSyncing => InstanceOrNull is { syncListeners: not null };

    public static void SetServerTime(double ts)
    {
        GameState.TrackedTs = ts;
        World.Shared<SyncState>().WasSet = true;
    }

    /// <summary>Pays for a video's time, and moves the clock with it, or the next sync would take that for time away.</summary>
    public void PassVideo(double seconds)
    {
        GameState.TrackedTs += seconds;
        watchedSinceRequest += seconds;
        GameStateManager.AddSeconds(seconds, TimestepReason.Ad);
    }

    /// <summary>
    /// Reads the server's time, sets the clock and pays the time away; calls back exactly once.
    /// A request that is under way is shared, since two of them would pay the same absence twice.
    /// </summary>
    public void SyncServerTime(Action<TimeSyncResult> callback, int timeout = SyncTimeout)
    {
        if (syncListeners is not null)
        {
            syncListeners += callback;
            return;
        }

        hasMissedTime = false;
        if (!DeviceStateManager.IsConnectedToInternet)
        {
            hasMissedTime = true;
            callback(new TimeSyncResult(false, 0, null));
            return;
        }

        double requestStartTs = TimeFractional > MinTimeValue ? TimeFractional : GameStateOrNull?.SavedTimestamp ?? 0;
        watchedSinceRequest = 0;
        syncListeners = callback;
        new ApiRequest("players/session/time")
        {
            requestTimeout = timeout,
            callback = response => FinishSync(response, requestStartTs),
        }.Send();
    }

    public override void OnGameResumed()
    {
        hasMissedTime = true;
        RecoverMissedTime();
    }

    private TimeSyncResult TakeServerTime(ApiResponse response, double requestStartTs)
    {
        double serverTime = response.responseServerTime;
        if (!response.success || serverTime is <= MinTimeValue or > MaxTimeValue)
            return new TimeSyncResult(false, 0, response);

        double delta = requestStartTs > MinTimeValue ? serverTime - requestStartTs : 0;

        // The server may have read its clock before a video or after it. What this reading lacks is paid with the next.
        double unpaid = delta - watchedSinceRequest;
        SetServerTime(serverTime + Math.Clamp(-unpaid, 0, watchedSinceRequest));
        if (unpaid > 0)
            GameStateManager.AddSeconds(unpaid, TimestepReason.Sync);
        if (GameState.InstallTimestamp is <= MinTimeValue or > MaxTimeValue)
            GameState.InstallTimestamp = (long)serverTime;
        return new TimeSyncResult(true, delta, response);
    }

    private static void BlockPlayOnFailure(TimeSyncResult result)
    {
        if (!result.Success)
            PopupController.Instance?.Create<PopupMustBeOnline>();
    }

    private void FinishSync(ApiResponse response, double requestStartTs)
    {
        Action<TimeSyncResult>? listeners = syncListeners;
        syncListeners = null;
        TimeSyncResult result = TakeServerTime(response, requestStartTs);
        hasMissedTime |= !result.Success;
        listeners?.Invoke(result);
        RecoverMissedTime();
    }

    /// <summary>
    /// Syncs as soon as that is safe: not during the boot, which has no screen for a failure, not behind that screen, not
    /// during an ad, which pays for its own seconds, and not with a reply that may be older than the absence.
    /// </summary>
    private void RecoverMissedTime()
    {
        if (hasMissedTime && !IsSyncing && !IsTickSuspended
            && PopupController.Instance is { } popups && !popups.IsVisible(nameof(PopupMustBeOnline)))
        {
            SyncServerTime(BlockPlayOnFailure);
        }
    }

    private sealed class SyncState
    {
        public bool WasSet { get; set; }
    }
}
