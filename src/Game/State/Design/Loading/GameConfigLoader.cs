/*
 * Fetches the design document during boot and shows the time used as progress. With a connection,
 * StartLoader hands the request to Monitor, which waits until it is done or the limit is reached;
 * offline, it shows an error instead and starts no routine.
 */
namespace Greenstack.Game;

/// <summary>The boot step that downloads the design data. If that takes too long, the boot goes on with what it has.</summary>
public sealed class GameConfigLoader : BaseLoader
{
    private const float TimeLimit = 15;
    private const string loaderTextID = "preload-text1";

    private WebRequest? RequestClient;

    public override float Weight => 0.125f;

    public override string Message => LocalizationController.GetText(loaderTextID) ?? "Counting Your Coins";

    protected override void StartLoader()
    {
        if (DeviceStateManager.IsConnectedToInternet)
        {
            RequestClient = GameConfigData.RequestRemoteConfig();
            StartRoutine(Monitor(RequestClient));
            return;
        }

        Dictionary<string, object> details = ReachabilityParams();
        details["config_request_body"] =
            RequestClient?.Text is { Length: > 0 } body ? body[..Math.Min(body.Length, 256)] : "(none)";
        ShowError("config, no internet", details);
    }

    private IEnumerator<Wait> Monitor(WebRequest request)
    {
        float elapsed = 0;
        while (true)
        {
            yield return Wait.EndOfFrame;
            elapsed += FrameTime.Delta;
            if (request.IsDone || elapsed >= TimeLimit)
                break;
            // Progress is time, not bytes: 3 of 15 seconds give 0.2. The break above keeps it
            // below 1.
            TriggerProgress(elapsed / TimeLimit);
        }

        if (request.IsDone)
            GameConfigData.ParseFromWwwRequest(request);
        else
            request.Cancel();
        // Reached after a refused or cancelled download too, since CurrentData still has a
        // document to offer.
        TriggerComplete();
    }
}
