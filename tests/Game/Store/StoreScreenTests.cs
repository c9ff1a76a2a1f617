/*
 * Checks the store screen: where tabs and links lead, what a tap can reach, when the sale icon
 * appears and what the ticking clocks allocate. The tests mostly drive widgets by name or
 * position, then read the popups, the state and the recorded analytics.
 */
namespace Greenstack.Tests;

public sealed class StoreScreenTests : StoreTest
{
    [Theory]
    [InlineData("store-tab-crates", "Crates")]
    [InlineData("store-tab-boosts", "Boosts")]
    [InlineData("store-gems", "Gems")]
    [InlineData("store-elixir", "Tokins")]
    public void ATabBringsItsSectionIntoViewAndTurnsGold(string tab, string section)
    {
        PopupStore store = OpenStore();
        Tap(tab);
        Game.Run(0.1);

        Assert.Equal(tab, Assert.Single(store.Owner.FindAllBelow<StoreTab>(), each => each.Tone == Tone.Gold).Name);
        // A single event means that neither opening the store nor scrolling past other sections
        // was logged as a visit.
        Assert.Equal(section, Assert.Single(Game.Analytics.Named("store_section_open"))["Section"]);
    }

    [Theory]
    [InlineData(20, 0, 110)]
    [InlineData(19, 19, 0)]
    public void ElixirIsSoldForGemsAfterAQuestion(int gems, int gemsLeft, int elixir)
    {
        // The price is 20 gems: with 20 the player gets 110 elixir and keeps no gems, with 19
        // nothing is spent and PopupLazyPurchase appears.
        State.mFreeGems = gems;
        Tap("MoreElixir");
        Tap("elixir-1");
        Tap("Confirm");

        Assert.Equal((gemsLeft, elixir), (State.Gems, State.Tokins));
        Assert.Equal(elixir == 0, Popups.IsVisible(nameof(PopupLazyPurchase)));
    }

    [Fact]
    public void NothingIsBoughtThroughTheAwning()
    {
        PopupStore store = OpenStore(PopupStoreGoToSelection.Gems);
        Vector2 awning = store.Owner.FindAllBelow<Image>().Single(image => image.Sprite?.Name == "ui/awning").ScreenRect.Center;
        // The tap proves something only if a button really lies under the awning.
        Assert.Contains(store.Owner.FindAllBelow<Button>(), button => button.ScreenRect.Contains(awning));

        Game.World.TapAt(awning);
        Game.Run(0.5);

        Assert.Same(store, Popups.TopPopup);
    }

    [Fact]
    public void TheLinkForManagersScrollsToTheirCratesPastAnyOwnedChests()
    {
        foreach (StoreChestSetting chest in Design.StoreChests)
            InventoryManager.Required.AddItem(chest.Key, 1);

        ManagerCratesButton.GoToStoreCrates();
        Game.Run(0.5);

        Assert.True(RandomHand.CanReach(Game.World.FindWidget("chest-Manager1")));
        Assert.True(RandomHand.CanReach(Game.World.FindWidget("chest-Manager2")));
        Assert.Equal("Crates", Assert.Single(Game.Analytics.Named("store_section_open"))["Section"]);
    }

    [Fact]
    public void TheIconOfTheWeeklySaleShowsOnItsDaysOnly()
    {
        Game.Services.ContentServer.FollowsCalendar = true;
        Game.Restart().FinishBoot();
        List<DayOfWeek> saleDays = [];
        // Fourteen passes of just over a day meet two Fridays and two Saturdays. The expected
        // order also needs a first check that isn't on a Saturday.
        for (int day = 0; day < 14; day++)
        {
            Game.StayAway(TimeSpan.FromDays(1) + TimeSpan.FromMinutes(1));
            Game.Run(1);
            if (OfferIconController.Required.OffersBeingShown.Any(icon => icon.Name == "SaleOffer"))
                saleDays.Add(TimeManager.NowDateTime.DayOfWeek);
        }

        Assert.Equal([DayOfWeek.Friday, DayOfWeek.Saturday, DayOfWeek.Friday, DayOfWeek.Saturday], saleDays);
    }

    [Fact]
    public void TheOpenStoreLeavesNoGarbageWhileItsClocksTick()
    {
        StartSale(limit: 1);
        PopupStore store = OpenStore();
        // A warm-up, so that one-time allocations don't count in the measured run.
        Garbage.Of(Tick, times: 10);
        List<string> before = store.Owner.Texts();

        Assert.Equal(0, Garbage.Of(Tick, times: 30));
        // Unchanged texts would mean that the clocks stood still and the zero proved nothing.
        Assert.NotEqual(before, store.Owner.Texts());

        // Moves the state's time and the timers on together by one, and forces the layout so that
        // its allocations are measured too.
        void Tick()
        {
            State.TrackedTs++;
            TimerManager.Instance.AdvanceTimers(1);
            store.RootCanvas.ForceLayout();
        }
    }
}
