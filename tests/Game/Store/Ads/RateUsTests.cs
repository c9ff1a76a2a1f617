/*
 * Runs the rating question through its answers and checks where each one leads. A test creates the
 * popup, taps a space-separated list of widget names in order, then reads the opened browser
 * addresses and the review fields of the game state. Answering or closing ends the asking, whereas
 * the back key only postpones it.
 */
namespace Greenstack.Tests;

public sealed class RateUsTests : SpendingTest
{
    [Theory]
    [InlineData("popup-rate-yes popup-rate-write-review", "https://store.example/greenstack")]
    [InlineData("popup-rate-no popup-rate-write-mail", "mailto:help@example.org?subject=Greenstack%20%2F%20RateUs&body=")]
    [InlineData("Close", "")]
    public void EachAnswerLeadsWhereItSaysAndEndsTheAsking(string taps, string address)
    {
        (Defaults.AndroidAppStoreUrl, Defaults.SupportEmail) = ("https://store.example/greenstack", "help@example.org");
        // The addresses must be set first, because without them the same answers open screens
        // inside the game.
        Popups.Create<PopupRateUs>();

        foreach (string button in taps.Split(' '))
            Tap(button);

        // The empty address stands for closing, where the expected value is false and so nothing
        // may have been opened.
        Assert.Equal(address.Length > 0,
            Game.Browser.Opened.Exists(opened => opened.AbsoluteUri.StartsWith(address, StringComparison.Ordinal)));
        Assert.Equal((true, 1, false), (Game.State.HasClickedReviewPopup, Game.State.ReviewPromptCount, Popups.IsPopupVisible));
    }

    [Theory]
    [InlineData("popup-rate-yes popup-rate-tell-friend", nameof(PopupShareSheet))]
    [InlineData("popup-rate-no popup-rate-read-help", nameof(PopupPage))]
    public void WithoutAddressesTheAnswersStayInTheGame(string taps, string screen)
    {
        Popups.Create<PopupRateUs>();

        foreach (string button in taps.Split(' '))
            Tap(button);
        Game.Run(2);

        Assert.True(Popups.IsVisible(screen));
        Assert.True(Game.State.HasClickedReviewPopup);
        Assert.Empty(Game.Browser.Opened);
    }

    [Fact]
    public void TheBackKeyOnlyPutsTheQuestionOff()
    {
        Popups.Create<PopupRateUs>();

        Game.World.PressKey(Key.Escape);

        // Postponing leaves the clicked flag unset and records the current game time as that of
        // the last prompt.
        Assert.Equal((false, TimeManager.Time), (Game.State.HasClickedReviewPopup, Game.State.TimeLastReviewPrompt));
    }
}
