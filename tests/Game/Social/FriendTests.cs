/*
 * Tests friends and invitations from the screens down to the backend: adding by code or link, the
 * profit bonus, names, avatars and sharing. Each test boots its own game with a backend behind it,
 * and Services, Answer and Intercept let a test break, replace or hold back replies. Requests
 * finish as the game runs, so a Run stands between an action and its check. Several tests begin
 * with a Run so that the player's own invite code or link has arrived.
 */
using Greenstack.Services;

namespace Greenstack.Tests;

using static Greenstack.Tests.SocialDriver;

public sealed class FriendTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerNamesThemselvesAddsAFriendEarnsMoreAndGetsHerGift()
    {
        // Without a plant there would be no profit for the bonus to raise.
        game.State.CurrentLocationState.Plant(1, "emerald", level: 400);
        double Profit() => GameStateQuery.Instance.LocationBaseProfitPerSecond("1");
        game.Run(1);
        double alone = Profit();

        game.Press("Friends");
        game.Enter("Rosalind");
        // The first name is free, so the gems stay at the starting amount.
        Assert.Equal(("Rosalind", DefaultGems), (game.State.PlayerName, game.State.Gems));
        game.Press("popup-social-add");
        // Codes are accepted in lower case and without the dash; the referrer is recorded in
        // capitals.
        game.Enter("marsol");

        Assert.Equal("You and Marisol are now friends.", Message);
        // One friend adds 2%. The tolerance is a tenth of a percent, far too small to hide a
        // missing bonus.
        Assert.Equal(alone * 1.02, Profit(), tolerance: alone / 1000);
        Assert.Contains("+2% profit", PopupController.Required.Find<PopupSocial>()!.Owner.Texts());
        Assert.Equal("MARSOL", game.Analytics.UserProperties["referrer"]);

        game.CloseScreens();
        game.Press("label-collect");
        // The friend's gift is 20 gems. Adding somebody by code does not count as a referral.
        Assert.Equal((0, DefaultGems + 20), (game.State.TotalReferralCount, game.State.Gems));
    }

    [Fact]
    public void TwoGamesOnOneBackendBecomeFriendsAndTheInviterEarnsACrate()
    {
        game.State.CurrentLocationState.Plant(1, "emerald", level: 1);
        game.State.PlayerName = "Rosalind";
        // Saved after the name and the plant are set, since the guest will later see them through
        // the backend.
        GameStateSaveManager.Instance.Save();
        game.Run(2);
        string invitation = InviteManager.Instance.CachedInviteUrl!;
        int strains = StrainStateQuery.Instance.TotalStrainsUnlocked;
        LocalBackend backend = game.Services.Backend;

        // Each game has its own thread, since each has its own world.
        List<FriendState>? guestsFriends = null;
        Exception? fault = null;
        // An exception that leaves a plain thread would end the test process, so it is caught here
        // and checked on the main thread.
        var otherDevice = new Thread(() => fault = Record.Exception(() =>
        {
            using var guest = new TestGame(backend: backend);
            guest.FinishBoot().State.PlayerName = "Tobias";
            StandIns.Inbox.Put(LinkKind.Opened, invitation);
            guest.Run(2);
            guestsFriends = guest.State.Friends;
        }));
        otherDevice.Start();
        // Waiting for the thread to end makes it certain that the fault and the guest's friends
        // are set before they are read.
        otherDevice.Join();
        Assert.Null(fault);
        // The inviter's game has stood still meanwhile and needs this time to hear of the new
        // friend.
        game.Run(1);

        FriendState inviter = Assert.Single(guestsFriends!);
        Assert.Equal(
            ("Rosalind", "1", strains), (inviter.Name, inviter.HighestLocation, inviter.StrainSummary?.TotalStrainUnlocked));
        Assert.Equal("Tobias", Assert.Single(game.State.Friends!).Name);
        Assert.Equal("Tobias accepted your Invitation", Message);
        game.CloseScreens();
        game.Press("Friends");
        Assert.True(PopupRewardedCrates.IsCrateUncollected);
        Assert.True(PopupController.Required.IsVisible(nameof(PopupRewardedCrates)));
    }

    [Fact]
    public void SimulatedFriendsAcceptASharedCodeOneByOneUntilEveryCrateIsEarned()
    {
        World.Provide<IClipboard>(new Clipboard());
        game.Run(2);
        PopupRewardedCrates.InviteClicked();
        game.Run(0.4);
        game.World.Tap("popup-share-copy");
        game.CloseScreens();

        // Nobody has accepted after one day. After two days there is one friend, and a second look
        // at the same moment adds no other.
        game.StayAway(TimeSpan.FromDays(1));
        Assert.Equal(0, FriendsAfterAnotherLook());
        game.StayAway(TimeSpan.FromDays(1));
        Assert.Equal([1, 1], [FriendsAfterAnotherLook(), FriendsAfterAnotherLook()]);

        // After a long absence the friends still come one at a time: each look adds one, to 2 and
        // then 3.
        game.StayAway(TimeSpan.FromDays(40));
        Assert.Equal([2, 3], [FriendsAfterAnotherLook(), FriendsAfterAnotherLook()]);
        game.RunUntil(() => FriendsAfterAnotherLook() == 20);
        // One more look past the twentieth friend, to show that the number stays there when no
        // crate is left.
        Assert.Equal((20, 20), (FriendsAfterAnotherLook(), game.State.TotalReferralCount));
        Assert.Null(PopupRewardedCrates.GetNextCrate);

        // Closing the screens matters because news of a friend may open one, which would be in the
        // way of the next look.
        int FriendsAfterAnotherLook()
        {
            FriendStateManager.Instance.QueryForFriendState();
            game.Run(1);
            game.CloseScreens();
            return game.State.Friends!.Count;
        }
    }

    [Theory]
    [InlineData("own", "That’s your own code.")]
    [InlineData("ZZZ-999", "Nobody has that code.")]
    [InlineData("", "Nobody has that code.")]
    [InlineData("../saves/x", "Nobody has that code.")]
    [InlineData("BIG-TOB", "You and Big Tobin are already friends.")]
    public void ACodeThatMakesNoFriendSaysWhy(string code, string reason)
    {
        // The player's own code has to be here before the case "own" can use it.
        game.Run(1);
        List<InviteClaimResult> results = [];
        // This claim succeeds and makes Big Tobin a friend, so that "BIG-TOB" is refused as a
        // repeat in spite of its capitals.
        InviteManager.Instance.ClaimInviteCode("big-tob", "FriendCode", results.Add);
        InviteManager.Instance.ClaimInviteCode(
            code == "own" ? InviteManager.Instance.CachedInviteCode! : code, "FriendCode", results.Add);
        game.Run(0.5);

        Assert.Equal([true, false], results.Select(result => result.WasAdded));
        Assert.Equal(reason, results[1].Message);
        // The report gives the same reason that the player reads.
        Assert.Equal(reason, Assert.Single(game.Analytics.Named("invite_claim_fail"))["message"]);
        Assert.Equal("big-tob", Assert.Single(game.Analytics.Named("invite_claim_success"))["invite_code"]);
    }

    [Fact]
    public void HostileFriendsShowAsPlainTextAtMostFiftyCountAndAFailedFetchKeepsThem()
    {
        // One friend with an ID of 40,000 characters, a name of 5,000 wide letters behind markup,
        // and a town that does not exist.
        string friend = $$"""
            {"PlayerId":"{{new string('\uffff', 40_000)}}","Name":"<size=900>{{new string('W', 5000)}}","HighestLocation":"nowhere"}
            """;
        game.Answer("friends/get", $$$"""{"data":{"friends":[{{{string.Join(',', Enumerable.Repeat(friend, 60))}}}]}}""");
        game.Run(1.5);
        PopupSocial screen = PopupController.Required.Create<PopupSocial>();
        game.Run(0.5);

        // Sixty friends arrive, but the bonus stops at 100, which is fifty friends at 2 each.
        Assert.Equal(100, FriendStateManager.Instance.FriendBonus);
        Assert.Contains("+120% profit", screen.Owner.Texts());
        Assert.DoesNotContain(screen.Owner.Texts(), text => text.Contains("<size"));
        Assert.Empty(screen.Owner.FindOverflows());
        // Of the 45,000 characters sent for each friend, no more than 4,000 may stay in the state,
        // which is saved.
        Assert.All(game.State.Friends!, kept => Assert.InRange(kept.PlayerId.Length + kept.Name.Length, 1, 4000));

        game.Press("popup-social-add");
        game.Enter("MAR-SOL");
        Assert.StartsWith("You’re too popular", Said);

        // The list arrives as a string here. That has to count as a failed fetch and not as an
        // empty list, so the sixty friends stay.
        game.Answer("friends/get", """{"data":{"friends":"{}"}}""");
        screen.RefreshFromServer();
        game.Run(0.5);
        Assert.Contains("We can’t reach your friends right now.", screen.Owner.Texts());
        Assert.Equal(60, FriendStateManager.Instance.FriendCount);
    }

    /// <summary>
    /// A change costs 50 gems. Spaces around the wish are cut first, so " Fern" is accepted as Fern
    /// and "Rosalind " is no change. Where a wish is refused, the name and the gems both stay.
    /// </summary>
    [Theory]
    [InlineData("Fern", 50, "Fern", 0)]
    [InlineData("Fern", 49, "Rosalind", 49)]
    [InlineData("Rosalind", 50, "Rosalind", 50)]
    [InlineData("Rosalind ", 50, "Rosalind", 50)]
    [InlineData(" Fern", 50, "Fern", 0)]
    [InlineData("marisol", 50, "Rosalind", 50)]
    [InlineData(" ", 50, "Rosalind", 50)]
    [InlineData("a{0}b", 50, "Rosalind", 50)]
    [InlineData("Юрий", 50, "Rosalind", 50)]
    public void ANewNameCostsGemsOnlyWhenItIsAccepted(string wish, int gems, string expectedName, int expectedGems)
    {
        game.State.PlayerName = "Rosalind";
        // Marks the first, free name as already used, so that this one is paid for.
        game.State.HasSetPlayerName = true;
        game.State.mFreeGems = gems;
        PopupController.Required.Create<PopupChooseName>().ShowNamePopup("none", _ => Assert.Fail("A change has no callback."));
        game.Run(0.5);

        game.Enter(wish);

        Assert.Equal((expectedName, expectedGems), (game.State.PlayerName, game.State.Gems));
        // The player gets a message in each case, whether the name was accepted or refused.
        Assert.NotNull(Said);
    }

    [Fact]
    public void NoCallReachesTheBackendWithoutTheInternet()
    {
        game.Settings.Offline = true;
        PopupController.Required.Create<PopupAddFriend>().ShowInvitePopup();
        game.Run(0.5);

        // The code itself is a good one, as the test of an invitation shows, so the missing
        // connection is the sole reason to fail.
        game.Enter("OLD-MOS");

        Assert.Equal(LocalizationController.Format("label-ErrorAddingFriend"), Said);
    }

    [Fact]
    public void AFriendFromAnInvitationIsListedAtOnceByABackendThatPushesNothing()
    {
        // With Firebase failing, no push can announce the friend, so the game has to update its
        // list after the claim itself.
        StandIns.Firebase.Fails = true;
        StandIns.Inbox.Put(LinkKind.Opened, "?refBy=OLD-MOS");
        game.Run(2);

        Assert.Equal("Old Moss", Assert.Single(game.State.Friends!).Name);
    }

    [Fact]
    public void ANameAcceptedAfterItsScreenClosedIsKept()
    {
        // Holds the reply back until the test delivers it, so that the screen can be closed in
        // between. Returning null lets the other requests through.
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        game.Intercept = request => $"{request.RequestUri}".Contains("nickname") ? reply.Task : null;
        PopupController.Required.Create<PopupChooseName>();
        game.Run(0.5);
        game.Enter("Rosalind");
        game.CloseScreens();

        TestGame.Deliver(reply, """{"data":{"success":1}}""");
        game.Run(0.5);

        Assert.Equal("Rosalind", game.State.PlayerName);
    }

    [Fact]
    public void AFirstNameIsFreeHoweverOftenItIsSentBeforeTheReply()
    {
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        game.Intercept = request => $"{request.RequestUri}".Contains("nickname") ? reply.Task : null;
        // Both names are on their way before any reply, and both wait for the same one. Neither
        // may be charged as a change.
        foreach (string name in (string[])["Rosalind", "Fern"])
        {
            PopupController.Required.Create<PopupChooseName>();
            game.Run(0.5);
            game.Enter(name);
            game.CloseScreens();
        }

        // Opened while the replies are still due. It has to close by itself, because the name it
        // asks for is set by then.
        PopupChooseName third = PopupController.Required.Create<PopupChooseName>();
        TestGame.Deliver(reply, """{"data":{"success":1}}""");
        game.Run(0.5);

        Assert.Equal((true, DefaultGems), (game.State.HasSetPlayerName, game.State.Gems));
        Assert.False(third.IsVisible);
    }

    [Fact]
    public void AnOwnedHeadCanBeChosenAndReachesTheBackend()
    {
        ManagerSetting[] managers = GameSettingsManager.Instance.FindManagersForCountry();
        // A start level above zero marks a manager that the player owns from the beginning.
        ManagerSetting owned = managers.First(row => row.StartLevel > 0);
        game.State.PlayerAvatar = "nobody";
        PopupController.Required.Create<PopupChooseAvatar>();
        game.Run(0.5);

        game.Press(owned.Key);
        // Pressing a head that is not owned must not replace the choice just made.
        game.Press(managers.First(row => row.StartLevel == 0).Key);
        game.Press("Close");

        Assert.Equal(owned.AvatarName, game.Services.Backend.Players.Directory.Find(game.State.PlayerID)?.Avatar);
    }

    [Fact]
    public void ALongInviteLinkIsKeptAndSharedWhole()
    {
        // Long enough to overflow a careless layout, and with a tag inside, which has to stay in
        // the link but not appear as such on the sheet.
        string url = $"https://example.org/?refBy=ABC-DEF&<b>={new string('x', 400)}";
        game.Answer("invite/getUrl", GameJson.Write(new { data = new { url } }));
        InviteManager.Instance.QueryForInviteUrl();
        game.Run(0.5);

        InviteManager.Instance.StartInviteFlow();
        game.Run(0.5);

        Assert.Equal(url, InviteManager.Instance.CachedInviteUrl);
        PopupShareSheet sheet = PopupController.Required.Find<PopupShareSheet>()!;
        Assert.DoesNotContain(sheet.Owner.Texts(), text => text.Contains("<b>"));
        Assert.Empty(sheet.Owner.FindOverflows());
    }

    [Fact]
    public void SharingWithoutALinkGivesUpOnceAfterTenSecondsHoweverOftenItIsPressed()
    {
        game.Run(1);
        // Drops the link that has just arrived, and the backend then fails, so no new one can be
        // fetched.
        game.State.RemovePlayerMetaData(InviteManager.InviteUrlMetaKey);
        game.Services.Backend.Players.Fail = true;

        // Six presses, 1.5 seconds apart, take up 9 seconds, just short of the ten after which the
        // first press gives up.
        for (int presses = 0; presses < 6; presses++)
        {
            InviteManager.Instance.StartInviteFlow();
            game.Run(1.5, frame: 0.05);
        }

        Assert.Null(Said);
        game.RunUntil(() => Said is not null, atMostSeconds: 4);

        Assert.Equal("Error creating Invite URL, please try again later", Said);
        // Time enough for the later presses to run out as well. A message for each of them would
        // show in the number of sounds played.
        game.Run(8, frame: 0.05);
        Assert.Single(game.Sound.Played, "Alert-Popup");
        Assert.Empty(game.Analytics.Named("share_invite_url"));
    }

    private static int DefaultGems => GameSettingsManager.Instance.Defaults.StartingGems;

    private sealed class Clipboard : IClipboard
    {
        /// <summary>
        /// Reports success without keeping the text, as the test just needs the copy to count as a
        /// share.
        /// </summary>
        public bool Copy(string text) => true;
    }
}
