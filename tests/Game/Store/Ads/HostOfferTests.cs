/*
 * Checks the host who offers rewards for a video or for gems: which offer is picked and when, what
 * it pays, and how her figure, banner and popup follow it. The tests replace the design's offers
 * with rows of their own, except for the one that claims each ordinary row. Picking sets the
 * active offer, and claiming, declining or running out of time ends it.
 */
namespace Greenstack.Tests;

public sealed class HostOfferTests : SpendingTest
{
    private static AdOfferManager Host => AdOfferManager.Instance;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    [Fact]
    public void OffersAlternateExpireAndStopAtTheCyclesLimit()
    {
        // Only the first two rows suit location 1. The others begin too late, end too early or
        // belong to an event, so none of them may be picked.
        Design.AdOffers =
            [Row("a"), Row("b"), Row("far ahead", min: "4"), Row("outgrown", max: "0"), Row("event", min: "event-beach")];
        (Defaults.HostOfferMaxPerCycle, Defaults.HostOffersCycleLength, Defaults.HostOfferMinRowCount) = (3, 100_000, 2);
        // The reset timer may already be running with the former cycle length, so it is removed
        // for the new length to count.
        TimerManager.Instance.RemoveTimer(TimerIds.HOST_OFFER_RESET_TIMER);
        PlantTables(1);
        // One table is below the minimum of two rows.
        Assert.Null(OfferAfter(1));

        PlantTables(1, 1);
        List<string?> offers = [OfferAfter(1)];
        for (int i = 0; i < 3; i++)
        {
            Assert.Null(OfferAfter(Defaults.HostOfferDuration));
            offers.Add(OfferAfter(Defaults.HostOfferCooldown));
        }

        // The first pick may be either row, and then they alternate. The fourth entry is null
        // because three offers fill the cycle, and Join turns it into the trailing space.
        Assert.Contains(string.Join(' ', offers), (string[])["a b a ", "b a b "]);
        Assert.NotNull(OfferAfter(100_000));
    }

    [Fact]
    public void AnEventHasOffersAndACountOfItsOwn()
    {
        Design.AdOffers = [Row("home"), Row("event", min: "event-beach")];
        Host.PickNextAdOffer();

        Game.State.CurrentLocationId = "event-beach";
        Assert.Equal((null, 0), (Host.ActiveOffer, Host.CurrentCycleAdOfferCount));
        Assert.Equal("event", Host.PickNextAdOffer()?.Key);

        Game.State.CurrentLocationId = "1";
        // The offer picked in the event neither replaced the one at home nor added to its count.
        Assert.Equal(("home", 1), (Host.ActiveOffer?.Key, Host.CurrentCycleAdOfferCount));
    }

    [Fact]
    public void EveryOfferOfTheOrdinaryGameGivesSomethingWhereItFirstComes()
    {
        // Going up by location means that each offer is claimed before later locations are
        // unlocked, at the earliest point it can come.
        foreach (AdOfferSetting offer in Design.AdOffers.Where(row => !EventManager.IsEventId(row.MinLocation))
            .OrderBy(row => row.MinLocation))
        {
            Game.State.Unlocked(offer.MinLocation);
            double before = Holdings();

            Host.ClaimOffer(offer, AdOfferManager.ClaimedByAd);

            Assert.True(Holdings() > before, $"{offer.Key} gave nothing.");
            Popups.RemoveAll();
            Game.Step();
        }

        // Sums up every kind of reward, so any gain shows, whatever the offer's type.
        double Holdings() => Game.State.Gems + Game.State.Tokins + Cash + Game.State.InventoryState.Values.Sum()
            + Game.State.ActiveConsumableBoosts.Sum(boost => boost.TimeLeft);
    }

    [Fact]
    public void TheHostWaitsForTheScreensWalksInAndPaysForAVideoThatOutlastsHerOffer()
    {
        AdOfferCharacterController host = World.FindActive<AdOfferCharacterController>()!;
        Popups.Create<PopupQuitGame>();
        StartOffer(gemPrice: 0);
        Game.Run(3, frame: 0.1);
        // While another screen is open the host stays away, though her offer is already active.
        Assert.False(host.IsShowing);
        Popups.HideAll();
        Game.Run(3, frame: 0.1);

        Press(Game.World.FindWidget("Host offer"));
        // Five seconds are left when the video starts, so the offer runs out during it and must
        // still pay its 7 tokins.
        TimerManager.Instance.SetTimeLeft(TimerIds.HOST_OFFER_TIMER, 5);
        Tap("label-watch");
        Game.WatchVideo();
        Game.Run(6, frame: 0.1);

        Assert.Equal((7, false), (Game.State.Tokins, host.IsShowing));
        Assert.Equal("Ad", Assert.Single(Game.Analytics.Named("ad_offer_claim"))["source"]);
    }

    [Theory]
    [InlineData(25, 0, 7)]
    [InlineData(10, 10, 0)]
    public void GemsBuyTheOfferOnceAndAVisitToTheStoreKeepsIt(int gems, int gemsAfter, int tokinsAfter)
    {
        Cheats.SetGems(gems);
        StartOffer(gemPrice: 25);
        PopupAdOffer.ShowActiveOffer();

        Tap("Pay");
        // No tokins means that 10 gems could not pay the price of 25, so the popup leads to the
        // store.
        if (tokinsAfter == 0)
            Tap("label-to-the-store");
        // A second press while the popup is closing or hidden must not pay again. With 25 gems it
        // leaves 0 gems and 7 tokins, not 14.
        Popups.Find<PopupAdOffer>()!.PayGemsClicked();

        Assert.Equal((gemsAfter, tokinsAfter, tokinsAfter == 0), (Game.State.Gems, Game.State.Tokins, Host.IsAdOfferActive));
        Assert.False(Popups.IsVisible(nameof(PopupAdOffer)));
    }

    [Fact]
    public void ClosingTheScreenTurnsTheOfferDownAndItsBannerGoes()
    {
        StartOffer(gemPrice: 0);
        Game.Run(0.5);
        Game.World.Tap(World.FindActive<AdOfferAlertController>()!.Alert!);
        Game.Run(0.5);

        // Closing without a choice counts as a refusal: the offer ends and is remembered as the
        // previous one.
        Game.World.PressKey(Key.Escape);
        Game.Run(0.5);

        Assert.Equal(("treat", false), (Game.State.PreviousAdOffer, Host.IsAdOfferActive));
        Assert.Null(World.FindActive<AdOfferAlertController>()!.Alert);
    }

    private static AdOfferSetting Row(string key, string min = "1", string max = "8") =>
        new() { Key = key, mRewardType = "Buds", mRewardValue = "7", MinLocation = min, MaxLocation = max, Weight = 1 };

    private static void StartOffer(int gemPrice)
    {
        // A single row leaves the pick no choice, and the price is then set on the picked offer.
        Design.AdOffers = [Row("treat")];
        Host.PickNextAdOffer()!.GemPrice = gemPrice;
    }

    private string? OfferAfter(double seconds)
    {
        // Moving the timers alone isn't enough; the frame after it lets the game react to those
        // that ran out.
        TimerManager.Instance.AdvanceTimers(seconds);
        Game.Step();
        return Host.ActiveOffer?.Key;
    }
}
