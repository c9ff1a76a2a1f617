/*
 * Compares the text table of each language with the English one and gathers the faults in a list,
 * so that one run shows them all. A key fails if English doesn't have it, if its text is missing
 * or empty, if the placeholders differ or if the text is still English. The shared words and the
 * strain names excuse a text that is rightly the same in both languages.
 */
using System.Text.RegularExpressions;

namespace Greenstack.Tests;

public sealed partial class TranslationTests : WorldTest
{
    private const string WordsOfAllLanguages = "Greenstack Wendrick Pell Diziz Max Bonus VIP min";

    /// <summary>Words that a language really spells as English does. A text made up only of these may stay as it is.</summary>
    private static readonly Dictionary<SupportedLanguage, string> SharedWords = new()
    {
        [SupportedLanguage.Spanish] = "elixir total normal",
        [SupportedLanguage.French] =
            "bronze boost boosts manager managers minute minutes production rare table tables total version",
        [SupportedLanguage.German] = "bronze gold boost boosts event level manager name normal version videos",
        [SupportedLanguage.Italian] = "manager privacy",
        [SupportedLanguage.Portuguese] = "bronze elixir total normal",
    };

    private readonly Dictionary<string, string> english = NamedContent.TextTable(SupportedLanguage.English);

    public static TheoryData<SupportedLanguage> Languages =>
        [.. Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default, SupportedLanguage.English])];

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryEnglishTextIsTranslatedAndKeepsItsPlaceholders(SupportedLanguage language)
    {
        Dictionary<string, string> table = NamedContent.TextTable(language);
        // A language without an entry adds no words to the common ones, and case doesn't matter.
        var shared = $"{WordsOfAllLanguages} {SharedWords.GetValueOrDefault(language)}".Split(' ')
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        List<string> faults = [.. table.Keys.Except(english.Keys).Select(key => $"{key}: not among the English texts")];

        foreach ((string key, string original) in english)
        {
            // The first fault found ends the checks of a key. A text equal to the English one
            // passes if its words are all shared: "VIP {0}" leaves only VIP, and a text without
            // words leaves none, which passes too.
            if (table.GetValueOrDefault(key) is not { Length: > 0 } text)
                faults.Add($"{key}: missing");
            else if (!PlaceholdersOf(text).SetEquals(PlaceholdersOf(original)))
                faults.Add($"{key}: \"{text}\" hasn't the placeholders of \"{original}\"");
            else if (text == original && !IsStrainName(key) && !shared.IsSupersetOf(WordsOf(text)))
                faults.Add($"{key}: \"{text}\" is still English");
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static bool IsStrainName(string key) => SpriteCatalog.Current.Find($"plants/plant-{key}") is not null;

    /// <summary>
    /// A set ignores order and repeats, so a translation may move a placeholder or use it twice.
    /// </summary>
    private static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder().Matches(text).Select(match => match.Value)];

    /// <summary>
    /// The space keeps the letters around a placeholder apart: "go{0}ld" must not be read as
    /// "gold".
    /// </summary>
    private static IEnumerable<string> WordsOf(string text) =>
        Word().Matches(Placeholder().Replace(text, " ")).Select(match => match.Value);

    /// <summary>Tags count too, and so does a stray brace.</summary>
    [GeneratedRegex(@"\{[^{}]*\}|[{}]|<[^<>]+>")]
    private static partial Regex Placeholder();

    /// <summary>Anything shorter is a unit or a sign.</summary>
    [GeneratedRegex(@"\p{L}{3,}")]
    private static partial Regex Word();
}
