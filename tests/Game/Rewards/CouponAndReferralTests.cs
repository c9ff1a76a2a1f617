/*
 * Checks that coupon codes and crates for invited friends pay exactly once, whatever happens
 * between the request and the reward. Claim enters a code and runs the game until the reply has
 * replaced the loading view. Most tests talk to the local backend, and others replace its reply
 * through Answer or Intercept to simulate outages, delays and malformed data. Restarts, with or
 * without a kill, show what was saved: a claim under way is kept in CouponClaims until it has been
 * paid.
 */
using System.Net;

namespace Greenstack.Tests;

public sealed class CouponAndReferralTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ACouponPaysOnceHoweverOftenItIsCollectedOrEntered()
    {
        int gems = game.State.Gems;
        // The space and the small letters are deliberate: the code must count as the same one as
        // WELCOME further down.
        PopupCouponClaim screen = Claim(" welcome");
        screen.CollectRewards();
        screen.CollectRewards();
        game.Unpack();

        game.Restart().FinishBoot();

        Assert.Equal("LimitReached", Claim("WELCOME").ShownView);
        Assert.Equal("LimitReached", Claim("GUESSED").ShownView);
        // Gems are compared with the balance at the start, whereas elixir and rare cards begin at
        // zero in a new game.
        Assert.Equal((50, 60, 3), (game.State.Gems - gems, game.State.Tokins, game.State.TotalRareCardsCollected));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.2)]
    public void ACouponIsPaidOnceWhereverTheGameIsKilled(double secondsAfterEntering)
    {
        int gems = game.State.Gems;
        Popups.Get<PopupCouponClaim>().ShowForCoupon("WELCOME");
        game.Run(secondsAfterEntering, frame: 0.1);

        // The first restart has to complete the payment without a tap by the player, and the
        // second shows that it isn't repeated.
        for (int i = 0; i < 2; i++)
            game.Restart(killed: true).FinishBoot().Run(2, frame: 0.1);

        Assert.Equal((50, 60, 3), (game.State.Gems - gems, game.State.Tokins, game.State.TotalRareCardsCollected));
        Assert.Empty(game.State.CouponClaims);
    }

    [Fact]
    public void ACouponIsStillPaidAfterAKillAndAnOutage()
    {
        int gems = game.State.Gems;
        Popups.Get<PopupCouponClaim>().ShowForCoupon("WELCOME");
        game.Run(0.05);
        game.Restart(killed: true);
        // Set between the restart and the end of the boot, so that the resumed claim meets the
        // error. It has to survive this boot and be paid in the next one.
        game.Answer("coupon/claim", "", HttpStatusCode.InternalServerError);
        game.FinishBoot().Run(2, frame: 0.1);
        game.Intercept = null;

        game.Restart().FinishBoot().Run(2, frame: 0.1);

        Assert.Equal(50, game.State.Gems - gems);
        Assert.Empty(game.State.CouponClaims);
    }

    [Theory]
    [InlineData(HttpStatusCode.OK, "That code didn’t work")]
    [InlineData(HttpStatusCode.ServiceUnavailable, "Nobody’s answering")]
    public void AGoodCodeIsNotBlamedForAnOutage(HttpStatusCode status, string headline)
    {
        game.Answer("coupon/claim", """{"data":{}}""", status);

        Assert.Contains(headline, Claim("WELCOME").Owner.Texts());
    }

    [Theory]
    [InlineData("GREENTHUMB", 2)]
    [InlineData("TEAMWORK", 2)]
    [InlineData("HARVEST", 5)]
    public void EveryGiftOfTheLocalBackendIsPaidToANewPlayerWhoOnlyClosesTheScreen(string code, int gifts)
    {
        game.World.Notice(Claim(code));

        // The player leaves without collecting, and the gifts must still arrive in a crate.
        game.World.PressKey(Key.Escape);

        Assert.Contains($"{gifts} surprises inside", Popups.Find<PopupCrateOpen>()!.Owner.Texts());
    }

    [Fact]
    public void ANewStrainFromACouponIsNotPresentedAgainAfterItsCrate()
    {
        // A card reward is written as an amount and a table, here one card from the table of epic
        // strains.
        game.Answer("coupon/claim", """{"data":{"code":"X","rewards":[{"t":"Card","v":"1:strains-epic"}]}}""");
        Claim("X").CollectRewards();

        game.Unpack();
        game.Run(5, frame: 0.25);

        Assert.Null(Popups.Find<PopupStrainUnlocked>());
    }

    [Fact]
    public void ACouponThatArrivesLateOpensItsClosedScreenAgain()
    {
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        // Holds back the coupon reply until Deliver completes it. Null lets the other requests
        // pass as usual.
        game.Intercept = request => request.RequestUri!.AbsolutePath.Contains("coupon") ? reply.Task : null;
        Popups.Get<PopupCouponClaim>().ShowForCoupon("LATE");
        Popups.HideAll();
        game.Run(1, frame: 0.1);

        TestGame.Deliver(reply, """{"data":{"code":"LATE","rewards":[{"t":"Buds","v":"5"}]}}""");

        game.RunUntil(() => Popups.Find<PopupCouponClaim>() is { ShownView: "Claimed" });
    }

    [Theory]
    [InlineData("TEAMWORK", 70, 2)]
    [InlineData("WELCOME", 50, 1)]
    [InlineData("GUESSED", 50, 1)]
    public void ASecondCodeCostsNeitherTheCouponThatIsStillOnItsWayNorTheSightOfIt(string second, int gemsPaid, int timesShown)
    {
        int gems = game.State.Gems;
        PopupCouponClaim screen = Popups.Get<PopupCouponClaim>();

        screen.ShowForCoupon("WELCOME");
        screen.ShowForCoupon(second);

        int shown = 0;
        for (int seconds = 0; seconds < 10; seconds++)
        {
            game.Run(1, frame: 0.1);
            // Looks once a second, for ten seconds, for a screen with a reward. Collecting and
            // unpacking it makes room for the next one, so each reward is counted once.
            if (PopupController.Visible<PopupCouponClaim>() is not { ShownView: "Claimed" } claimed)
                continue;
            shown++;
            claimed.CollectRewards();
            game.Unpack();
        }

        Assert.Equal((gemsPaid, timesShown), (game.State.Gems - gems, shown));
    }

    [Theory]
    [InlineData("""{"code":"X"}""", "LimitReached", 0)]
    [InlineData("""{"rewards":"[{"}""", "LimitReached", 0)]
    [InlineData("""{"rewards":{"t":"Gems"}}""", "LimitReached", 0)]
    [InlineData("""{"rewards":null}""", "LimitReached", 0)]
    [InlineData("""{"rewards":"[{\"t\":\"Gems\",\"v\":\"7\"}]"}""", "Claimed", 7)]
    [InlineData("""{"rewards":[{"t":"Gems","v":"-40"},{"t":"Card","v":"-3:strains-rare"}]}""", "Claimed", 0)]
    [InlineData("""{"rewards":[{"t":"Gems","v":"1e300"},{"t":"Card","v":"2000000000:strains-rare"}]}""", "Claimed", 100_000)]
    [InlineData("""{"rewards":[null,{},{"t":"Crate","v":"Nope"},{"t":"Boost","v":"x"},{"t":"Gems","v":"NaN"}]}""", "Claimed", 0)]
    public void AMalformedReplyIsRefusedOrItsAmountsAreLimited(string data, string view, int gemsPaid)
    {
        int gems = game.State.Gems;
        // With two dollar signs only double braces insert a value, so the single ones remain part
        // of the JSON.
        game.Answer("coupon/claim", $$"""{"data":{{data}}}""");

        PopupCouponClaim screen = Claim("X");
        Assert.Equal(view, screen.ShownView);
        screen.CollectRewards();

        Assert.Equal(gemsPaid, game.State.Gems - gems);
        Assert.InRange(game.State.TotalRareCardsCollected, 0, 10_000);
        Assert.Empty(game.Logged.Errors);
    }

    [Fact]
    public void EachCrateForFriendsOpensOnceAndOnlyWhenItIsReached()
    {
        game.State.TotalReferralCount = 3;
        Popups.Get<PopupRewardedCrates>().ShowRewards();
        // The invite code arrives from the backend, and the popup has to show it before its layout
        // can be relied on.
        game.RunUntil(() => InviteManager.Instance.CachedInviteCode is { } code && Popups.Owner.Texts().Contains(code));
        game.Run(0.4, frame: 0.1);
        Assert.Contains("2 more friends for the next crate", Popups.Owner.Texts());

        // With 3 friends the crate for 5 is out of reach and must not open. The crate for 3 opens
        // on its first tap only, and the crate for 1 can still be collected after it.
        foreach (string crate in (string[])["friends-5", "friends-3", "friends-3", "friends-1"])
        {
            game.World.Tap(crate);
            if (Popups.IsVisible(nameof(PopupCrateOpen)))
                game.Unpack();
        }

        Assert.Equal(["friends-3", "friends-1"], game.State.ReferralCrateIdsCollected);
        // The crate for 5 friends is still closed, but it doesn't count as uncollected because it
        // hasn't been reached.
        Assert.Equal((2, false), (game.State.TotalCratesOpened, PopupRewardedCrates.IsCrateUncollected));
    }

    private PopupCouponClaim Claim(string code)
    {
        PopupCouponClaim screen = Popups.Get<PopupCouponClaim>();
        screen.ShowForCoupon(code);
        game.RunUntil(() => screen.ShownView != "Loading");
        return screen;
    }
}
