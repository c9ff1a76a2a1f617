namespace Greenstack.Game;

/// <summary>Fetches the table of the player's language from the content server: at the start, and after every choice.</summary>
public sealed class LocalizationLoadManager : BaseGameManager<LocalizationLoadManager>
{
    private const string LastModifiedKey = "TextDataModified";
    private const string DefaultTextVersion = "51";
    private const double DownloadTimeout = 15;

    public static string RemoteTextLastModified
    {
        get => Preferences.Current.GetString(LastModifiedKey);
        set => Preferences.Current.SetString(LastModifiedKey, value);
    }

    public string LocaleJsonUrl
    {
        get
        {
            string version = DefaultSettings.TextVersion is { Length: > 0 } named ? named : DefaultTextVersion;
            return AppSettings.Current.ContentUrl($"Texts/{version}/Texts_{LocalizationController.CurrentLanguage}.json");
        }
    }

    /// <param name="force">Takes the server's table even if it has the same date as the current one.</param>
    public void CheckForNewTexts(bool force) => StartRoutine(CheckForNewTextsAsync(force));

    public IEnumerator<Wait> CheckForNewTextsAsync(bool force)
    {
        SupportedLanguage language = LocalizationController.CurrentLanguage;
        WebRequest? request = DeviceStateManager.IsConnectedToInternet ? Web.Current.Get(LocaleJsonUrl, DownloadTimeout) : null;
        if (request is not null)
            yield return request.UntilDone();

        // A late reply mustn't undo a more recent choice.
        if (language != LocalizationController.CurrentLanguage)
            yield break;

        bool holdsOtherLanguage = LocalizationData.TableLanguage != language;
        if (request is { Error: null })
        {
            string lastModified = request.Header("Last-Modified") ?? "";
            bool isWanted = force || holdsOtherLanguage || lastModified != RemoteTextLastModified;
            if (!isWanted || TryTake(request.Text, language, lastModified))
                yield break;
        }

        if (holdsOtherLanguage)
            TryTake(LocalizationData.DefaultTextData(language), language, lastModified: "");
    }

    protected override void OnStart()
    {
        // Without a readable save the player's choice is unknown, and the current table is the best guess. A new player's language
        // has yet to be chosen, which asks for its table.
        if (GameStateOrNull is { CurrentLanguage: not SupportedLanguage.Default })
            CheckForNewTexts(force: false);
    }

    private static bool TryTake(string? json, SupportedLanguage language, string lastModified)
    {
        if (!LocalizationData.TryTake(json, language))
            return false;
        RemoteTextLastModified = lastModified;
        GameEvents.Trigger_LanguageChanged();
        return true;
    }
}
