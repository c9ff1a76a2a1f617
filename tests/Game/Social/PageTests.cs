/*
 * Checks the pages the game shows, from packaged files or the content server, along with the
 * consent, connection and economy reporting that run beside them. The game is only constructed in
 * the field, so a test can publish content before it calls FinishBoot. Server failures are set up
 * with game.Answer and lifted by setting Intercept to null, and a restart stands for the player's
 * next session.
 */
using System.Net;
using System.Text.Json.Nodes;
using Greenstack.Services;

namespace Greenstack.Tests;

using static Greenstack.Tests.SocialDriver;

public sealed class PageTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Makes one case of each packaged JSON page, so a new page is covered without a change here.
    /// </summary>
    public static TheoryData<string> Pages =>
        [.. Directory.GetFiles(Path.Combine(PackagedFiles.Folder, "pages"), "*.json").Select(path => Path.GetFileName(path))];

    /// <summary>
    /// Searches the current world on each call, so it can be used again after a restart.
    /// </summary>
    private static bool HasDot => World.Current.FindWidget("News").FindBelow<Badge>() is not null;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Pages))]
    public void EveryShippedPageFindsItsTextsAndPictures(string name)
    {
        game.FinishBoot();
        PageDocument page = GameJson.Read<PageDocument>(PackagedFiles.ReadText($"pages/{name}")!)!;

        IEnumerable<string> keys =
            page.Stories.SelectMany(story => (string[])[story.Title, story.Text, story.Button]).Append(page.Title);
        // An empty key means that the story has no such text and is skipped. A picture has no such
        // exception: each story must name one that the catalog finds.
        Assert.All(keys.Where(key => key.Length > 0), key => Assert.NotNull(LocalizationController.GetText(key)));
        Assert.All(page.Stories, story => Assert.NotNull(SpriteCatalog.Current.Find(story.Picture)));
    }

    /// <summary>
    /// Adding a code to SimulatedPlayers.ByCode without printing it in the packaged news makes this
    /// fail.
    /// </summary>
    [Fact]
    public void TheNewsPrintsTheCodesThatTheBackendKnows() =>
        Assert.All(SimulatedPlayers.ByCode.Keys, code => Assert.Contains(code, PackagedFiles.ReadText("pages/news.json")));

    [Fact]
    public void NewsHasADotUntilItWasSeenAndAgainWhenThePageChanges()
    {
        game.FinishBoot().Run(0.5);
        Assert.True(HasDot);
        // Opening the page is what marks the news as seen. The button on it must also lead on to
        // the map.
        game.Press("News");
        game.Press("page-news-to-map");
        Assert.Equal(nameof(PopupMap), PopupController.Required.TopPopup?.PopupName);

        // A failed check mustn't make the game forget what was seen.
        game.Answer(".updated", "", System.Net.HttpStatusCode.NotFound);
        game.Restart().FinishBoot().Run(0.5);
        game.Intercept = null;
        game.Restart().FinishBoot().Run(0.5);
        Assert.False(HasDot);

        // Any change of the content brings the dot back, even to an empty object, and a check
        // during the session is enough.
        game.Services.ContentServer.Publish("Pages/news.json", "{}");
        NewsManager.Instance.CheckForNews();
        game.Run(0.5);
        Assert.True(HasDot);
    }

    /// <summary>
    /// Text that isn't JSON and a null story both give the fallback message. The third page is
    /// readable, so it is shown, but its size tag becomes plain text and its picture path and file
    /// address must lead nowhere.
    /// </summary>
    [Theory]
    [InlineData("<html>", "This page isn’t available right now.")]
    [InlineData("""{"Stories":[null]}""", "This page isn’t available right now.")]
    [InlineData(
        """{"Stories":[{"Title":"<size=999>Hi","Picture":"../x","Button":"Go","Message":"file:///etc"}]}""", "‹size=999>Hi")]
    public void AHostilePageIsPlainTextOrNoPage(string body, string shown)
    {
        game.Services.ContentServer.Publish("Pages/news.json", body);
        game.FinishBoot().Run(0.5);

        game.Press("News");
        // The fallback page has no story card, so the click is skipped there. On the third page it
        // presses the button that carries the file address.
        PopupController.Required.TopPopup!.Owner.FindBelow<StoryCard>()?.FindBelow<Button>()!.Click();

        Assert.Contains(shown, PopupController.Required.TopPopup!.Owner.Texts());
        Assert.Empty(game.Browser.Opened);
    }

    [Theory]
    [InlineData("popup-settings-help", "Help")]
    [InlineData("popup-settings-terms", "Terms of Service")]
    [InlineData("popup-settings-privacy", "Privacy Policy")]
    [InlineData("Facebook page", "Follow us")]
    [InlineData("Twitter page", "Follow us")]
    [InlineData("Instagram page", "Follow us")]
    [InlineData("Reddit page", "Follow us")]
    public void TheSettingsLeadToPagesThatExist(string button, string title)
    {
        game.FinishBoot().Run(0.5);
        game.Press("Settings");

        game.Press(button);

        Assert.Equal(title, PopupController.Required.Find<PopupPage>()!.Owner.FindBelow<Window>()!.Title.text);
    }

    [Fact]
    public void ConsentIsAskedOnceForEachVersionOfThePolicy()
    {
        // Publishes a design with the given policy version and restarts, so each call asks what a
        // new session would show.
        bool IsAskedFor(string version)
        {
            game.PublishDesign(design =>
            {
                JsonNode defaults = design["Defaults"]!;
                defaults["RequirePrivacyAgreement"] = 1;
                defaults["PrivacyPolicyVersion"] = version;
            });
            game.Restart().FinishBoot().Run(0.5);
            return PopupController.Required.IsVisible(nameof(PopupPrivacyAgreement));
        }

        game.FinishBoot();
        Assert.True(IsAskedFor("1"));
        game.Press("popup-privacy-agree");

        // The property joins the version agreed to and the time of consent, as in v1: followed by
        // the timestamp.
        Assert.Equal($"v1:{game.State.PrivacyAgreementConsentTs}", game.Analytics.UserProperties["privacy_consent"]);
        Assert.False(IsAskedFor("1"));
        // The consent to version 1 is still stored, but it doesn't cover another version.
        Assert.True(IsAskedFor("2"));
    }

    [Fact]
    public void TheConnectionScreenStaysUntilTheContentServerAnswers()
    {
        game.FinishBoot().Settings.Offline = true;
        int successes = 0;
        PopupInternetConnection screen = PopupController.Required.Create<PopupInternetConnection>();
        screen.OnSuccessAction = () => successes++;
        game.Run(0.5);

        game.Press("preload-retry");
        game.Run(0.5);
        Assert.Equal(InternetConnectionState.FinishedFailed, screen.internetConnectionState);
        Assert.Contains(LocalizationController.GetText("popup-connection-description"), screen.Owner.Texts());
        game.Settings.Offline = false;
        // The device is online again but the help page that the check asks for fails. The old text
        // stays until the retry is pressed, then the screen blames the server.
        game.Answer(InAppBrowser.HelpPath, "", HttpStatusCode.ServiceUnavailable);
        game.Run(0.5);
        Assert.Contains(LocalizationController.GetText("popup-connection-description"), screen.Owner.Texts());
        game.Press("preload-retry");
        game.Run(1);
        Assert.Contains(LocalizationController.GetText("preload-server"), screen.Owner.Texts());
        game.Intercept = null;
        game.Press("preload-retry");
        game.Run(0.5);

        // The callback runs once, for the retry that succeeded and not for the two that failed,
        // and the screen closes itself.
        Assert.Equal((1, false), (successes, screen.IsVisible));
    }

    [Fact]
    public void TheEconomyIsReportedOnceAnInterval()
    {
        game.FinishBoot().Run(1);
        game.State.TotalCratesOpened = 3;
        game.Run(40, frame: 0.3);
        Assert.Single(game.Analytics.Named("economy_track"));

        // Cuts the rest of the interval to a second, so that the next run contains exactly the
        // moment of the second report.
        TimerManager.Instance.SetTimeLeft(TimerIds.ECONOMY_TRACK_EVENT, 1);
        game.Run(40, frame: 0.3);

        Dictionary<string, object> strains = game.Analytics.Named("strain_track")[1];
        // Index 1 is the second report. The key positions count from 0, so this pins the
        // nineteenth key, and a parameter inserted before it would break the test.
        Assert.Equal((3, "strain_high_low_ratio"), (strains["strain_crates_opened"], strains.Keys.ElementAt(18)));
        Assert.Equal("legendary_cards_collected", game.Analytics.Named("manager_track")[1].Keys.ElementAt(15));
    }
}
