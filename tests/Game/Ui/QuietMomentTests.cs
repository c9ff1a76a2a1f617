/*
 * Checks when the game may interrupt the player with screens, by playing through time in small
 * frames. One test returns after twelve days and records which screens open and when, another
 * touches the input and watches QuietMoment recover, and the last delivers news in the middle of
 * rapid clicking. Each case boots its own game, as the class keeps no shared state.
 */
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class QuietMomentTests
{
    [Fact]
    public void AfterAnAbsenceTheWelcomeComesFirstAndTheInvitationsFollowWithTimeToPlayBetween()
    {
        using var game = new TestGame();
        game.Services.ContentServer.FollowsCalendar = true;
        game.FinishBoot().OpenShop("1");
        game.OpenShop("2");
        game.Run(1);
        game.Restart(TimeSpan.FromDays(12)).FinishBoot();
        List<(string Name, double Time)> opened = [];

        // Makes 1200 looks of 0.25 seconds, so 300 seconds of play, plus 25 for each screen found,
        // which are spent reading before it is hidden.
        for (int look = 0; look < 1200; look++)
        {
            game.Run(0.25, frame: 0.125);
            if (PopupController.Required.TopMostPopup is not BasePopup screen)
                continue;
            opened.Add((screen.PopupName, FrameTime.RealNow));
            // The player takes time to read, which doesn't count as a pause.
            game.Run(25, frame: 0.125);
            screen.Hide();
        }

        Assert.Equal(nameof(PopupIdleIncome), opened[0].Name);
        Assert.Contains(opened, seen => seen.Name == nameof(PopupEventBegin));
        Assert.Contains(opened, seen => seen.Name == nameof(PopupPackageDeal));
        // Pairs each invitation with the next and leaves out the welcome at index 0. The times are
        // openings, so a gap includes the 25 seconds of reading: at least 25 + 119 = 144 seconds
        // must lie between two, and at most 200.
        Assert.All(opened.Skip(1).Zip(opened.Skip(2)), pair => Assert.InRange(pair.Second.Time - pair.First.Time, 25 + 119, 200));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoInvitationOpensUnderAHandThatTapsOrMoves(bool taps)
    {
        using var game = new TestGame();
        game.FinishBoot().OpenShop("1");
        game.Run(5);
        Assert.True(QuietMoment.IsForInvitation);

        if (taps)
            game.World.TapAt(new Vector2(270, 480));
        else
            InputState.Current.MousePosition = new Vector2(270, 480);
        game.Run(1);
        // One second after a tap or a mere pointer movement is too soon for an invitation; 2.5
        // seconds are enough.
        Assert.False(QuietMoment.IsForInvitation);

        game.Run(1.5);
        Assert.True(QuietMoment.IsForInvitation);

        OverlayMessageManager.Say("not-enough-gems");
        game.Run(2);
        Assert.False(QuietMoment.IsNow);
        game.Run(1);
        Assert.True(QuietMoment.IsNow);
    }

    [Theory]
    [InlineData("a save that fails", nameof(PopupMessage))]
    [InlineData("the answer to an invitation", nameof(PopupMessage))]
    [InlineData("the answer to a coupon", nameof(PopupCouponClaim))]
    public void NewsThatComesDuringARunOfClicksCanBeReadAfterwards(string news, string screen)
    {
        using TestGame game = TestGame.Boot();
        game.Run(1);
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        // A claim gets a reply that stays pending until the test completes it, so that the answer
        // can arrive at a chosen click.
        game.Intercept = request => $"{request.RequestUri}".Contains("/claim") ? reply.Task : null;
        if (news == "a save that fails")
            game.State.CurrentLocationState.ExpansionsAdded = -1;
        else
            SocialDriver.StandIns.Inbox.Put(LinkKind.Opened, news.EndsWith("coupon") ? "?coupon=1&code=X" : "?refBy=X");
        GameStateSaveManager.Instance.Save();
        game.Run(0.5);
        game.CloseScreens();

        // Fifty clicks at 0.15 seconds take 7.5 seconds. The answer comes after the sixth, with 44
        // still to follow, and a screen that opened right away could be clicked away unread. It
        // must still be open after the clicking ends.
        for (int click = 0; click < 50; click++)
        {
            game.World.TapAt(new Vector2(270, 200));
            game.Run(0.15);
            if (click == 5)
                TestGame.Deliver(reply, """{"data":{"friend":{"Name":"Ann"},"rewards":[{"t":"Gems","v":"7"}]}}""");
        }

        game.Run(1.5);
        Assert.Equal(screen, PopupController.Required.TopPopup?.PopupName);
    }
}
