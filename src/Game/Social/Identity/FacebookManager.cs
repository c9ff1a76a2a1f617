/*
 * Logs the player in to Facebook and keeps the id, token and name in the player's metadata. Login
 * leads to OnFacebookLoginResult, which stores id and token and pays the first reward, and then to
 * OnProfile, which stores the name, saves and raises OnLogin. Apart from logins, the stored token
 * is refreshed at bootup and whenever the SDK is activated, on waking and on resuming.
 */
namespace Greenstack.Game;

/// <summary>The player's link to a Facebook account. The first connection pays gems.</summary>
public sealed class FacebookManager : BaseGameManager<FacebookManager>
{
    private const string IdKey = "fb_id";
    private const string TokenKey = "fb_token";
    private const string NameKey = "fb_name";
    private const int PictureWidth = 256;

    public static bool IsConnected => Sdk is { IsLoggedIn: true };

    public static string? FbName => GameStateOrNull?.GetPlayerMetaData(NameKey);

    /// <summary>
    /// Null can only come from a loaded record. Without a game state the result isn't null, so
    /// OnBootupStarted doesn't log out merely because no record is there.
    /// </summary>
    public static string? UserId => GameStateOrNull is { } state ? state.GetPlayerMetaData(IdKey) : "";

    public static string? AuthToken => GameStateOrNull is { } state ? state.GetPlayerMetaData(TokenKey) : "";

    /// <summary>Null unless the player is connected.</summary>
    public static string? PictureUrl => IsConnected && UserId is { } id ? Sdk?.PictureUrl(id, PictureWidth) : null;

    /// <summary>The gems that connecting would pay now.</summary>
    public static int ConnectReward => GameState.HasCompletedFacebookConnect ? 0 : DefaultSettings.FbConnectGemReward;

    public GameEvent OnLogin { get; } = new();

    public GameEvent OnLogOut { get; } = new();

    public GameEvent OnLoginFailed { get; } = new();

    private static IFacebook? Sdk => World.Find<IFacebook>();

    public void Login()
    {
        if (!IsConnected)
            Sdk?.LogIn(["public_profile"], OnFacebookLoginResult);
    }

    /// <summary>
    /// The record of the first connection stays, so logging in again pays no second reward.
    /// </summary>
    public void Logout()
    {
        GameState.RemovePlayerMetaData(IdKey);
        GameState.RemovePlayerMetaData(TokenKey);
        GameState.RemovePlayerMetaData(NameKey);
        Sdk?.LogOut();
        AnalyticsManager.SetUserProperty("is_fb_connected", "false");
        OnLogOut.Raise();
    }

    public void SaveAccessToken()
    {
        if (Sdk is { IsInitialized: true, IsLoggedIn: true, CurrentToken: { } token })
            GameStateOrNull?.AddPlayerMetaData(TokenKey, token.Text);
    }

    /// <summary>The device may be logged in although the record doesn't know it, as after a restore.</summary>
    public override void OnBootupStarted()
    {
        // The logout comes before the token is saved, so that the token of an account whose id
        // isn't in the record isn't stored.
        if (IsConnected && UserId is null)
            Sdk?.LogOut();
        SaveAccessToken();
    }

    public override void OnGameResumed() => StartSdk();

    protected override void OnWake()
    {
        base.OnWake();
        StartSdk();
    }

    /// <summary>
    /// Runs on waking and on each resume. An SDK that isn't initialized calls Activate when it is
    /// done; otherwise Activate runs directly, and without an SDK it has no effect.
    /// </summary>
    private void StartSdk()
    {
        if (Sdk is { IsInitialized: false } sdk)
            sdk.Initialize(Activate);
        else
            Activate();
    }

    private void Activate()
    {
        Sdk?.ActivateApp();
        SaveAccessToken();
    }

    private void OnFacebookLoginResult(FacebookToken? token)
    {
        // The answer may come after the manager or the game state has gone. In that case, or
        // without a token, the login ends with no event raised.
        if (token is null || !IsAlive || GameStateOrNull is not { } state)
            return;
        if (!IsConnected)
        {
            OnLoginFailed.Raise();
            return;
        }

        state.AddPlayerMetaData(IdKey, token.UserId);
        state.AddPlayerMetaData(TokenKey, token.Text);
        if (!state.HasCompletedFacebookConnect)
        {
            state.AddGems(ConnectReward, arePaid: false, "First Time FB Connect");
            DooberController?.DropGems(ConnectReward, default);
        }

        // Set only after both uses of ConnectReward, which drops to 0 once this is true; set
        // earlier, it would make the payment 0.
        state.HasCompletedFacebookConnect = true;
        Sdk?.QueryGraph($"/{token.UserId}?fields=name", OnProfile);
    }

    private void OnProfile(IReadOnlyDictionary<string, string>? profile)
    {
        if (!IsAlive || GameStateOrNull is not { } state)
            return;
        // The id, the token and any reward are already in the state here, so this failure means
        // only that the name didn't arrive.
        if (profile?.GetValueOrDefault("name") is not { } name)
        {
            OnLoginFailed.Raise();
            return;
        }

        state.AddPlayerMetaData(NameKey, name);
        AnalyticsManager.Send("facebook_connect", new() { ["fb_id"] = UserId ?? "" });
        AnalyticsManager.SetUserProperty("is_fb_connected", "true");
        // Saved before OnLogin is raised, so that listeners run after the save of the new link has
        // been requested.
        GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: true);
        OnLogin.Raise();
    }
}
