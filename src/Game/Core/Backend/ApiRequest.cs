using System.Globalization;

namespace Greenstack.Game;

public delegate void ApiCallback(ApiResponse response);

/// <summary>
/// One call to the backend: text fields, signed and posted. Every outcome reaches <see cref="callback"/>;
/// the request itself never retries and never shows anything.
/// </summary>
/// <param name="method">The endpoint's path, such as "players/session/time".</param>
public sealed class ApiRequest(string method) : BaseNonComponent
{
    private const float PollInterval = 0.1f;

    private readonly string method = method.StartsWith('/') ? method[1..] : method;
    private readonly OrderedDictionary<string, string> fields = [];
    private double requestStartTime;
    private WebRequest? wwwRequest;

    public static string apiBaseUrl => AppSettings.Current.BackendUrl.TrimEnd('/');

    /// <summary>Set it to null before <see cref="Cancel"/> to hear nothing more.</summary>
    public ApiCallback? callback { private get; set; }

    /// <summary>In real seconds.</summary>
    public int requestTimeout { get; set; } = 30;

    public string requestUrl => $"{apiBaseUrl}/{method}";

    /// <summary>200 for a reply in time and without an error, otherwise 500. It is not the HTTP status.</summary>
    public int responseCode { get; private set; }

    public byte[]? responseBody { get; private set; }

    public bool isDone => wwwRequest is null || didFinish || didTimeOut;

    public bool didFinish => wwwRequest is { IsDone: true };

    public bool didTimeOut => !didFinish && requestDuration > requestTimeout;

    public bool wasError => wwwRequest is null or { IsDone: true, Error: not null };

    public string error => wwwRequest is null ? "aborted" : $"{wwwRequest.Error}, body: {wwwRequest.Text}";

    public double requestDuration => FrameTime.RealNow - requestStartTime;

    /// <summary>Sets a field; one that is set again keeps its place.</summary>
    public void AddField(string name, string? data) => fields[name] = data ?? "";

    public void RemoveField(string name) => fields.Remove(name);

    public bool HasField(string name) => fields.ContainsKey(name);

    /// <summary>Sends the request. It outlives the screen or scene that sent it.</summary>
    public void Send() => CoroutineManager.Spawn(SendAndWait());

    public IEnumerator<Wait> SendAndWait()
    {
        AddCommonFields();
        requestStartTime = FrameTime.RealNow;

        // The web layer gets no time-out, since its own would look like a transport error.
        if (DeviceStateManager.IsConnectedToInternet)
            wwwRequest = Web.Current.Post(requestUrl, ToPostData(), "application/json");
        else
            yield return Wait.NextFrame; // Not even a failure is reported from inside Send.
        while (!isDone)
            yield return Wait.Seconds(PollInterval);

        ExecuteCallback(TakeResponse());
    }

    /// <summary>Stops waiting; a callback that is still set hears <see cref="ApiError.WwwError"/>.</summary>
    public void Cancel() => wwwRequest = null;

    public void ExecuteCallback(ApiResponse response) => callback?.Invoke(response);

    private void AddCommonFields()
    {
        IBackendIdentity? identity = World.Find<IBackendIdentity>();
        fields.TryAdd("playerId", GameStateOrNull?.PlayerID ?? Preferences.Current.GetString("PlayerId"));
        AddField("clientTs", TimeManager.Time.ToString(CultureInfo.InvariantCulture));
        AddField("platform", BuildInfoManager.Platform);
        fields.TryAdd("playGamesId", identity?.PlayGamesId ?? "");
        if (!string.IsNullOrEmpty(identity?.FirebaseToken))
            AddField("fireAuth", identity.FirebaseToken);
        if (!string.IsNullOrEmpty(identity?.FacebookToken))
            AddField("fbAuth", identity.FacebookToken);
        AddField("appVersion", BuildInfoManager.VersionString);
    }

    private byte[] ToPostData()
    {
        string data = GameJson.Write(fields);
        var envelope = new OrderedDictionary<string, string>
        {
            ["signature"] = CryptoHelper.Sha256(AppSettings.Current.SigningSalt + data),
            ["data"] = data,
        };
        return CryptoHelper.GetBytes(GameJson.Write(envelope));
    }

    private ApiResponse TakeResponse()
    {
        if (wwwRequest is { IsDone: true, Error: null })
        {
            responseCode = 200;
            responseBody = wwwRequest.Body;
            return responseBody.Length > 0
                ? ApiResponse.Parse(CryptoHelper.GetString(responseBody), requestDuration)
                : ApiResponse.Failed(ApiError.Timeout, requestDuration);
        }

        responseCode = 500;
        ApiError kind = wasError ? ApiError.WwwError : ApiError.Timeout;
        wwwRequest?.Cancel();
        return ApiResponse.Failed(kind, requestDuration);
    }
}
