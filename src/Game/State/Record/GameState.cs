using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Security.Cryptography;

namespace Greenstack.Game;

/// <summary>
/// Everything that is remembered about one player. The public fields are the saved form, so one that is renamed keeps its old
/// name in a <see cref="JsonKeyAttribute"/>. This file is about who and where the player is, and the other parts cover the rest.
/// </summary>
public sealed partial class GameState : BaseNonComponent
{
    public const string FirstLocationId = "1";
    public const string PlayerIdPrefsKey = "PlayerId";

    private const int VersionBeforeItWasRecorded = 168;
    private const int LongestPlayerId = 64;

    public string? SaveID;
    public string CurrentLocationId = "";
    public string? PreviousLocationId;
    public OptionsState Options = new();
    public SupportedLanguage CurrentLanguage;
    public List<TestGroupData> TestGroupDatas = [];

    public string? InstallVersion;
    public long InstallTimestamp;

    /// <summary>The game time up to which everything has been paid. The next start pays from there.</summary>
    public long SavedTimestamp;

    public long HighestClientTs;

    /// <summary>The game clock, in epoch seconds.</summary>
    [JsonAlias("tts")] public double TrackedTs;

    public double TimeSpentInGame;
    public double CheatTimeSkipped;
    public int SessionCount;
    public long SessionStartTime;

    /// <summary>Seconds left by timer key; a finished timer keeps counting below zero.</summary>
    public Dictionary<string, double> CountdownTimers = [];

    /// <summary>Whether the record was created for a new player in this run.</summary>
    [NotSaved]
    public bool IsNewInstall;

    /// <summary>
    /// The id of this device's player, made when first needed. It is kept in the preferences, not in the record.
    /// </summary>
    public string PlayerID
    {
        get
        {
            if (Preferences.Current.GetString(PlayerIdPrefsKey) is { Length: > 0 } stored)
                return stored;
            string made = MakePlayerId();
            PlayerID = made;
            return made;
        }

        set => Preferences.Current.SetString(PlayerIdPrefsKey, value);
    }

    /// <summary>
    /// The id in the text that this record was read from. Merely reading a text doesn't make it the player's id.
    /// </summary>
    public string? PlayerIDWhenSaved { get; private set; }

    /// <summary>The install version in hundredths: "1.7" and "1.7.3" are both 170.</summary>
    public int InstallVersionInt
    {
        get
        {
            string majorAndMinor = string.Join('.', (InstallVersion ?? "").Split('.').Take(2));
            return decimal.TryParse(majorAndMinor, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal v)
                ? (int)(v * 100)
                : VersionBeforeItWasRecorded;
        }
    }

    [JsonKey("PlayerID")]
    private string? SavedPlayerID
    {
        get => PlayerID;
        set => PlayerIDWhenSaved = IsPlayerId(value) ? value : null;
    }

    /// <summary>The id is shown on the screen and sent with every call, so not every text will do.</summary>
    public static bool IsPlayerId([NotNullWhen(true)] string? text) =>
        text is { Length: > 0 and <= LongestPlayerId }
        && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');

    /// <summary>Fills a fresh record, which must already be the live one, for a new player.</summary>
    public void LoadDefaults()
    {
        CurrentLocationId = FirstLocationId;
        mFreeGems = DefaultSettings.StartingGems;
        SessionCount = 1;

        foreach (StrainSetting strain in GameSettingsManager.Settings.Strains)
            FindOrCreateStrainState(strain.Key).Level = strain.StartLevel;
        foreach (ManagerSetting manager in GameSettingsManager.Settings.Managers)
            FindOrCreateManagerState(manager.Key).Level = manager.StartLevel;

        CurrentCountryState.IsUnlocked = true;
        FindOrCreateLocationState(FirstLocationId);
        TimerManager.SetTimeLeft(TimerIds.FREE_GROW_BOX, CrateSettingsQuery.CurrentFreeCrateSchedule.CooldownTime);
    }

    /// <summary>Three groups of five hex digits.</summary>
    private static string MakePlayerId()
    {
        string digits = CryptoHelper.Sha1(FormattableString.Invariant($"{Draw()},{Draw()},{Draw()}"));
        return $"{digits[..5]}-{digits[5..10]}-{digits[10..15]}";

        // It doesn't use the game's random numbers. They can be seeded, and no two players may get the same id.
        static double Draw() => RandomNumberGenerator.GetInt32(int.MaxValue) / (double)int.MaxValue;
    }
}
