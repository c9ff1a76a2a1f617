namespace Greenstack.Game;

/// <summary>The table of texts in use: the last one accepted, which is kept in the preferences, or else a packaged one.</summary>
public static class LocalizationData
{
    private const string TextKey = "TextData";
    private const string LanguageKey = "TextDataLanguage";

    /// <summary>Text by key.</summary>
    public static IReadOnlyDictionary<string, string> LocaleDict => Current.Texts;

    /// <summary>The table that ships with the game, in the current language. A stored or published one may be older.</summary>
    public static IReadOnlyDictionary<string, string> PackagedDict =>
        Current.Packaged ??= Parse(DefaultTextData(TableLanguage) ?? "") ?? [];

    /// <summary>
    /// The language of the current table, which lags behind the player's choice until the new table has loaded.
    /// </summary>
    public static SupportedLanguage TableLanguage => Current.Language;

    /// <summary>The JSON that is kept; empty before the first use of a text.</summary>
    public static string LocalTextData => Preferences.Current.GetString(TextKey);

    private static Table Current => World.Find<Table>() ?? ParseLocalTextDataToDict();

    /// <summary>The JSON that ships with the game.</summary>
    public static string? DefaultTextData(SupportedLanguage language) =>
        PackagedFiles.ReadText($"texts/{(language == SupportedLanguage.Default ? SupportedLanguage.English : language)}.json");

    /// <summary>Uses and keeps a table from now on. If it isn't a JSON object of texts, nothing changes.</summary>
    public static bool TryTake(string? json, SupportedLanguage language)
    {
        if (json is null || Parse(json) is not { } texts)
        {
            Log.Warning($"The {language} texts are unreadable.");
            return false;
        }

        Preferences.Current.SetString(TextKey, json);
        Preferences.Current.SetInt(LanguageKey, (int)language);
        World.Provide(new Table(texts, language));
        NumberLabel.ReformatAll();
        return true;
    }

    private static Table ParseLocalTextDataToDict()
    {
        if (Parse(LocalTextData) is { } kept)
            return World.Provide(new Table(kept, (SupportedLanguage)Preferences.Current.GetInt(LanguageKey)));

        // The date belongs to the table that is gone. If it stayed, the server's table would never be fetched again.
        LocalizationLoadManager.RemoteTextLastModified = "";
        SupportedLanguage language = LocalizationController.CurrentLanguage;
        return TryTake(DefaultTextData(language), language) ? World.Get<Table>() : World.Provide(new Table([], language));
    }

    private static Dictionary<string, string>? Parse(string json) =>
        GameJson.TryRead(json, out Dictionary<string, string>? texts) && texts.Count > 0 ? texts : null;

    private sealed record Table(Dictionary<string, string> Texts, SupportedLanguage Language)
    {
        public Dictionary<string, string>? Packaged { get; set; }
    }
}
