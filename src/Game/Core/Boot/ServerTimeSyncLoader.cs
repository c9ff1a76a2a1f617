/*
 * Waits for the game state, then asks TimeManager once for the server's time. OnSynced completes
 * the step on success; otherwise it shows an error and doesn't ask again itself.
 */
namespace Greenstack.Game;

/// <summary>The first boot step: the game doesn't start before the server's time has been read.</summary>
public sealed class ServerTimeSyncLoader : BaseLoader
{
    public override float Weight => 0.125f;

    public override string Message => LocalizationController.GetText("preload-text") ?? "Opening for business";

    protected override void StartLoader() => StartRoutine(SyncOnceStateExists());

    private IEnumerator<Wait> SyncOnceStateExists()
    {
        HasStarted = false;
        yield return Wait.Until(() => GameStateOrNull is not null);
        HasStarted = true;
        TimeManager.Instance.SyncServerTime(OnSynced);
    }

    private void OnSynced(TimeSyncResult result)
    {
        if (result.Success)
        {
            TriggerComplete();
            return;
        }

        ApiResponse? response = result.ApiResponse;
        // Starts from the reachability entries and sets three more. Without a response they are
        // "none", "none" and 0; an empty body also becomes "none".
        ShowError("time sync failed", new(ReachabilityParams())
        {
            ["www_body"] = response?.body is { Length: > 0 } body ? body : "none",
            ["www_error"] = response?.error.ToString() ?? "none",
            ["time_since_send"] = response?.requestTime ?? 0,
        });
    }
}
