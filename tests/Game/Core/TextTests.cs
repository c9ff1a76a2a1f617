/*
 * Checks where the game's texts come from and how they are filled in: packaged tables, the table
 * on the server, the copy in the preferences and the language in use. The tests that boot a
 * TestGame change what the server answers or what is stored, and mostly read the result through
 * Day, the text of one key. The others call the formatter, the token resolver and the packaged
 * tables directly.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Greenstack.Desktop;

namespace Greenstack.Tests;

public class TextTests
{
    private const string EnglishOnServer = "Texts/51/Texts_English.json";

    public static TheoryData<SupportedLanguage> Languages =>
        [.. Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default])];

    /// <summary>
    /// GetText gives null for a key that the table in force lacks, so Day tells whether a table was
    /// taken into use. Format and UILocSheet would hide that, because they fall back to the
    /// packaged text.
    /// </summary>
    private static string? Day => LocalizationController.GetText("label-day");

    [Fact]
    public void AKeyThatThePublishedTableLacksShowsThePackagedText()
    {
        using var game = new TestGame();
        game.Services.ContentServer.Publish(EnglishOnServer, """{ "label-max": "Most" }""");
        game.FinishBoot();

        Assert.Null(Day);
        Assert.Equal(("Most", "day"), (LocalizationController.Format("label-max"), new UILocSheet("label-day").Text));
    }

    /// <summary>
    /// A stored preference wins over the device's language, and Japanese as the device's language
    /// ends in English. The preference is matched with its case: "french" gives English, not French
    /// and not the device's German.
    /// </summary>
    [Theory]
    [InlineData("German", null, SupportedLanguage.German, "Tag")]
    [InlineData("Japanese", null, SupportedLanguage.English, "day")]
    [InlineData("German", "French", SupportedLanguage.French, "jour")]
    [InlineData("German", "french", SupportedLanguage.English, "day")]
    public void ANewPlayerGetsTheDevicesLanguage(string device, string? preferred, SupportedLanguage language, string day)
    {
        using var game = new TestGame(new AppSettings { SystemLanguage = device, SkipTutorial = true });
        if (preferred is not null)
            game.Preferences.SetString("Language", preferred);
        game.FinishBoot();

        Assert.Equal((language, day), (game.State.CurrentLanguage, Day));
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryLanguageCanBeChosenAndIsSpokenByTheBackendAndKnownToTheSystem(SupportedLanguage language)
    {
        using var game = TestGame.Boot();
        PopupLanguage choice = PopupController.Required.Create<PopupLanguage>();
        game.Run(0.5);
        game.World.Tap($"{language}");
        game.RunUntil(() => !choice.IsVisible);

        PopupController.Required.Create<PopupChooseName>();
        game.Run(0.5);
        // The name is one character long and the minimum is 2, so it is refused. The refusal shown
        // must equal the text formatted here in the chosen language.
        game.Enter("?");
        string refusal = LocalizationController.Format("backend-name-length", 2, 16);
        game.RunUntil(() => OverlayMessageManager.Required.ShownText == refusal, atMostSeconds: 2);

        Assert.Contains(language, SystemLanguage.ByCode.Values);
        // This holds in both directions: English must be listed under its enum name, and every
        // other language under a different one.
        Assert.Equal(language == SupportedLanguage.English, PopupLanguage.OwnNameOf(language) == $"{language}");
    }

    /// <summary>
    /// The first row counts as a table in spite of its comment and trailing comma. The row with an
    /// empty object must give "day": had that table been taken, Day would be null.
    /// </summary>
    [Theory]
    [InlineData("""{ "label-day": "sol", /* published later */ }""", "sol")]
    [InlineData("<html>Sign in</html>", "day")]
    [InlineData("""{ "label-day": { "nested": 1 } }""", "day")]
    [InlineData("{}", "day")]
    public void ADownloadComesIntoForceOnlyIfItIsATable(string published, string day)
    {
        using var game = TestGame.Boot();
        game.Answer("Texts_English", published);
        game.Restart().FinishBoot();
        Assert.Equal(day, Day);

        // Without a network the text can't be downloaded again, so an accepted table must have
        // been stored and a rejected one must not.
        game.Settings.Offline = true;
        game.Restart().Step();
        Assert.Equal(day, Day);
    }

    [Fact]
    public void ADamagedStoredTableIsReplacedAndAnUnchangedOneIsNot()
    {
        using var game = new TestGame();
        game.Services.ContentServer.Publish(EnglishOnServer, """{ "label-day": "sol" }""");
        game.FinishBoot();
        game.Preferences.SetString("TextData", "{ torn");
        game.Restart().FinishBoot();
        Assert.Equal("sol", Day);

        int changes = 0;
        game.Restart();
        // The handler is added between Restart and FinishBoot, so it counts the changes of this
        // start alone, in which the server still offers the table that is already stored.
        GameEvents.OnLanguageChanged.Add(() => changes++);
        game.FinishBoot();
        Assert.Equal(0, changes);
    }

    [Fact]
    public void TheLastChoiceWinsOverALateReplyAndWithoutANetwork()
    {
        using var game = TestGame.Boot();
        // The French reply is held back until Italian has been chosen, so it arrives for a choice
        // that is no longer current.
        var french = new TaskCompletionSource<HttpResponseMessage>();
        game.Intercept = _ => french.Task;
        LocalizationController.Instance.SetLanguage("French");
        game.Settings.Offline = true;
        LocalizationController.Instance.SetLanguage("Italian");
        Assert.Equal("giorno", Day);

        TestGame.Deliver(french, """{ "label-day": "jour" }""");
        game.Run(0.1);
        Assert.Equal("giorno", Day);
    }

    [Theory]
    [InlineData("{0} of {1}", "1.5 of x")]
    [InlineData("{0} of {2}", "{0} of {2}")]
    [InlineData("a stray {", "a stray {")]
    public void APatternThatDoesntFitShowsAsItIs(string pattern, string text) =>
        Assert.Equal(text, SafeFormat.Apply(pattern, 1.5, "x"));

    /// <summary>
    /// These are verbatim strings, so \n in the input is a backslash and an n. It becomes a line
    /// break in the row with resolved tokens but stays as it is in the row without any. An unknown
    /// key shows as !a.c, and a token that is never closed is left alone.
    /// </summary>
    [Theory]
    [InlineData(@"[#a.b] and [#a.b]\n[#a.c]", "found and found\n!a.c")]
    [InlineData(@"no token\n", @"no token\n")]
    [InlineData("] open [#a.b", "] open [#a.b")]
    public void TokensAreResolved(string text, string resolved)
    {
        using var world = new World();
        var manager = new LocalizationManager { Language = { ["a"] = new JsonObject { ["b"] = "found" } } };

        Assert.Equal(resolved, manager.Resolve(text));
    }

    /// <summary>
    /// Outline reduces each text to its key and its distinct placeholder numbers in sorted order,
    /// so "{1} of {0}" and "{0} of {1}" both give "{0{1" and translations may reorder them.
    /// Comparing in both directions finds missing as well as surplus entries.
    /// </summary>
    [Fact]
    public void EveryLanguageHasEveryTextWithTheSamePlaceholders()
    {
        string[] english = Outline(SupportedLanguage.English);
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>())
            Assert.Empty(
                Outline(language).Except(english).Concat(english.Except(Outline(language))).Select(key => $"{language}: {key}"));

        static string[] Outline(SupportedLanguage language) =>
        [
            .. GameJson.Read<Dictionary<string, string>>(LocalizationData.DefaultTextData(language)!)!.Select(text =>
                $"{text.Key} {string.Concat(Regex.Matches(text.Value, @"\{\d+").Select(hit => hit.Value).Distinct().Order())}"),
        ];
    }
}
