/*
 * Follows an event's offers from the HUD and the store through purchase, delivery and expiry. Each
 * test joins an event through the base class, then taps the real buttons or calls the managers,
 * and reads the outcome from the player's state, the visible screens and the recorded analytics.
 * Offers run on game time, so the tests let the game run before they look at the HUD.
 */
namespace Greenstack.Tests;

public sealed class EventOfferScreenTests : EventTest
{
    /// <summary>
    /// Reads the ids from the HUD's own items and not from the event's record, so it gives what the
    /// player sees, in the order shown.
    /// </summary>
    private static IEnumerable<string> OffersOnTheHud =>
        HUDController.Required.Offers.Find<EventActiveHUD>()!.Offers.Select(shown => shown.State.OfferId);

    [Fact]
    public void AGemOfferFromTheStoreIsPaidOnceAndLeadsBackThere()
    {
        EventState record = Join();
        Game.State.AddGems(500, false, "test");
        int gems = Game.State.Gems;
        Game.World.Tap("feature-store");
        PopupEventStore store = WaitForScreen<PopupEventStore>();
        Game.World.Tap(store.Owner.FindBelow<EventOfferUI>()!);
        PopupEventOffer screen = WaitForScreen<PopupEventOffer>();

        // Two presses in a row stand for a double tap. The second must not charge again: the gems
        // drop by 120 in total and just one purchase is reported.
        screen.BuyClicked();
        screen.BuyClicked();
        Game.Run(0.5, frame: 0.1);

        Assert.Equal((gems - 120, 2f), (Game.State.Gems, record.ProfitBoostMultiplier));
        Assert.Equal("Store", Assert.Single(Game.Analytics.Named("event_offer_purchased"))["source"]);
        Assert.Same(store, Popups.TopMostPopup);
        // The bought offer must vanish from both the store and the HUD, leaving the pack in each.
        Assert.Equal(["beach-pack"], store.Owner.FindAllBelow<EventOfferUI>().Select(card => card.Name));
        Assert.Equal(["beach-pack"], OffersOnTheHud);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TooFewGemsLeadToTheEventStoresGemsAndBuyNothing(bool isFromStore)
    {
        EventState record = Join();
        // Emptying the balance makes any gem price too high, whatever the offer costs.
        Game.State.DeductGems(Game.State.Gems, "test", "test", false);
        Game.World.Tap(isFromStore ? "feature-store" : "beach-profit");
        if (isFromStore)
            Game.World.Tap(WaitForScreen<PopupEventStore>().Owner.FindBelow<EventOfferUI>()!);

        WaitForScreen<PopupEventOffer>().BuyClicked();
        WaitForScreen<PopupLazyPurchase>().Owner.FindBelow<LazyPurchaseStoreButton>()!.Click();
        WaitForScreen<PopupEventStore>();

        // The last report is the one that counts, since the path through the store has already
        // opened it once before the purchase was tried.
        Assert.Equal("Gems", Game.Analytics.Named("event_store_section_open")[^1]["Section"]);
        Assert.Empty(record.PurchasedEventOffers);
    }

    [Theory]
    [InlineData("there", "Boost x1, Gems x500, Instant income x2")]
    [InlineData("at home", "Boost x1, Gems x500, Instant income x2")]
    [InlineData("at home after its end", "Gems x500, Instant income x2")]
    [InlineData("at home after its prize", "Gems x500, Instant income x2")]
    public void AnEventPackGivesAndShowsWhatIsStillOfUseWhereverItIsDelivered(string place, string cards)
    {
        EventState record = Join();
        EarnGoals(record, 1);
        if (place != "there")
        {
            Game.World.Tap("LeaveEvent");
            ArriveAt("1");
        }

        // Matches both "after its end" and "after its prize", so the prize case also ends the
        // event first and then collects its rewards.
        if (place.Contains("after"))
            record.EventSetting!.EndTimestamp = TimeManager.Time;
        if (place.EndsWith("prize"))
            Events.CollectRewardsForEvent(record);
        // Screens are closed before the balances are noted, so that the differences below come
        // from the pack alone.
        CloseScreens();
        (int gems, int boosts) = (Game.State.Gems, InventoryManager.Required.CountItem("coins-4h"));

        IAPManager.Instance.BuyProductID("event-pack", null, null);
        Game.Run(1);
        Game.World.Tap("test-store-buy");

        // The boost is shown only while the event lasts, whether the player is there or at home.
        // The gems and the two instant incomes are given in all four cases.
        Assert.Equal(cards, Game.UnpackPurchase());
        Assert.Equal((gems + 500, boosts + 2), (Game.State.Gems, InventoryManager.Required.CountItem("coins-4h")));
    }

    [Fact]
    public void TheHudShowsTheFirstTwoOffersAndMovesUpWhenBothRunOutAtOnce()
    {
        EventState record = Join();
        record.LocationState.Prestige();
        EventOfferManager.Instance.RefreshOffers(record);
        Game.Run(0.2);
        Assert.Equal(["beach-profit", "beach-pack"], OffersOnTheHud);

        // A start time of 1 lies far in the past, so both visible offers run out in the same
        // moment and the third has to take the first place.
        record.EventOffers[0].StartedTimestamp = record.EventOffers[1].StartedTimestamp = 1;
        Game.Run(0.2);
        Assert.Equal(["beach-growth"], OffersOnTheHud);

        CloseScreens();
        Game.World.Tap("LeaveEvent");
        ArriveAt("1");
        Assert.Empty(OffersOnTheHud);
    }

    [Fact]
    public void AnOfferOpensByItselfOnceTheShopIsRunningAndAllPrizesAreCollected()
    {
        EventState record = Join();
        Assert.Empty(Game.Analytics.Named("event_special_offer_view"));
        // Four planted tables get the shop running, which leaves the uncollected cup prize as the
        // thing that holds the offer back in the first two visits.
        for (int table = 1; table <= 4; table++)
            record.LocationState.Plant(table, "shellabelle", level: 1);
        GameSettings design = GameSettingsManager.Instance.Settings;
        design.Tournaments = [.. design.Tournaments, new() { Key = "over", StartTimestamp = 1, EndTimestamp = 2 }];
        // The cup ended long ago, and a score of 5 with no rewards collected leaves a prize
        // waiting.
        var wonCup = new TournamentEventState("over") { JoinedTimestamp = 1, Leaderboard = new() { PlayerScore = 5 } };
        Game.State.AllTournamentState[wonCup.Key] = wonCup;
        VisitTwice();
        Assert.Empty(Game.Analytics.Named("event_special_offer_view"));

        wonCup.HasCollectedRewards = true;
        VisitTwice();
        // Two visits follow the collection but a single view is expected, so the offer must not
        // open by itself again on the second.
        Assert.Equal("Interstitial", Assert.Single(Game.Analytics.Named("event_special_offer_view"))["source"]);

        // Each visit is a short absence followed by 125 seconds of play, which leaves time for
        // screens that open by themselves. They are closed at the end so that none blocks the next
        // visit.
        void VisitTwice()
        {
            for (int visit = 0; visit < 2; visit++)
            {
                Game.StayAway(TimeSpan.FromSeconds(5));
                Game.Run(125, frame: 0.25);
                CloseScreens();
            }
        }
    }
}
