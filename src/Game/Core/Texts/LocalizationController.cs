namespace Greenstack.Game;

/// <summary>The player's language, and the texts in it.</summary>
public sealed class LocalizationController : BaseGameManager<LocalizationController>
{
    /// <summary>A preference that overrides the device's language for a new player.</summary>
    private const string LanguageOverrideKey = "Language";

    public static SupportedLanguage CurrentLanguage => GameStateOrNull?.CurrentLanguage ?? SupportedLanguage.Default;

    /// <summary>The text as it is stored, or null for an unknown key.</summary>
    public static string? GetText(string? stringId) =>
        stringId is not null && LocalizationData.LocaleDict.TryGetValue(stringId, out string? text) ? text : null;

    /// <summary>Like <see cref="GetText"/>, but looks up a key that the current table lacks in the packaged one.</summary>
    public static string? GetTextOrPackaged(string? stringId) =>
        stringId is null ? null : GetText(stringId) ?? LocalizationData.PackagedDict.GetValueOrDefault(stringId);

    /// <summary>The text to show, with its placeholders filled. It never fails: an unknown key shows as itself.</summary>
    public static string Format(string stringId, params ReadOnlySpan<object?> args)
    {
        string pattern = GetTextOrPackaged(stringId) ?? stringId;
        return args.IsEmpty ? pattern : SafeFormat.Apply(pattern, args);
    }

    public static bool IsLanguageSupported(string language) => Enum.GetNames<SupportedLanguage>().Contains(language);

    /// <summary>Chooses a language by name, or English if it is unknown. The texts change when its table has loaded.</summary>
    public void SetLanguage(string language)
    {
        GameState.CurrentLanguage =
            IsLanguageSupported(language) ? EnumUtil.ParseEnum<SupportedLanguage>(language) : SupportedLanguage.English;
        LocalizationLoadManager.Instance.CheckForNewTexts(force: true);
    }

    public void InitializeDefaultLanguage() =>
        SetLanguage(Preferences.Current.GetString(LanguageOverrideKey, AppSettings.Current.SystemLanguage));

    protected override void OnStart()
    {
        if (GameStateOrNull is { CurrentLanguage: SupportedLanguage.Default })
            InitializeDefaultLanguage();
    }
}
