/*
 * Covers the featured package deal: how it is picked, when its icon and popup appear, what it
 * contains and what a purchase grants. The constructor unlocks the second location and runs a
 * frame, after which the tests take the current deal from the manager or set its key themselves.
 * Purchases go through the test store's dialog, and the analytics events tell how often a deal was
 * shown.
 */
namespace Greenstack.Tests;

public sealed class FeaturedDealTests : StoreTest
{
    public FeaturedDealTests()
    {
        State.FindOrCreateLocationState("2").Unlock();
        Game.Step();
    }

    private static FeaturedDealManager Deals => FeaturedDealManager.Instance;

    private static bool HasIcon => OfferIconController.Required.OffersBeingShown.Any(icon => icon.Name == "FeaturedOffer");

    [Fact]
    public void APackageBoughtFromTheHudIsGrantedWholeAndMakesRoomForTheNext()
    {
        StorePackageSetting starter = Deals.FeaturedStorePackage!;
        Assert.False(HasIcon);
        // The icon is withheld for a set delay after the start, so the game has to run a little
        // longer than that.
        Game.Run(Design.Defaults.DealHUDShowDelay + 2, frame: 0.25);
        Popups.HideAll();
        Tap("FeaturedOffer");
        Tap("Buy");
        Tap("test-store-buy");
        Game.Run(1);

        InventoryManager inventory = InventoryManager.Required;
        Assert.Equal((starter.Gems, starter.Tokins), (State.mPaidGems, State.Tokins));
        Assert.Equal((1, 1), (inventory.CountItem(starter.StoreChestKey), inventory.CountItem(starter.BoostKey)));
        Assert.Equal("HUD", Assert.Single(Game.Analytics.Named("special_offer_view"))["source"]);
        Assert.IsType<PopupPurchaseConfirmed>(Popups.TopMostPopup);
        Assert.True(Popups.IsVisible(nameof(PopupStore)));
        Assert.False(HasIcon);
        // The pick involves chance, so it is repeated to make it unlikely that a package still
        // eligible after its purchase goes unnoticed.
        Assert.All(Enumerable.Range(0, 30), _ => Assert.NotSame(starter, Deals.PickNextFeaturedDeal()));
    }

    [Fact]
    public void APurchaseCompletesEvenIfItsScreenHasClosed()
    {
        PopupPackageDeal.Open(Deals.FeaturedStorePackage, "Store");
        Tap("Buy");
        // Ends the deal while the store's dialog is open, which closes the package popup but not
        // the purchase already under way.
        TimerManager.Instance.SetTimeLeft(TimerIds.FEATURED_DEAL, 0);
        Game.Run(1);
        Assert.Null(Popups.Find<PopupPackageDeal>());

        Tap("test-store-buy");
        Assert.Equal(1, State.TotalPurchaseCount);
        Assert.Empty(Game.Analytics.Named("iap_process_fail"));
    }

    [Fact]
    public void APackageTellsManagerCardsFromStrainCardsAndABoostFromCash()
    {
        string[] manager = Lines("pack-manager");
        Assert.Contains("Rare manager cards", manager);
        // The general wording would make manager cards look like strain cards, which are a
        // different reward.
        Assert.DoesNotContain("Rare cards", manager);
        Assert.Contains("1 day of income without boosts", manager);
        Assert.Contains("Rare cards", Lines("pack-grower"));

        string[] Lines(string key) =>
            [.. PackageRewards.Of(Array.Find(Design.StorePackages, row => row.Key == key)!).Select(line => line.Description)];
    }

    [Fact]
    public void APackagesWorthIsNotShownWhileTheSameMoneyBuysMoreGemsThanUsual()
    {
        Assert.True(IsWorthShownFor("pack-starter"));
        Assert.False(IsWorthShownFor("pack-grower"));

        // Uses up the first-purchase bonus on gems, after which the package compares well enough
        // to show its worth.
        Buy("gems-2");
        Assert.True(IsWorthShownFor("pack-grower"));

        // A gem sale raises the bar again, this time even above the starter package, whose worth
        // was shown before.
        StartSale(limit: 1);
        Assert.False(IsWorthShownFor("pack-starter"));

        bool IsWorthShownFor(string key)
        {
            // Switches the current deal by key and opens a new popup, so that the seal is worked
            // out afresh for each question.
            State.CurrentFeaturedDeal = key;
            Popups.HideAll();
            Game.Run(1);
            PopupPackageDeal.Open(Deals.FeaturedStorePackage, "Store");
            Game.Run(1);
            return Popups.Find<PopupPackageDeal>()!.Owner.FindBelow<ValueSeal>() is not null;
        }
    }

    /// <summary>
    /// With 3, 1 and 0 the package of order 1 wins alone. If no order is positive, as with 0 and 0,
    /// all of them stay in the draw. An order of -1 takes part beside the lowest positive one, so
    /// with -1, 2 and 5 only the last drops out.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 1, 0 }, "1")]
    [InlineData(new[] { 0, 0 }, "0 1")]
    [InlineData(new[] { -1, 2, 5 }, "0 1")]
    public void TheLowestPositiveOrderWinsAmongThoseThatThePlayerMayBuy(int[] orders, string winners)
    {
        Design.StorePackages =
        [
            .. orders.Select((order, i) =>
                new StorePackageSetting { Key = $"{i}", SortOrder = order, MinLocation = "1", FeatureInStore = true }),
            new() { Key = "far", SortOrder = 1, MinLocation = "5", FeatureInStore = true },
            new() { Key = "paying", SortOrder = 1, MinLocation = "1", FeatureInStore = true, PayingPlayersOnlyString = "TRUE" },
        ];
        SortedSet<string> seen = [];
        for (int pick = 0; pick < 50; pick++)
        {
            // Clears the current deal so that each pick is made without regard to the one before.
            State.CurrentFeaturedDeal = "";
            seen.Add(Deals.PickNextFeaturedDeal()!.Key);
        }

        Assert.Equal(winners, string.Join(' ', seen));
    }

    [Fact]
    public void TheDealOpensByItselfAtMostOnceADayAndNotSoonAfterAPurchase()
    {
        Assert.False(OpensAfter(hours: 1));
        Assert.True(OpensAfter(hours: 24));
        Assert.False(UnaskedOffers.TryTakeTurn(), "No other offer may follow in the same sitting.");
        // Only about an hour after the popup opened by itself, the day is not over yet.
        Assert.False(OpensAfter(hours: 1));

        Buy("gems-1");
        // Two days after a purchase it is still too soon; the next 25 hours bring the wait to just
        // over three days.
        Assert.False(OpensAfter(hours: 48));
        Assert.True(OpensAfter(hours: 25));
    }

    /// <summary>
    /// Returns whether the deal's popup opened by itself within about two minutes after an absence,
    /// judged by a new view event. Other popups are closed each second, since one that stayed open
    /// could keep the deal from appearing.
    /// </summary>
    private bool OpensAfter(int hours)
    {
        int before = Game.Analytics.Named("special_offer_view").Count;
        Game.StayAway(TimeSpan.FromHours(hours));
        for (int second = 0; second < 125; second++)
        {
            Popups.HideAll();
            Game.Run(1, frame: 0.25);
        }

        return Game.Analytics.Named("special_offer_view").Count > before;
    }
}
