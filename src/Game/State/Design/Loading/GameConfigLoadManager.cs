/*
 * Asks the server for design data in two routines. Check sends a head request, and if that ends
 * without an error, it starts Download, which fetches the document and hands it to GameConfigData
 * to be judged, cached and put to use. A flag for each routine turns new calls away while it is
 * set. Resuming the game starts a check only once boot has completed.
 */
namespace Greenstack.Game;

/// <summary>Looks for new design data at the start and whenever the player returns to the game.</summary>
public sealed class GameConfigLoadManager : BaseGameManager<GameConfigLoadManager>
{
    private const float DownloadTimeoutSeconds = 15;
    private const float PollInterval = 0.2f;

    private bool hasBootupCompleted;
    private bool isCheckingForNewConfig;
    private bool isDownloadingConfig;

    public override void OnBootupCompleted() => hasBootupCompleted = true;

    public override void OnGameResumed()
    {
        if (hasBootupCompleted)
            CheckForNewConfig();
    }

    public void CheckForNewConfig()
    {
        if (!isCheckingForNewConfig)
            StartRoutine(Check());
    }

    public void DownloadConfig()
    {
        if (!isDownloadingConfig)
            StartRoutine(Download());
    }

    protected override void OnStart() => CheckForNewConfig();

    private IEnumerator<Wait> Check()
    {
        isCheckingForNewConfig = true;
        yield return Wait.NextFrame;
        if (DeviceStateManager.IsConnectedToInternet)
        {
            // Without a limit, one server that never answers would block all later checks.
            WebRequest request = Web.Current.Head(GameConfigData.RemoteConfigUrl, DownloadTimeoutSeconds);
            yield return request.UntilDone();
            // The answer isn't compared with what is cached; ParseFromWwwRequest recognises an
            // unchanged text by its fingerprint.
            if (request.Error is null)
                DownloadConfig();
        }

        isCheckingForNewConfig = false;
    }

    private IEnumerator<Wait> Download()
    {
        isDownloadingConfig = true;
        yield return Wait.EndOfFrame;
        WebRequest? request = DeviceStateManager.IsConnectedToInternet ? GameConfigData.RequestRemoteConfig() : null;
        // Waits for about 75 polls of 0.2 seconds; with no connection the request is null and the
        // loop is skipped.
        for (float waited = 0; request is { IsDone: false } && waited < DownloadTimeoutSeconds; waited += PollInterval)
            yield return Wait.Seconds(PollInterval);

        // Cleared before parsing, so that an exception there can't block later downloads.
        isDownloadingConfig = false;
        if (request is { IsDone: true })
            GameConfigData.ParseFromWwwRequest(request);
        else
            request?.Cancel();
    }
}
