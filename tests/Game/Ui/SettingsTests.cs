/*
 * Checks the settings popup by tapping through a whole simulated game and reading the sound,
 * browser, state and screen afterwards. The game field starts unbooted, so that Open can publish
 * changed design defaults before it finishes the boot and taps its way to the popup. A restart
 * leaves the boot unfinished again, which is why a test that restarts has to call Open a second
 * time.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheSwitchesActAtOnceAndSurviveARestart()
    {
        Open();
        game.World.Tap("popup-settings-music");
        game.World.Tap("popup-settings-sounds");
        Assert.DoesNotContain(SoundManager.ShopTrack, game.Sound.Audible);

        game.Restart();
        Open();
        // Nothing at all may have played since the restart, neither track nor effect, so both
        // switches must have been saved as off.
        Assert.Empty(game.Sound.Played);

        game.World.Tap("popup-settings-music");
        Assert.Equal([SoundManager.ShopTrack], game.Sound.Audible);
        Assert.Equal("Music on", OverlayMessageManager.Required.ShownText);
    }

    /// <summary>
    /// Two taps open the page twice but pay once: with a reward of 7 the gems rise by 7, not 14.
    /// Without a reward the visit is still recorded.
    /// </summary>
    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 0)]
    public void ASocialPagePaysForTheFirstVisitOnly(bool isRewarded, int expectedGems)
    {
        Open(defaults =>
        {
            // All four networks are switched on, so the overflow check below sees the popup at its
            // fullest.
            foreach (string network in (string[])["FB", "Tw", "Ig", "Reddit"])
                (defaults[$"Show{network}Social"], defaults[$"Show{network}SocialReward"]) = (true, isRewarded);
            (defaults["RedditPageUrl"], defaults["SocialClickReward"]) = ("https://forum.example/greenstack", 7);
        });
        int gems = game.State.Gems;
        Assert.Empty(PopupController.Required.Owner.FindOverflows());

        game.World.Tap("Reddit page");
        game.World.Tap("Reddit page");

        Assert.Equal(gems + expectedGems, game.State.Gems);
        Assert.Equal((true, false), (game.State.HasClickedReSocial, game.State.HasClickedFbSocial));
        Assert.Equal(2, game.Browser.Opened.Count);
    }

    /// <summary>
    /// The second address carries its own query and is refused with a message, yet the click is
    /// recorded in both cases.
    /// </summary>
    [Theory]
    [InlineData("help@shop.example", true)]
    [InlineData("help@shop.example?attach=/etc/passwd&x=", false)]
    public void FeedbackOpensAMailToAPlainAddressOrSaysThatItCant(string address, bool opens)
    {
        Open(defaults => defaults["SupportEmail"] = address);

        game.World.Tap("popup-settings-feedback");

        Assert.True(game.State.HasClickedReviewPopup);
        Assert.Equal(opens, OverlayMessageManager.Required.ShownText is null);
        Assert.Equal(opens ? 1 : 0, game.Browser.Opened.Count);
        // Assert.All passes on an empty list, so the count above is what proves that a mail was
        // opened.
        Assert.All(game.Browser.Opened, mail => Assert.StartsWith(
            "mailto:help@shop.example?subject=Greenstack%20%2F%20Feedback&body=%0D%0A---%20%0D%0APlayer%20Id%3A%20",
            mail.AbsoluteUri));
        Assert.All(game.Browser.Opened, mail => Assert.DoesNotContain(BuildInfoManager.Platform, mail.AbsoluteUri));
    }

    [Fact]
    public void ChoosingALanguageClosesTheScreensAndLeavesNoEnglishInThePlayScene()
    {
        Open();
        game.World.Tap("Language");
        game.Run(0.5);
        // Copied before the switch, because LocaleDict holds the German texts afterwards. Except
        // then drops words that are the same in both languages.
        List<string> english = [.. LocalizationData.LocaleDict.Values];

        game.World.Tap("German");
        game.Run(1);

        Assert.False(PopupController.Required.IsSomethingBeingShown);
        Assert.Contains(LocalizationController.GetText("hud-strains"), game.World.Root.Texts());
        Assert.Empty(game.World.Root.Texts().Intersect(english.Except(LocalizationData.LocaleDict.Values)));
    }

    private void Open(Action<JsonNode>? changeDefaults = null)
    {
        if (changeDefaults is not null)
            game.PublishDesign(design => changeDefaults(design["Defaults"]!));
        game.FinishBoot().Run(0.2);
        game.World.Tap("Settings");
        game.Run(0.5);
    }
}
