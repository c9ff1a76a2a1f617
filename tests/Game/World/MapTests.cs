/*
 * Covers the map and the popups around it: buying towns and countries, renovating, collecting or
 * boosting with a video, and what a shop earns while the map is open. Tests set cash, unlocked
 * towns and tables directly in game.State, then act through a popup or a tap, run game time and
 * compare the state afterwards. Towns 1 and 2 lie in country 1 and town 3 in another, and cash
 * belongs to a country, so several checks are about which country pays or receives. OpenMapAndTap
 * and TapAndWatch hold the waits between taps.
 */
namespace Greenstack.Tests;

public sealed class MapTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    /// <summary>
    /// Stays country 1 wherever the player is, so it still names the paying country after a flight
    /// abroad.
    /// </summary>
    private CountryState Home => game.State.FindOrCreateCountryState("1");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShopEarnsItsRateOnceWhileTheMapIsOpenHoweverThatCloses(bool isRemoved)
    {
        GrowLocationState shop = game.State.CurrentLocationState;
        shop.Plant(1, "emerald", level: 20);
        game.TravelTo("1");
        game.Run(40, frame: 0.2);
        // Product can be in three places: sold from the dispensary, waiting at the tables or
        // riding in the cart. Leaving one out would make a mere transfer look like a gain or loss.
        double Stock() => shop.Dispensary.Balance + shop.Plots.Sum(plot => plot.ProductionAmount)
            + game.World.Root.FindBelow<CartController>()!.LoadedCount;
        (double cash, double stock) = (Home.Cash, Stock());
        double ready = shop.Dispensary.Balance + game.World.Root.FindBelow<CartController>()!.LoadedCount;

        PopupMap map = Popups.Create<PopupMap>();
        game.Run(100, frame: 0.2);
        // Nothing is paid while the map is open; the 100 seconds are settled when it closes.
        Assert.Equal(cash, Home.Cash);
        if (isRemoved)
            map.close();
        else
            map.Hide();
        // A step of zero seconds lets the closing take effect without adding income for further
        // time.
        game.Step(0);

        // Cash divided by the rate gives the seconds paid for: 100 if the shop earned once, 200 if
        // it were paid twice.
        Assert.Equal(100, (Home.Cash - cash) / shop.Rate(), tolerance: 0.01);
        Assert.True(Stock() <= stock + 1e-6, "What was harvested meanwhile would be sold on top of the rate.");
        Assert.True(shop.Dispensary.Balance <= ready + 1e-6, "What was fetched meanwhile would be sold on top of the rate.");
        Assert.False(GameStateManager.Instance.EnableConstantUpdate);
        Assert.Equal(SoundManager.ShopTrack, SoundPlayer.Current.MusicName);
        Assert.Equal("Map-Theme", game.Sound.Played.Last(name => SoundClip.All[name].Loops));
    }

    [Fact]
    public void TheBannerLeadsToBuyingTheSecondTownAndFlyingThere()
    {
        // The 5 on top must be left over after the purchase, which shows that exactly the price
        // was taken.
        Home.AddCash(GameSettingsManager.Instance.FindLocation("2")!.UnlockCost + 5);
        game.Run(0.5);

        game.World.Tap(game.World.Root.FindBelow<MapButtonController>()!.alertInstance!);
        game.Run(0.5);
        game.World.Tap("label-unlock");
        game.Run(2);

        Assert.Equal(("2", 5), (game.State.CurrentLocationId, Home.Cash));
        Assert.Equal("2", Assert.Single(game.Analytics.Named("unlock_location"))["Location"]);
        // Restarting as if killed shows that the purchase had already been saved.
        Assert.True(game.Restart(killed: true).FinishBoot().State.CurrentLocationState is { LocationId: "2", IsUnlocked: true });
    }

    [Fact]
    public void ACountryIsPaidForOnceAndWithThePreviousCountrysCash()
    {
        CountrySetting lumenda = GameSettingsManager.Instance.FindCountry("2")!;
        PopupCountryDetails offer = Popups.Create<PopupCountryDetails>();
        offer.ShowCountryUnlockPopup(lumenda);
        // Without cash this attempt unlocks nothing and opens the lazy purchase for Home, the
        // country that has to pay.
        offer.PopupCountryPurchase();
        Assert.Same(Home, Popups.Find<PopupLazyPurchase>()!.CountryState);
        Assert.False(game.State.FindOrCreateCountryState("2").IsUnlocked);

        // Cash for two purchases and two calls in a row: a second charge would leave Home with 0
        // instead of one UnlockCost.
        Home.AddCash(2 * lumenda.UnlockCost);
        offer.PopupCountryPurchase();
        offer.PopupCountryPurchase();
        game.Run(3);

        Assert.Equal(
            ("3", 0, lumenda.UnlockCost), (game.State.CurrentLocationId, game.State.CurrentCountryState.Cash, Home.Cash));
        Assert.False(game.State.FindLocationState("4")!.IsUnlocked);
        // The first town comes with the country, so its single unlock event reports a cost of 0.
        Assert.Equal(0, Assert.Single(game.Analytics.Named("unlock_location"))["UnlockCost"]);
    }

    /// <summary>Otherwise they pay the highest price so far for a shop that earns nothing.</summary>
    [Theory]
    [InlineData(nameof(PopupMapDetails))]
    [InlineData(nameof(PopupCountryDetails))]
    public void WhoHasNothingToPlantIsToldBeforeBuyingAShop(string offer)
    {
        string warning = LocalizationController.Format("popup-map-no-seeds");
        Popups.Create(offer);
        game.Step();
        Assert.DoesNotContain(warning, Popups.Owner.Texts());

        // Uses up the seeds while the popup is open, so the warning has to appear without the
        // popup being created anew.
        game.State.CurrentLocationState.PlantAllSeeds();
        game.Step();

        Assert.Contains(warning, Popups.Owner.Texts());
    }

    [Theory]
    [InlineData("1", "2")]
    [InlineData("2", "2")]
    [InlineData("3", "3")]
    [InlineData("4", "3")]
    [InlineData("5", "4")]
    public void TheMapOpensOnTheShopWithTheCountryThatCanBeBoughtInSight(string shop, string country)
    {
        foreach (int town in Enumerable.Range(1, int.Parse(shop)))
            game.State.Unlocked($"{town}");
        game.TravelTo(shop);
        CountryState forSale = game.State.FindOrCreateCountryState(country);
        // The price goes to the country that pays, which is not the one for sale; otherwise the
        // offer would not be affordable.
        forSale.PayingCountry!.AddCash(forSale.Setting!.UnlockCost);

        game.World.Tap("feature-map");
        game.Run(1);

        // Takes 130 units off one edge, so that a tile lying only in that strip does not count as
        // in sight.
        Rect view = Popups.Find<PopupMap>()!.ScrollRect.ScreenRect.Shrink(new Edges(0, 130, 0, 0));
        Assert.True(view.Contains(game.World.FindWidget($"Tile {shop}").ScreenRect.Center));
        Assert.True(view.Contains(game.World.FindWidget($"Unlock country {country}").ScreenRect.Center));
    }

    [Fact]
    public void TheAirshipNeverHangsOverANameOrItsCash()
    {
        foreach (int town in Enumerable.Range(1, 8))
            game.State.Unlocked($"{town}");
        PopupMap map = Popups.Create<PopupMap>();
        game.Run(1);
        PivotPicture ship = map.Owner.FindBelow<Airship>()!.FindAllBelow<PivotPicture>()[^1];
        Rect Place() => ship.LocalToScreen.Apply(ship.Sprite!.Bounds);
        List<PopupMapTile> towns = map.Owner.FindAllBelow<PopupMapTile>();
        // The labels are measured once, before the flight, while Place is worked out anew at each
        // call because the ship moves.
        Rect[] words = [.. towns.SelectMany(town => town.FindAllBelow<Label>()).Select(label => label.ScreenRect)];
        Rect lastTown = towns.Single(town => town.LocationId == "8").ScreenRect;

        // The condition doubles as the check: it tests for an overlap whenever it is evaluated,
        // and ends the run once the ship has passed the lower edge of town 8.
        game.RunUntil(
            () =>
            {
                Assert.DoesNotContain(words, word => word.Overlaps(Place()));
                return Place().Top > lastTown.Bottom;
            },
            atMostSeconds: 100,
            frame: 0.1);
    }

    [Fact]
    public void TheNewsOfABoughtTownCanBeReadBeforeTheJourney()
    {
        Home.AddCash(1e15);
        Popups.Create<PopupMap>();
        PopupMapDetails offer = Popups.Create<PopupMapDetails>();
        offer.Show("2");

        offer.PopupPurchase();

        // The message is up 1.3 seconds after the purchase, and 3 seconds later the player has
        // arrived.
        game.Run(1.3);
        Assert.Equal("Snowmelt is yours!", OverlayMessageManager.Required.ShownText);
        game.Run(3);
        Assert.Equal("2", game.State.CurrentLocationId);
    }

    [Fact]
    public void ATownOfALockedCountryIsNotForSale()
    {
        GrowLocationState rustrock = game.State.FindOrCreateLocationState("4");
        // So much cash rules out the price as the reason for the refusal; only the locked country
        // is left.
        rustrock.CountryState.AddCash(1e60);

        Assert.False(rustrock.TryUnlock());
    }

    [Fact]
    public void ATileNamesWhatIsMostUrgent()
    {
        GrowLocationState shop = game.State.Unlocked("2");
        Assert.Equal("map-alert-no-income", PopupMapTile.AlertOf(shop));
        shop.Plant(1, "emerald", level: 200);
        // Tables and dispensary are far ahead of the untouched processing room, which makes that
        // room the bottleneck.
        shop.Dispensary.AddLevels(200);
        Assert.Equal("map-alert-processing", PopupMapTile.AlertOf(shop));
        // The slow processing room is left as it is, so this alert has to outrank it, just as the
        // renovation below has to outrank the finished expansion.
        TimerManager.Instance.SetTimeLeft(shop.ExpansionTimerKey, 0);
        Assert.Equal("map-alert-expansion", PopupMapTile.AlertOf(shop));
        Home.AddCash(shop.NextPrestige!.Cost);
        Assert.Equal("map-alert-renovation", PopupMapTile.AlertOf(shop));
    }

    [Fact]
    public void RenovatingAnotherTownFromTheMapKeepsItsWaitingCashAndEndsThere()
    {
        game.OpenShop("1");
        GrowLocationState snowmelt = game.State.Unlocked("2");
        snowmelt.UncollectedCash = 77;
        // Exactly the price is added, so the 77 found in Home.Cash after the purchase can only be
        // the town's waiting cash.
        Home.AddCash(snowmelt.NextPrestige!.Cost);
        OpenMapAndTap("popup-map-renovations");

        Popups.Owner.FindAllBelow<PopupMapPrestigeListItem>()[1].PrestigeButton.Click();
        game.Run(0.5);
        double waitingAtHome = game.State.CurrentLocationState.UncollectedCash;
        Popups.Find<PopupPrestige>()!.PrestigePurchaseButton.Click();
        Assert.Equal((1, 77), (snowmelt.PrestigeCount, Home.Cash));
        game.Run(1);
        game.World.PressKey(Key.Escape);
        game.Run(2);

        Assert.Equal("2", game.State.CurrentLocationId);
        // More than the sum rather than equal to it, since shop 1 may go on earning after
        // waitingAtHome was read.
        Assert.True(Home.Cash > 77 + waitingAtHome);
        Assert.Equal(1, game.State.FindLocationState("1")!.AssignedPlotCount);
        Assert.False(Popups.IsSomethingBeingShown);
    }

    [Fact]
    public void TheRenovationScreenCountsTheTablesOfTheTownItShows()
    {
        // Sets town 2 apart from town 1, so that cards counted for the player's current town would
        // differ from those expected.
        game.State.Unlocked("2").PrestigeCount = 2;
        PopupPrestige.ShowFor("2");
        string[] seenFromHome = CardTexts();
        Popups.HideAll();
        game.TravelTo("2");

        PopupPrestige.ShowFor("2");

        Assert.Equal(CardTexts(), seenFromHome);

        static string[] CardTexts() =>
            [.. Popups.Find<PopupPrestige>()!.Owner.FindAllBelow<RenovationCard>().SelectMany(card => card.Texts())];
    }

    [Fact]
    public void OnlyTheCashOfItsOwnCountryPutsARenovationInReach()
    {
        GrowLocationState neonport = game.State.Unlocked("3");
        // With the current shop at its last prestige level, it offers no renovation itself. Town 3
        // could still be renovated, but Home's cash is of the wrong country.
        while (!game.State.CurrentLocationState.IsMaxPrestigeLevel)
            game.State.CurrentLocationState.PrestigeCount++;
        Home.AddCash(10 * neonport.NextPrestige!.Cost);

        Assert.Null(MapQuery.FindRenovationInReach());
        Assert.False(game.State.CurrentLocationState.TryRenovate());
    }

    [Fact]
    public void TheBackKeyClosesASheetBeforeTheMap()
    {
        OpenMapAndTap("popup-map-renovations");

        game.World.PressKey(Key.Escape);

        Assert.True(Popups.Find<PopupMap>() is { IsVisible: true, PrestigeBarRoot.Active: false });
    }

    [Fact]
    public void AVideoDoublesOrBoostsThisCountryOnly()
    {
        GrowLocationState town = game.State.Unlocked("2");
        game.State.Unlocked("3").UncollectedCash = 9;
        // So far only town 3 has cash waiting, and it lies abroad, so CollectAll has nothing to
        // double and must not start a video.
        OpenMapAndTap("popup-map-collect-double");
        game.World.Tap("CollectAll");
        Assert.False(AdManager.Instance.IsVideoShowing);

        town.UncollectedCash = 500;
        game.Run(0.5);
        TapAndWatch("CollectAll");
        TapAndWatch("popup-map-boost-all");

        // The 500 are paid twice over, giving 1000, while the 9 abroad stay uncollected.
        Assert.Equal((1000, 9), (Home.Cash, game.State.AllNonEventLocationState.Sum(town => town.UncollectedCash)));
        Assert.Equal([2, 2, 1], ((string[])["1", "2", "3"]).Select(GlobalAdBoostManager.Instance.ActiveProfitMultiplier));
    }

    [Fact]
    public void AVideoDoublesTheWaitingCashEvenIfAnAbsenceDuringItHasPaidThatOut()
    {
        // One second's income serves as the unit, so the amounts below read as seconds.
        double second = game.OpenShop("1").Rate();
        game.State.Unlocked("2").UncollectedCash = 10_000 * second;
        game.State.Unlocked("3");
        OpenMapAndTap("popup-map-collect-double");
        game.World.Tap("CollectAll");

        game.StayAway(TimeSpan.FromSeconds(600));
        game.WatchVideo();

        // Twice the 10,000 waiting when the video began, plus 600 for the absence. Doubling only
        // what is left after the absence would miss about 10,000.
        Assert.Equal(20_600, Home.Cash / second, tolerance: 50);
    }

    [Theory]
    [InlineData("CollectAll", 1000, 1)]
    [InlineData("popup-map-boost-all", 0, 2)]
    public void AVideoPaysTheCountryForWhichItWasWatchedAlthoughThePlayerHasLeftIt(string button, double cash, float boost)
    {
        game.State.Unlocked("2").UncollectedCash = 500;
        game.State.Unlocked("3").UncollectedCash = 9;
        OpenMapAndTap("popup-map-collect-double");
        var late = new TaskCompletionSource<HttpResponseMessage>();
        // Holds back the answer to the time request, so that it arrives only after the player has
        // flown abroad; null leaves other requests alone.
        game.Intercept = request => $"{request.RequestUri}".Contains("session/time") ? late.Task : null;
        game.World.Tap(button);
        game.World.SetPaused(true);
        game.World.SetPaused(false);
        game.WatchVideo();
        Popups.HideAll();
        game.TravelTo("3");
        double abroad = game.State.CurrentCountryState.Cash;

        game.Intercept = null;
        TestGame.Deliver(late, $$"""{"data":{},"time":{{game.Services.Backend.Now}}}""");
        game.Run(1);

        // Collecting pays 2 x 500 = 1000 to Home and boosts nothing; boosting pays 0 and gives
        // town 2 a multiplier of 2. Country and cash abroad stay untouched either way.
        Assert.Equal((cash, abroad), (Home.Cash, game.State.CurrentCountryState.Cash));
        Assert.Equal([boost, 1], ((string[])["2", "3"]).Select(GlobalAdBoostManager.Instance.ActiveProfitMultiplier));
        Assert.Contains("Solmere", OverlayMessageManager.Required.ShownText);
    }

    [Fact]
    public void TheRestingMapLeavesNoGarbage()
    {
        foreach (int town in Enumerable.Range(1, 8))
            game.OpenShop($"{town}");
        // Saving would allocate memory at its own times and spoil the count.
        GameStateSaveManager.Instance.Enabled = false;
        GameSettingsManager.Instance.Defaults.DealHUDShowDelay = 0;
        Popups.Create<PopupMap>();
        // One list is reused for all steps, since a new one per frame would itself be garbage.
        var picture = new DrawList();

        // Twenty seconds in, an offer joins the HUD below the map.
        Garbage.Of(() => game.World.Step(TestGame.Frame, picture), times: 1300);

        // Only these 300 steps are judged; the 1300 before them let caches and buffers grow to
        // their lasting size.
        Assert.Equal(0, Garbage.Of(() => game.World.Step(TestGame.Frame, picture), times: 300));
    }

    private void OpenMapAndTap(string button)
    {
        game.World.Tap("feature-map");
        game.Run(0.5);
        game.World.Tap(button);
        game.Run(0.5);
    }

    /// <summary>
    /// The waits let the video open after the tap, and its reward arrive before the caller checks
    /// it.
    /// </summary>
    private void TapAndWatch(string button)
    {
        game.World.Tap(button);
        game.Run(0.5);
        game.WatchVideo();
        game.Run(0.5);
    }
}
