namespace Greenstack.Game;

/// <summary>
/// Signs the player in to Firebase with a token from the backend, and keeps the ID token that every backend call carries.
/// Firebase works on other threads, so this only checks its tasks, once per frame.
/// </summary>
public sealed class FirebaseManager : BaseGameManager<FirebaseManager>
{
    /// <summary>The most parameters that Firebase Analytics accepts for one event.</summary>
    public const int MaxEventProperties = 25;

    /// <summary>The name used in the player's metadata and in the preferences.</summary>
    public const string TokenKey = "fire_auth";

    private const long SecondsBetweenAttempts = 60;

    private Task<bool>? dependencyCheck;
    private ApiRequest? tokenApiCall;
    private long lastLoginAttempt;
    private bool hasInitialized;
    private volatile bool triggerAuthSuccess;

    public static bool Ready => InstanceOrNull?.dependencyCheck is { IsCompletedSuccessfully: true, Result: true };

    /// <summary>Empty while nobody is signed in.</summary>
    public static string UserId => Ready ? FirebaseAuthInstance.CurrentUserId ?? "" : "";

    public static string? AuthToken
    {
        get
        {
            if (GameStateOrNull?.GetPlayerMetaData(TokenKey) is { Length: > 0 } token)
                return token;
            return Preferences.Current.Has(TokenKey) ? Preferences.Current.GetString(TokenKey) : null;
        }

        private set
        {
            GameStateOrNull?.AddPlayerMetaData(TokenKey, value ?? "");
            Preferences.Current.SetString(TokenKey, value ?? "");
            Preferences.Current.Flush();
        }
    }

    /// <summary>Raised once, when Firebase can be used and the player's record has been loaded.</summary>
    public GameEvent OnFirebaseReady { get; } = new();

    /// <summary>Passes the id of the user who has signed in.</summary>
    public GameEvent<string> OnFirebaseAuthenticated { get; } = new();

    public bool isAuthenticateThrottled =>
        lastLoginAttempt > 0 && TimeManager.TimeSince(lastLoginAttempt) < SecondsBetweenAttempts;

    private static IFirebaseAuth FirebaseAuthInstance => World.Get<IFirebaseAuth>();

    /// <summary>Starts a sign-in, unless one is running or was tried within the last minute.</summary>
    public void Authenticate()
    {
        if (!Ready || tokenApiCall is not null || isAuthenticateThrottled)
            return;
        FirebaseAuthInstance.StateChanged -= Auth_StateChanged;
        FirebaseAuthInstance.StateChanged += Auth_StateChanged;
        lastLoginAttempt = TimeManager.Time;
        if (UserId.Length > 0)
            return;
        tokenApiCall = new ApiRequest("/players/firebase/login") { callback = OnCustomToken };
        tokenApiCall.Send();
    }

    /// <summary>
    /// Tries again whenever the time is synced. Otherwise, if the sign-in at the start failed, no pushed
    /// links would arrive until the next start.
    /// </summary>
    public override void OnBootupCompleted() => GameStateManager.OnTimeSync += _ =>
    {
        if (hasInitialized && UserId.Length == 0)
            Authenticate();
    };

    protected override void OnStart() => dependencyCheck = World.Find<IFirebaseAuth>()?.CheckDependencies();

    protected override void OnUpdate()
    {
        if (GameStateOrNull is null)
            return;
        if (!hasInitialized && Ready)
            OnFirebaseInitializedAndReady();
        if (!triggerAuthSuccess)
            return;
        triggerAuthSuccess = false;
        if (UserId.Length == 0)
            return;
        StartRoutine(saveFirebaseAuthToken());
        OnFirebaseAuthenticated.Raise(UserId);
    }

    protected override void OnDestroy() => World.Find<IFirebaseAuth>()?.StateChanged -= Auth_StateChanged;

    private static IEnumerator<Wait> saveFirebaseAuthToken()
    {
        Task<string> request = FirebaseAuthInstance.GetIdToken();
        yield return Wait.Until(() => request.IsCompleted);
        if (request is { IsCompletedSuccessfully: true, Result.Length: > 0 })
            AuthToken = request.Result;
    }

    /// <summary>Every run starts signed out, since the user of an earlier run may be a different player.</summary>
    private void OnFirebaseInitializedAndReady()
    {
        hasInitialized = true;
        OnFirebaseReady.Raise();
        if (FirebaseAuthInstance.CurrentUserId is not null)
            FirebaseAuthInstance.SignOut();
        Authenticate();
    }

    private void OnCustomToken(ApiResponse response)
    {
        tokenApiCall = null;
        if (response.GetText("token") is { } token)
            StartRoutine(SignIn(token));
    }

    private IEnumerator<Wait> SignIn(string customToken)
    {
        Task signIn = FirebaseAuthInstance.SignIn(customToken);
        yield return Wait.Until(() => signIn.IsCompleted);
        if (signIn.IsCompletedSuccessfully)
            triggerAuthSuccess = true;
    }

    /// <summary>Called on any thread. The next update checks who is signed in.</summary>
    private void Auth_StateChanged() => triggerAuthSuccess = true;
}
