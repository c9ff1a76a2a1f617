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
        Popups.Create<PopupRateUs>();

        foreach (string button in taps.Split(' '))
            Tap(button);

        Assert.Equal(address.Length > 0,
            Game.Browser.Opened.Exists(opened => opened.AbsoluteUri.StartsWith(address, StringComparison.Ordinal)));
        Assert.Equal((true, 1, false), (Game.State.HasClickedReviewPopup, Game.State.ReviewPromptCount, Popups.IsPopupVisible));
    }

    [Fact]
    public void TheBackKeyOnlyPutsTheQuestionOff()
    {
        Popups.Create<PopupRateUs>();

        Game.World.PressKey(Key.Escape);

        Assert.Equal((false, TimeManager.Time), (Game.State.HasClickedReviewPopup, Game.State.TimeLastReviewPrompt));
    }
}
