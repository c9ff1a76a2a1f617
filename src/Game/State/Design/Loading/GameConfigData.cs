namespace Greenstack.Game;

/// <summary>
/// The design document. This class also keeps the one in use: the last good download, or else the packaged copy. A download
/// that can't be read, or in which the <see cref="DesignCheck"/> finds harm, is never used.
/// </summary>
public sealed class GameConfigData
{
    public const string PackagedPath = "Config/LocalGameConfig";

    private const string CacheKey = "ConfigData";
    private const string ModifiedKey = "ConfigDataModified";

    public GameSettings Settings = new();

    /// <summary>
    /// For a download, the build that read it and the download's fingerprint. Another build may have known fewer tables.
    /// </summary>
    public string? Source;

    public static GameConfigData CurrentData => Held.mCurrentData ??= ReadCache() ?? ReadPackaged();

    public static string CurrentDataJson =>
        Preferences.Current.Has(CacheKey) ? Preferences.Current.GetString(CacheKey) : PackagedText;

    /// <summary>The random query only keeps caches from answering the request.</summary>
    public static string RemoteConfigUrl => AppSettings.Current.ContentUrl(
        $"Config/{BuildInfoManager.ConfigLoadVersion}.{BuildInfoManager.Platform.ToLowerInvariant()}/Config.json"
        + FormattableString.Invariant($"?salt={Dice.Value}"));

    public static string ModifiedTimeLastParsedConfig
    {
        get => Preferences.Current.GetString(ModifiedKey);
        set => Preferences.Current.SetString(ModifiedKey, value);
    }

    public static string PackagedText => ResourceDataManager.LoadText(PackagedPath)
        ?? throw new FileNotFoundException($"The game was built without its design data, {PackagedPath}.");

    /// <summary>No download is in use. The packaged tables have no rows that come and go by date.</summary>
    public bool IsPackaged { get; private set; }

    private static Holder Held => World.Shared<Holder>();

    public static WebRequest RequestRemoteConfig() => Web.Current.Get(RemoteConfigUrl);

    /// <summary>Uses a finished download from now on, and caches it; null if it is of no use.</summary>
    public static GameConfigData? ParseFromWwwRequest(WebRequest request)
    {
        if (!request.IsDone)
            return Refuse("GameConfigData -- Unable to parse config from WWW, not yet completed");

        string text = request.Text;
        if (text.Length == 0 || request.Error is not null)
            return Refuse($"GameConfigData -- unable to parse config from WWW, request error: {request.Error}");

        // Nearly every check gets the same text again, and reading it would cost a frame.
        string source = $"{typeof(GameConfigData).Module.ModuleVersionId} {CryptoHelper.Sha256(text)}";
        bool isKnown = source == CurrentData.Source && Preferences.Current.Has(CacheKey);
        if ((isKnown ? CurrentData : ReadChecked(text)) is not { } document)
            return Refuse(" Parsing FAILED");

        if (request.Header("Last-Modified") is { Length: > 0 } modified)
            ModifiedTimeLastParsedConfig = modified;
        if (isKnown)
            return document;

        document.Source = source;
        document.SaveToCache();
        return BringIntoForce(document);
    }

    /// <summary>Reads the cached or the packaged document again.</summary>
    public static GameConfigData Reload() => BringIntoForce(ReadCache() ?? ReadPackaged());

    /// <summary>Uses tables that were built in code, without checking or caching them.</summary>
    public static void Use(GameSettings settings) => BringIntoForce(new GameConfigData { Settings = settings });

    public static void RemoveFromCache()
    {
        ModifiedTimeLastParsedConfig = "";
        Preferences.Current.Delete(CacheKey);
        World.Provide(new Holder());
    }

    public void SaveToCache() => Preferences.Current.SetString(CacheKey, GameJson.Write(this));

    private static GameConfigData BringIntoForce(GameConfigData document)
    {
        GameConfigData? old = Held.mCurrentData;
        World.Provide(new Holder { mCurrentData = document });
        if ((document.Settings.SettingID, document.Source) != (old?.Settings.SettingID, old?.Source))
            GameEvents.Trigger_GameConfigReloaded();
        return document;
    }

    private static GameConfigData? ReadCache() =>
        Preferences.Current.Has(CacheKey) ? ReadChecked(Preferences.Current.GetString(CacheKey)) : null;

    // It was checked when it was packed.
    private static GameConfigData ReadPackaged()
    {
        GameConfigData document = GameJson.Read<GameConfigData>(PackagedText)
            ?? throw new InvalidDataException($"{PackagedPath} holds no design data.");
        document.IsPackaged = true;
        return document;
    }

    private static GameConfigData? ReadChecked(string text)
    {
        if (!GameJson.TryRead(text, out GameConfigData? document))
            return null;
        List<DesignProblem> problems = DesignCheck.Run(document.Settings);
        if (problems.Find(problem => !problem.IsHarmless) is { } harmful)
            return Refuse($"GameConfigData -- {harmful}");
        if (problems is [var first, ..])
            Log.Warning($"GameConfigData -- {problems.Count} rows lead nowhere, the first of them in {first}");
        return document;
    }

    private static GameConfigData? Refuse(string warning)
    {
        Log.Warning(warning);
        return null;
    }

    private sealed class Holder
    {
        public GameConfigData? mCurrentData;
    }
}
