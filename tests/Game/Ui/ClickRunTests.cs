/*
 * Counts a payment whenever a click leaves the purse lighter than it was. Each test case boots a
 * game of its own with a full purse, brings up a screen, and hands a widget or a point to Hammer,
 * which clicks there at a steady pace and compares the purse before and after every click.
 * AssertPaysOnlyOnceSeen builds on Hammer for screens that change when a timer runs out. Points
 * are measured before the clicking starts, so the clicks go on falling on the same spot whatever
 * comes up under it.
 */
namespace Greenstack.Tests;

/// <summary>Keeps clicking on one spot, as an impatient player does, and counts how often that pays.</summary>
public sealed class ClickRunTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    /// <summary>
    /// The field initializer has already booted the game when this body runs, so there is a purse
    /// to fill.
    /// </summary>
    public ClickRunTests() => Purse.Fill(game);

    /// <summary>
    /// Looked up at each use and not kept, as each test case boots another game.
    /// </summary>
    private static PopupController Popups => PopupController.Required;

    private static GameSettingsManager Design => GameSettingsManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// At 15 seconds the three paces give 150, 75 and about 38 clicks, of which exactly one may
    /// pay.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void OneCrateIsBoughtHoweverLongTheClicksGoOn(double pace)
    {
        StoreDoor.Open(PopupStoreGoToSelection.Chest);
        game.Run(1);
        game.World.Tap(Popups.Owner.FindAllBelow<StoreChestListItem>()[0]);
        game.Run(1);

        Assert.Equal(1, Hammer(game.World.FindWidget("Buy"), pace));
    }

    /// <summary>
    /// The package itself is paid for before the counting starts, so Hammer must return 0. That the
    /// store is the topmost popup again shows that the clicks did close the screen above it.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void UnpackingAPackageBuysNothingInTheStoreBelow(double pace)
    {
        StoreDoor.Open(PopupStoreGoToSelection.DailyPromotion);
        IAPManager.Instance.BuyProductID(Design.Settings.StorePackages[0].StoreProductId, null, null);
        game.Run(1);
        game.World.Tap("test-store-buy");
        game.Run(1);

        Assert.Equal(0, Hammer(game.World.FindWidget("purchase-show-me"), pace));
        Assert.Same(Popups.Find<PopupStore>(), Popups.TopMostPopup);
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void ClicksThatBuyMissingCardsDoNotBuyTheElixirOfferedNext(double pace)
    {
        (game.State.Tokins, game.State.InventoryState) = (0, []);
        // With no tokins and an empty inventory the cards are sure to be missing. Paying for them
        // runs the callback, which puts up a second offer at once, under the same run of clicks.
        // That offer must still be open at the end.
        StrainSetting amber = Design.FindStrain("amber")!;
        LazyPurchase.OfferCards(amber, () => LazyPurchase.OfferElixir(15, () => { }));
        game.Run(1);

        Assert.Equal(1, Hammer(game.World.FindWidget("Pay"), pace));
        Assert.True(Popups.IsVisible(nameof(PopupLazyPurchase)));
    }

    /// <summary>
    /// There is no run of a second between opening and clicking here, unlike in the other tests, so
    /// the first clicks fall while the screen is still coming up.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void ClicksThatBeginWhileTheirScreenOpensPayOnce(double pace)
    {
        game.State.CurrentLocationState.Plant(1, "emerald");
        game.Run(0.1);
        game.World.Tap(GrowRoomController.Required.Plots[1].PBB.Button);
        Assert.Equal(1, Hammer(Popups.Owner.FindBelow<PickStrainListItem>()!.SelectButton, pace));

        Popups.Create<PopupBoostDetails>();
        game.Step();
        Assert.Equal(1, Hammer(game.World.FindWidget("label-watch"), pace, seconds: 2));
    }

    [Theory]
    [InlineData(PopupStoreGoToSelection.DailyPromotion)]
    [InlineData(PopupStoreGoToSelection.Chest)]
    [InlineData(PopupStoreGoToSelection.Coins)]
    [InlineData(PopupStoreGoToSelection.Gems)]
    public void NothingInTheStoreIsPaidTwice(PopupStoreGoToSelection shelf)
    {
        // The condition opens the shelf afresh for every index, because the last round may have
        // spent money, covered the store or changed its buttons. Three buttons thus take four
        // openings, the last of which ends the loop. Zero payments are allowed too, since a click
        // may lead to something other than a payment.
        for (int index = 0; OpenShelf() is { } buttons && index < buttons.Count; index++)
            Assert.InRange(Hammer(buttons[index], pace: 0.2, seconds: 3), 0, 1);

        List<Button> OpenShelf()
        {
            Popups.RemoveAll();
            Purse.Fill(game);
            StoreDoor.Open(shelf);
            game.Run(1, frame: 0.1);
            return Popups.Owner.FindAllBelow<Button>().FindAll(button => button.Pays && RandomHand.CanReach(button));
        }
    }

    /// <summary>
    /// Thirteen clicks in 4 seconds hold the popup back, and it must then appear within 2 seconds
    /// of quiet. Clicks that start 0.3 seconds after it appears must not pay either.
    /// </summary>
    [Fact]
    public void TheWelcomeWaitsForAPauseInTheClicksAndIgnoresTheFirstOnes()
    {
        game.OpenShop("1");
        game.StayAway(TimeSpan.FromHours(8));
        Assert.Equal(0, Hammer(Screen.Size / 2, pace: 0.3, seconds: 4));
        Assert.False(Popups.IsPopupVisible);

        game.RunUntil(() => Popups.IsVisible(nameof(PopupIdleIncome)), atMostSeconds: 2);
        game.Run(0.3);
        Assert.Equal(0, Hammer(Popups.Owner.FindBelow<GemButton>()!, pace: 0.2, seconds: 3));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void TheClicksThatOpenTheChoiceOfLanguageDoNotChoose(double pace)
    {
        Popups.Create<PopupSettings>();
        game.Run(1);
        // The count is of no interest here; what matters is that the list of languages opened and
        // that none was picked from it.
        Hammer(game.World.FindWidget("Language"), pace, seconds: 4);

        Assert.Equal(SupportedLanguage.English, LocalizationData.TableLanguage);
        Assert.True(Popups.IsVisible(nameof(PopupLanguage)));
    }

    [Fact]
    public void ClicksDuringTheSearchForASavedGameDoNotLoadIt()
    {
        EveryScreenTests.Open(game, nameof(PopupCloudSave));
        game.Run(1);
        // Found before Refresh starts the search, so that the clicks go to where the button was.
        // If it is still active afterwards, they did not set off the load.
        Widget load = game.World.FindWidget("popup-cloud-load");
        Popups.Find<PopupCloudSave>()!.Refresh();

        Hammer(load, pace: 0.2, seconds: 2);

        Assert.True(load.IsActiveInScene);
    }

    [Fact]
    public void ACrateIsBoughtOnceThoughASecondThumbKeepsOpeningItAgain()
    {
        StoreDoor.Open(PopupStoreGoToSelection.Chest);
        game.Run(1);
        Widget crate = Popups.Owner.FindAllBelow<StoreChestListItem>()[0];
        // Both points are taken while their widgets are on show, the tile before its details open
        // over it.
        Vector2 tile = crate.ScreenRect.Center;
        game.World.Tap(crate);
        game.Run(1);
        Vector2 buy = game.World.FindWidget("Buy").ScreenRect.Center;

        int payments = 0;
        // One click on each point per round, at 0.1 seconds a click, makes 15 seconds in 75
        // rounds.
        for (int taps = 0; taps < 75; taps++)
            payments += Hammer(buy, pace: 0.1, seconds: 0.1) + Hammer(tile, pace: 0.1, seconds: 0.1);

        Assert.Equal(1, payments);
    }

    [Theory]
    [InlineData("Deal2")]
    [InlineData("store-refresh")]
    public void NewDealsThatCameByThemselvesAreNeitherBoughtNorThrownAwayUnread(string aim)
    {
        StoreDoor.Open(PopupStoreGoToSelection.DailyPromotion);
        game.Run(1);
        Widget target = game.World.FindWidget(aim);

        // A deal is paid for at the price button within its tile; where there is none below the
        // target, the target itself is clicked.
        AssertPaysOnlyOnceSeen(target.FindBelow<PriceButton>() ?? target, TimerIds.DAILY_DEALS);
    }

    [Fact]
    public void WhoKeepsClickingForTheNextFreeDealGetsItAndIsToldWhatItHolds()
    {
        StoreDoor.Open(PopupStoreGoToSelection.DailyPromotion);
        game.World.Tap("Deal1");
        game.Run(3);
        TimerManager.Instance.SetTimeLeft(TimerIds.DAILY_DEALS, 1);

        // The new deals come after 1 second, in the middle of five clicks spread over 2 seconds.
        // Free deals do not lighten the purse, so the state's own counter is checked: one claim
        // from the tap above and one from this run.
        Hammer(game.World.FindWidget("Deal1"), pace: 0.4, seconds: 2);

        Assert.Equal(2, game.State.TotalDailyDealsClaimed);
        Assert.NotEqual(LocalizationController.Format("om-alreadyClaimed"), OverlayMessageManager.Required.ShownText);
    }

    [Fact]
    public void AQuestionThatClosesByItselfLeavesTheClickNothingToPayFor()
    {
        GrowLocationState home = game.State.CurrentLocationState;
        ManagerLocationState tired = home.Hire("manager-04");
        tired.StartCooldown();
        Popups.Create<PopupManagers>().ShowForRole(ManagerRoles.GrowRoom, home.BuiltPlotGroups[0].PlotGroupId);
        game.Run(1);
        game.World.Tap("Skip");
        game.Run(1);

        // The end of the cooldown takes the question away, so the point of its Confirm button then
        // belongs to whatever lies there.
        AssertPaysOnlyOnceSeen(game.World.FindWidget("Confirm"), tired.CooldownTimerId);
    }

    /// <summary>
    /// The counterpart of the other tests: guarding against repeated clicks must not swallow
    /// purchases meant to be repeated. Half a second at 0.1 gives five clicks, and each must pay.
    /// </summary>
    [Fact]
    public void RepeatablePurchasesAreMadeAtEveryClick()
    {
        game.State.CurrentLocationState.Plant(1, "emerald");
        Popups.Create<PopupBoostDetails>();
        game.Run(1);
        Assert.Equal(5, Hammer(game.World.FindWidget("Buy boost"), pace: 0.1, seconds: 0.5));

        Popups.Create<PopupProcessingRoomDetails>();
        game.Run(1);
        Assert.Equal(5, Hammer(game.World.FindWidget("label-upgradeAmount"), pace: 0.1, seconds: 0.5));
    }

    /// <summary>The end of a countdown puts something else at the spot where the player is about to click.</summary>
    private void AssertPaysOnlyOnceSeen(Widget target, string timer)
    {
        Vector2 point = target.ScreenRect.Center;
        TimerManager.Instance.SetTimeLeft(timer, 0);
        // Five clicks that start 0.3 seconds after the change must pay nothing. After a pause of a
        // second, a single click at the same point must pay.
        game.Run(0.3);
        Assert.Equal(0, Hammer(point, pace: 0.2, seconds: 1));

        game.Run(1);
        Assert.Equal(1, Hammer(point, pace: 0.2, seconds: 0.2));
    }

    /// <summary>
    /// Takes the centre once, so the widget may move or vanish during the clicks without shifting
    /// them.
    /// </summary>
    private int Hammer(Widget button, double pace, double seconds = 15) => Hammer(button.ScreenRect.Center, pace, seconds);

    private int Hammer(Vector2 point, double pace, double seconds)
    {
        int payments = 0;
        // Rounded, because a quotient such as 3 / 0.2 may come out just below the whole number and
        // a plain cast would then lose a click.
        for (int clicks = (int)Math.Round(seconds / pace); clicks > 0; clicks--)
        {
            var before = Purse.Of(game);
            game.World.TapAt(point);
            // Two frames of the pace are left for the tap itself. What is paid during this run
            // still counts for the click before it, and a click counts once however much it costs.
            game.Run(pace - (2 * TestGame.Frame));
            if (Purse.Of(game).IsLighterThan(before))
                payments++;
        }

        return payments;
    }
}
