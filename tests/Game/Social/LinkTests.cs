/*
 * Sends links into the game by two ways and checks which are obeyed, when and how often: pushed
 * ones come from the backend, opened ones from the device through StandIns.Inbox. A link waits
 * while a screen is open and must outlive a restart until it has been obeyed, so the tests mix
 * sending, closing screens and restarting. The later tests follow a pushed gift from its JSON to
 * the credited state, the analytics event and the next start. xUnit builds the class anew for each
 * case, so no case inherits another's game field.
 */
using System.Net;
using Greenstack.Services;

namespace Greenstack.Tests;

using static Greenstack.Tests.SocialDriver;

public sealed class LinkTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public LinkTests() => game.Run(0.5);

    private static LinkActionManager Links => LinkActionManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void PushedLinksWaitUntilScreensAreClosedSurviveAQuitAndAreObeyedOnce()
    {
        // An open screen holds the queue back, which is why Message is still null after three
        // links have come in.
        PopupController.Required.Create<PopupSettings>();
        game.Services.Backend.Players.Pushes.Push(game.State.PlayerID, PushedLinks.Link(("alert", "First")));
        game.Push(("alert", "<b>Second</b>"));
        // Repeats the alert of the first push: three links go in, but two messages come out below.
        game.Push(("alert", "First"));
        Assert.Null(Message);

        // No link was obeyed before the kill, so both messages can only come from what had been
        // kept outside the running game.
        game.Restart(killed: true).FinishBoot().Run(1);
        Assert.Equal("First", Message);
        game.CloseScreens();
        // The opening bracket of a tag is replaced by ‹, so pushed text stays readable but can't
        // act as markup.
        Assert.Equal("‹b>Second‹/b>", Message);
        game.CloseScreens();
        Assert.Null(Message);

        // An obeyed link must also be gone from what is kept, or this start would show it again.
        game.Restart().FinishBoot().Run(1);
        Assert.Null(Message);
    }

    [Fact]
    public void LinksThatCouldNotBeClearedFromTheServerComeWithTheNextChange()
    {
        game.Services.Backend.Players.Pushes.Push(game.State.PlayerID, PushedLinks.Link(("inviteClaimed", "a")));
        // While the link can't be cleared from the server it isn't obeyed either, hence the count
        // of 0. Obeying it now and again after the next read would count one invitation twice.
        StandIns.Firebase.Fails = true;
        game.Run(1);
        Assert.Equal(0, game.State.TotalReferralCount);

        StandIns.Firebase.Fails = false;
        game.Push(("inviteClaimed", "b"));
        // A screen left by one link would hold up the next, so two rounds of closing give both
        // invitations their turn.
        game.CloseScreens();
        game.CloseScreens();
        Assert.Equal(2, game.State.TotalReferralCount);
    }

    /// <summary>
    /// The parameter names are case-sensitive (refBy works, refby doesn't) and an empty value is
    /// ignored. An alert or adminReward, which is obeyed when pushed, does nothing when it was
    /// opened on the device, and a malformed query must not throw.
    /// </summary>
    [Theory]
    [InlineData("https://x/?coupon=1&code=WELCOME", nameof(PopupCouponClaim))]
    [InlineData("https://x/?refBy=OLD-MOS", nameof(PopupMessage))]
    [InlineData("https://x/?refby=OLD-MOS", null)]
    [InlineData("https://x/?refBy=", null)]
    [InlineData("https://x/?alert=Hello", null)]
    [InlineData("""https://x/?adminReward=1&reward=[{"reward":"Gems","qty":"9"}]""", null)]
    [InlineData("&&=?=%", null)]
    public void ALinkOpenedOnTheDeviceMayOnlyInviteOrBringACoupon(string url, string? screen)
    {
        StandIns.Inbox.Put(LinkKind.Opened, url);
        game.Run(1);

        // With no popup open the left side is null, which is what a refused link expects.
        Assert.Equal(screen, PopupController.Required.TopPopup?.PopupName);
    }

    [Fact]
    public void LinksThatComeWhileTheGameIsPausedOrQuittingAreObeyedAtTheNextStart()
    {
        game.World.SetPaused(true);
        StandIns.Inbox.Put(LinkKind.Opened, "?coupon=1&code=WELCOME");
        game.World.Quit();
        StandIns.Inbox.Put(LinkKind.Opened, "?coupon=1&code=HARVEST");
        int claims = 0;
        // Counts the claims and returns null, which leaves the answer to the usual backend. It is
        // set before the restart and must stay in force through it, because both claims are made
        // afterwards.
        game.Intercept = request =>
        {
            claims += $"{request.RequestUri}".Contains("coupon/claim") ? 1 : 0;
            return null;
        };

        game.Restart(killed: true).FinishBoot().Run(1);
        game.CloseScreens();

        Assert.Equal(2, claims);
    }

    [Fact]
    public void AnInvitationWaitsForTheInternetAndItsAnswerUntilAnEarlierMessageHasBeenRead()
    {
        // An unfinished task keeps the claim unanswered until Deliver, so the test decides what
        // happens in between.
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        game.Intercept = request => $"{request.RequestUri}".Contains("invite/claim") ? reply.Task : null;
        // The link arrives offline and has to be kept until the second run, when the claim can be
        // sent.
        game.Settings.Offline = true;
        StandIns.Inbox.Put(LinkKind.Opened, "?refBy=OLD-MOS");
        game.Run(1);
        game.Settings.Offline = false;
        game.Run(1);

        // This alert opens while the claim is pending. The answer that follows must queue behind
        // it instead of covering or replacing it.
        game.Push(("alert", "First"));
        TestGame.Deliver(reply, """{"data":{"friend":{"Name":"Ann"}}}""");
        game.Run(1);
        Assert.Equal("First", Message);

        game.CloseScreens();
        Assert.Equal("You and Ann are now friends.", Message);
    }

    [Fact]
    public void FriendsKeepCountingWhileTheirNewListIsAwaited()
    {
        game.State.Friends = [new() { Name = "Ann" }];
        // The refresh fails, so the count of 1 must come from the old list, which may not be
        // emptied before a new one has arrived.
        game.Answer("friends/get", "", HttpStatusCode.ServiceUnavailable);

        game.Push(("refreshFriends", "1"));

        Assert.Equal(1, FriendStateManager.Instance.FriendCount);
    }

    [Fact]
    public void NeitherAHugeLinkNorAFailingActionHoldsUpTheQueue()
    {
        Links.ActionProcessors.Add(new FailingAction());

        // Goes in as a pushed link, so it can't be turned down for its source. Its alert of three
        // million characters must not show, as Hello is the message on top.
        Links.ProcessUrl($"?alert={new string('a', 3_000_000)}", LinkActionManager.PushedSource);
        game.Push(("fail", "secret"));
        game.Push(("alert", "Hello"));

        Assert.Equal("Hello", Message);
        Assert.Empty(Links.PendingLinkActions);
        // FailingAction puts the whole URL into its exception. The failure is logged exactly once,
        // without the parameters the URL carried.
        Assert.DoesNotContain("secret", Assert.Single(game.Logged.Errors));
    }

    [Theory]
    [InlineData("t", true)]
    [InlineData("true", false)]
    public void ALinkAssignsATestGroup(string assign, bool isMember)
    {
        string test = GameSettingsManager.Instance.Settings.TestGroups[0].TestId;
        // Starts from the opposite membership, so a link that was ignored would fail the test. It
        // also shows that "true" takes the player out of the group and isn't merely skipped.
        TestGroupManager.Instance.SetGroupAssignment(test, !isMember);

        game.Push(("testGroup", "1"), ("group", test), ("assign", assign));

        Assert.Equal(isMember, TestGroupManager.IsInGroup(test));
    }

    [Fact]
    public void AGiftCreditsItsValidEntriesAndSkipsTheRest()
    {
        int gems = game.State.Gems;
        // Quantities may be numbers or strings. Gems get 10 and 2.5, which credit 12 as whole
        // gems, while Cash keeps its fraction. In "5:strains-common" the number before the colon
        // is the count of cards. The entry Boost-income-4h fails on its capital letter, and the
        // last eight are skipped for a missing val or qty, a quantity out of range, an unknown
        // reward or not being an object.
        PushGift("""
            [{"reward":"Gems","qty":10},{"reward":"Gems","qty":"2.5"},{"reward":"Pearls","qty":"7"},{"reward":"Cash","qty":"2.5"},
             {"reward":"Crate3","qty":"2"},{"reward":"boost-income-1h","qty":"3"},{"reward":"Boost-income-4h","qty":"1"},
             {"reward":"Card","qty":"1","val":"5:strains-common"},{"reward":"ManagerCard","qty":"1","val":"2:managers-common"},
             {"reward":"Card","qty":"1"},{"reward":"Gems"},{"reward":"Gems","qty":"NaN"},{"reward":"Gems","qty":"-5"},
             {"reward":"Gems","qty":"1e10"},{"reward":"Pony","qty":"1"},null,7]
            """);

        game.Press("label-collect");
        game.CloseScreens();

        Assert.Equal((gems + 12, 7, 2.5), (game.State.Gems, game.State.Tokins, game.State.CurrentCountryState.Cash));
        Assert.Equal(
            [2, 3, 0], ((string[])["chest-Crate3", "income-1h", "income-4h"]).Select(InventoryManager.Required.CountItem));
        Assert.Equal((5, 2), (game.State.TotalCommonCardsCollected, game.State.TotalCommonManagerCardsCollected));
        // Compared by position, so the order of the event's parameters is checked along with their
        // values.
        Assert.Equal(
            [7, 12, 2.5.Readable(1), 2, 1, 7], Assert.Single(game.Analytics.Named("admin_reward_collected")).Values.Take(6));
    }

    /// <summary>
    /// An empty string has a reason of its own. An empty array is valid JSON but counts as
    /// unparsed, as does an object in place of the array.
    /// </summary>
    [Theory]
    [InlineData("", "empty result json")]
    [InlineData("[]", "json failed to parse")]
    [InlineData("{\"reward\":", "json failed to parse")]
    [InlineData("{}", "json failed to parse")]
    public void AnUnreadableGiftIsReportedAndLeavesNoScreenBehind(string json, string reason)
    {
        PushGift(json);

        Assert.Equal(reason, Assert.Single(game.Analytics.Named("admin_reward_fail"))["reason"]);
        Assert.False(PopupController.Required.IsSomethingBeingShown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGiftThatWasNotCollectedComesAgainAndPaysOnce(bool isKilled)
    {
        int gems = game.State.Gems;
        PushGift("""[{"reward":"Gems","qty":"10"}]""");

        // Closing the screen is not collecting: the gift must return after the restart. The second
        // restart then shows that a collected one doesn't.
        game.CloseScreens();
        game.Restart(killed: isKilled).FinishBoot().Run(1);
        game.Press("label-collect");
        game.Restart(killed: isKilled).FinishBoot().Run(1);

        Assert.Equal(gems + 10, game.State.Gems);
        Assert.False(PopupController.Required.IsSomethingBeingShown);
    }

    [Fact]
    public void AGiftOfTheSessionStartSurvivesAQuitBeforeItIsShown()
    {
        int gems = game.State.Gems;
        // The rewards are a JSON text inside the JSON answer, hence the doubled escaping.
        game.Answer("session/start", """{"data":{"rewards":"[{\"reward\":\"Gems\",\"qty\":10}]"}}""");
        game.Restart().FinishBoot();
        // Opened before the game runs on, so the gift is received but can't be shown in this
        // session.
        PopupController.Required.Create<PopupSettings>();
        game.Run(1);

        // Drops the prepared session answer. The gift of the next start can then only come from
        // what the game had kept.
        game.Intercept = null;
        game.Restart().FinishBoot().Run(1);
        game.Press("label-collect");

        Assert.Equal(gems + 10, game.State.Gems);
    }

    private void PushGift(string json) => game.Push(("adminReward", "1"), ("reward", json));

    private sealed class FailingAction : BaseLinkAction
    {
        public override string[] ActionIds => ["fail"];

        public override void Process(string url, IReadOnlyDictionary<string, string> linkParams, string source) =>
            throw new FormatException(url);
    }
}
