namespace Greenstack.Game;

/// <summary>The player's link to a Play Games account, which the backend uses to find their saved game.</summary>
public sealed class GooglePlayGamesManager : BaseGameManager<GooglePlayGamesManager>
{
    private const string IdKey = "playgames_id";
    private const float StartDelay = 1;

    public static bool IsLoggedIn => Platform is { IsAuthenticated: true };

    /// <summary>The user who signed in during this run, or else the one that the record remembers.</summary>
    public static string? UserId
    {
        get
        {
            if (Platform is { IsAuthenticated: true } platform)
                return platform.UserId;
            return GameStateOrNull is { } state ? state.GetPlayerMetaData(IdKey) : "";
        }
    }

    public static string UserName => Platform is { IsAuthenticated: true } platform ? platform.UserName : "";

    private static IPlayGames? Platform => World.Find<IPlayGames>();

    public static void Login(Action? successCallback = null, Action? failCallback = null) => Platform?.Authenticate(succeeded =>
    {
        if (!succeeded || GameStateOrNull is not { } state)
        {
            failCallback?.Invoke();
            return;
        }

        state.AddPlayerMetaData(IdKey, UserId ?? "");
        GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: true);
        successCallback?.Invoke();
    });

    public static void ShowAchievementsUI()
    {
        if (IsLoggedIn)
            Platform?.ShowAchievements();
        else
            Login(() => Platform?.ShowAchievements());
    }

    public static void Unlink()
    {
        if (IsLoggedIn)
            Platform?.SignOut();
        GameState.RemovePlayerMetaData(IdKey);
        GameState.Options.UseGooglePlayGames = false;
    }

    protected override void OnStart() => StartRoutine(StartPlatform());

    private static IEnumerator<Wait> StartPlatform()
    {
        yield return Wait.Seconds(StartDelay);

        // A sign-in may show a screen, and the boot scene can't show any.
        yield return Wait.Until(static () => GameStateOrNull is not null && GameScene is not null);
        Platform?.Activate();
        if (GameState.Options.UseGooglePlayGames && !IsLoggedIn)
            Login();
    }
}
