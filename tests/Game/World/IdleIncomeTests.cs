/*
 * Checks that income earned while the player is away is paid once, reported once in the welcome
 * popup, and survives restarts, kills, videos and travel. The constructor opens two shops in one
 * country, and their joint rate turns cash back into seconds, so that results can be compared with
 * the length of the absence. Tests go away, come back by some road and then read the balance, the
 * cash waiting in shops, or the welcomes that appear. Game time also earns, so most comparisons
 * allow a few seconds of slack.
 */
namespace Greenstack.Tests;

public sealed class IdleIncomeTests : IDisposable
{
    /// <summary>
    /// 28,800 seconds, long enough for a welcome and far below the 30 days at which idle income is
    /// capped.
    /// </summary>
    private static readonly TimeSpan Night = TimeSpan.FromHours(8);

    /// <summary>What is open when the player leaves, and what they do when they return.</summary>
    private static readonly Dictionary<string, (Action<TestGame> Leave, Action<TestGame> Return)> Roads = new()
    {
        ["the shop"] = (_ => Popups.HideAll(), _ => Popups.HideAll()),
        ["the map"] = (_ => Popups.Create<PopupMap>(), _ => Popups.HideAll()),
        ["the map, then the next town"] = (_ => Popups.Create<PopupMap>(), game => Travel(game, "2")),
        ["the map, then abroad and back"] = (_ => Popups.Create<PopupMap>(), game => Travel(game, "3", "1")),
        ["a renovation"] = (_ => PopupPrestige.ShowFor("1"), Renovate),
        ["another welcome"] = (game => game.StayAway(TimeSpan.FromMinutes(6)), _ => Popups.HideAll()),
        ["a video"] = (_ => AdManager.Instance.ShowRewardedVideo("", _ => { }), game => game.WatchVideo()),
        ["the end of the program"] = (_ => Popups.Create<PopupMap>(), game => game.Restart(killed: true).FinishBoot()),
    };

    private readonly TestGame game = TestGame.Boot();
    private readonly double rate;

    /// <summary>
    /// Both shops are in the same country, so one balance grows by the sum of their rates.
    /// </summary>
    public IdleIncomeTests() => rate = game.OpenShop("1").Rate() + game.OpenShop("2").Rate();

    /// <summary>
    /// The theory gets just the names, and the test looks up the actions behind each one.
    /// </summary>
    public static TheoryData<string> RoadNames => [.. Roads.Keys];

    /// <summary>
    /// Looked up at each use instead of kept, because tests restart the game.
    /// </summary>
    private static PopupController Popups => PopupController.Required;

    /// <summary>The country's balance, in seconds of its profit.</summary>
    private double SecondsPaid => game.State.CurrentCountryState.Cash / rate;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(RoadNames))]
    public void ANightAwayIsPaidAndReportedOnceWhateverWasOpen(string road)
    {
        // Pays for the renovation road. It is added before the earnings are noted, so it doesn't
        // count as income.
        game.State.CurrentCountryState.AddCash(game.State.CurrentLocationState.NextPrestige!.Cost);
        Roads[road].Leave(game);
        game.Run(1);
        // Lifetime earnings rather than cash, because a renovation spends from the balance.
        double earned = game.State.CurrentCountryState.LifeTimeEarning;

        game.StayAway(Night);
        Roads[road].Return(game);

        // Looked up by id in the present state, since the road may have restarted the game or
        // passed through another country.
        earned = game.State.FindOrCreateCountryState("1").LifeTimeEarning - earned;
        Assert.Equal(Night.TotalSeconds, earned / rate, tolerance: 20);
        Assert.Equal(Night.TotalSeconds, Assert.Single(ReadWelcomes()), tolerance: 10);
    }

    /// <summary>
    /// The offer is for one hour's income and the night earns eight, so the popup must close
    /// without spending gems or calling back.
    /// </summary>
    [Fact]
    public void AnOfferOfMissingCashClosesUnpaidIfTheNightHasEarnedIt()
    {
        bool isBought = false;
        LazyPurchase.OfferCash(rate * 3600, () => isBought = true);
        int gems = game.State.Gems;

        game.StayAway(Night);
        game.Step();

        Assert.Null(PopupController.Visible<PopupLazyPurchase>());
        Assert.Equal((false, gems), (isBought, game.State.Gems));
    }

    /// <summary>
    /// The income is paid in all three cases. The welcome is left out at the UpgradeTable step and
    /// after 200 seconds, while six minutes are enough for one in the roads above.
    /// </summary>
    [Theory]
    [InlineData(BaseGameTutorialStepId.UpgradeTable, 28800, 0)]
    [InlineData(BaseGameTutorialStepId.ChestFree, 28800, 1)]
    [InlineData(BaseGameTutorialStepId.ChestFree, 200, 0)]
    public void AnAbsenceIsPaidWithoutAWelcomeIfItWasShortOrTheTutorialIsAboutToSetTheCash(
        BaseGameTutorialStepId step, int seconds, int welcomes)
    {
        game.State.TutorialStepNumber = (int)step;
        double cash = game.State.CurrentCountryState.Cash;

        game.StayAway(TimeSpan.FromSeconds(seconds));

        // A lower bound with one shop's rate is enough, since the second shop and the running game
        // can only add to it.
        Assert.True(game.State.CurrentCountryState.Cash - cash >= seconds * game.State.CurrentLocationState.Rate());
        Assert.Equal(welcomes, ReadWelcomes().Count);
    }

    /// <summary>
    /// The balance is already paid at 0.7 seconds, but the bar holds it back until a moment later.
    /// </summary>
    [Fact]
    public void TheTopBarShowsTheNightsIncomeWhenTheWelcomesCoinsHaveLanded()
    {
        game.Restart(Night).FinishBoot().Run(0.7);
        Assert.Equal("0", HUDController.Required.CashHUD.Texts().Single());

        game.Run(1);
        Assert.NotEqual("0", HUDController.Required.CashHUD.Texts().Single());
    }

    /// <summary>
    /// A player in the store has to see what can be spent, so the bar doesn't wait for the welcome,
    /// which still comes once the store is closed.
    /// </summary>
    [Fact]
    public void TheTopBarShowsTheNightsIncomeAtOnceIfTheStoreOpensBeforeTheWelcome()
    {
        game.StayAway(Night);
        Popups.Create<PopupStore>();

        game.Run(1);

        Assert.NotEqual("0", HUDController.Required.CashHUD.Texts().Single());
        Popups.HideAll();
        Assert.Single(ReadWelcomes());
    }

    /// <summary>
    /// Spending ends the holding back: the shown cash must equal the real balance, with the payment
    /// already taken off.
    /// </summary>
    [Fact]
    public void APlayerWhoSpendsFromTheNightBeforeTheWelcomeSeesWhatIsLeft()
    {
        game.StayAway(Night);
        CountryState country = game.State.CurrentCountryState;

        Assert.True(country.DeductCash(country.Cash / 2));

        Assert.Equal(country.Cash, country.ShownCash);
    }

    /// <summary>
    /// The welcome is still open at the first restart, so it comes again. Once it has been read and
    /// closed, the second restart brings none, and the night is still paid just once.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWelcomeThatTheEndOfTheGameCutsOffIsGivenAgain(bool killed)
    {
        WelcomeBack();

        game.Restart(killed: killed).FinishBoot();
        Assert.Equal(Night.TotalSeconds, Assert.Single(ReadWelcomes()), tolerance: 10);

        game.Restart(killed: killed).FinishBoot();
        Assert.Empty(ReadWelcomes());
        AssertPaidOneNight();
    }

    /// <summary>
    /// With the map open, income waits in the shop instead of reaching the balance. The second save
    /// stores it there, and the next start must move about 25 seconds' worth into the cash.
    /// </summary>
    [Fact]
    public void IncomeEarnedWhileTheMapIsOpenIsPaidOnceIfTheGameEndsThere()
    {
        Popups.Create<PopupMap>();
        GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: false);
        game.Run(25, frame: 0.25);
        GameStateSaveManager.Instance.Save();
        // Read while the income is still waiting, so the difference after the restart is what the
        // start has paid.
        double before = game.State.CurrentCountryState.Cash;

        game.Restart(killed: true).FinishBoot();

        double shopRate = game.State.CurrentLocationState.Rate();
        Assert.Equal(25, (game.State.CurrentCountryState.Cash - before) / shopRate, tolerance: 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANightAwayIsPaidOnceHoweverSoonTheGameEndsAfterwards(bool killed)
    {
        game.Restart(Night).FinishBoot().Run(1);
        AssertPaidOneNight();

        game.Restart(killed: killed).FinishBoot().Run(1);
        AssertPaidOneNight();
        // Nothing like a night may be left waiting in shop 2, or it would be paid again later. A
        // missing location gives null, and the comparison is then false, so the test fails.
        Assert.True(game.State.FindLocationState("2")?.UncollectedCash < 30 * rate);
    }

    /// <summary>
    /// Twenty rounds of 10 seconds earn 200 seconds in the other shop. After a kill it must hold at
    /// least that, and at most one save interval and 5 seconds more.
    /// </summary>
    [Fact]
    public void AStartPaysTheOtherTownsForAtMostOneIntervalBetweenSaves()
    {
        game.StayAway(TimeSpan.FromSeconds(2));
        for (int i = 0; i < 20; i++)
        {
            GameStateSaveManager.Instance.RequestSave();
            game.Run(10, frame: 0.25);
        }

        game.Restart(killed: true).FinishBoot();

        GrowLocationState other = game.State.FindOrCreateLocationState("2");
        Assert.InRange(other.UncollectedCash / other.Rate(), 200, 200 + GameStateSaveManager.Instance.LocalSaveInterval + 5);
    }

    /// <summary>
    /// No popup is touched here: the payment mustn't depend on the welcome being closed.
    /// </summary>
    [Fact]
    public void ANightMinimisedIsPaid()
    {
        game.StayAway(Night);
        game.Run(1);
        AssertPaidOneNight();
    }

    [Fact]
    public void OnlyCashWaitingInTheSameCountryIsCollectedWithTheNightsIncome()
    {
        GrowLocationState abroad = game.OpenShop("3");
        // Worth 1000 seconds at the joint rate, so SecondsPaid must come to 28,800 + 1000. Shop 3
        // lies abroad, and its income stays with it.
        game.State.FindOrCreateLocationState("2").UncollectedCash = 1000 * rate;

        Cheats.SkipTime(Night.TotalSeconds);
        game.Run(1);

        Assert.Equal(Night.TotalSeconds + 1000, SecondsPaid, tolerance: 5);
        Assert.Equal(Night.TotalSeconds, abroad.UncollectedCash / abroad.Rate(), tolerance: 5);
    }

    [Fact]
    public void AVideoDoublesTheNightAndItsOwnSecondsAreNotLost()
    {
        WelcomeBack();

        game.World.Tap("label-watch");
        game.WatchVideo();

        // Part of the income may still be waiting in shop 2, so it is added before comparing with
        // two nights and the length of the video.
        double waiting = game.State.FindOrCreateLocationState("2").UncollectedCash / rate;
        Assert.Equal((2 * Night.TotalSeconds) + Services.TestAdNetwork.VideoSeconds, SecondsPaid + waiting, tolerance: 5);
        Assert.False(PopupController.Required.IsPopupVisible);
    }

    /// <summary>
    /// Opening another screen on top of an offer and pressing a button there must not count as
    /// declining it. This is tried first with the welcome, then with an ad offer.
    /// </summary>
    [Theory]
    [InlineData(nameof(PopupIdleDetails), "popup-idle-details-show")]
    [InlineData(nameof(PopupStore), "PermanentOffer")]
    public void LookingAroundFromTheTopBarTurnsNoOfferDown(string screen, string button)
    {
        PopupIdleIncome welcome = WelcomeBack();
        LookAround();
        Assert.True(welcome.IsVisible);

        // Clears the welcome and the screens above it, so that the ad offer starts on its own.
        Popups.RemoveAll();
        AdOfferManager.Instance.PickNextAdOffer();
        PopupAdOffer.ShowActiveOffer();
        LookAround();
        Assert.True(AdOfferManager.Instance.IsAdOfferActive);

        void LookAround()
        {
            Popups.Create(screen);
            game.Run(1);
            game.World.Tap(button);
            game.Run(1);
        }
    }

    /// <summary>
    /// An Escape in the very moment the welcome appears was probably meant for something else, so
    /// it is ignored; after 0.6 seconds it closes the popup.
    /// </summary>
    [Fact]
    public void EscapeClosesTheWelcomeOnlyOnceItCanHaveBeenSeen()
    {
        game.StayAway(Night);
        game.RunUntil(() => PopupController.Visible<PopupIdleIncome>() is not null);
        game.World.PressKey(Key.Escape);
        Assert.NotNull(PopupController.Visible<PopupIdleIncome>());

        game.Run(0.6);
        game.World.PressKey(Key.Escape);
        Assert.Null(PopupController.Visible<PopupIdleIncome>());
    }

    /// <summary>
    /// The price is 10 gems: 25 leave 15 although the button is clicked twice, and 9 are too few,
    /// so one night stays one night.
    /// </summary>
    [Theory]
    [InlineData(25, 15, 3)]
    [InlineData(9, 9, 1)]
    public void GemsTripleTheNightOnceAndThatIsSaved(int gems, int gemsAfter, int nights)
    {
        Cheats.SetGems(gems);
        PopupIdleIncome welcome = WelcomeBack();

        welcome.GemTripleClicked();
        welcome.GemTripleClicked();
        game.Step();
        // Killed after a single frame, so the purchase must already have been saved by then.
        game.Restart(killed: true).FinishBoot();

        Assert.Equal(nights * Night.TotalSeconds, SecondsPaid, tolerance: 15);
        Assert.Equal(gemsAfter, game.State.Gems);
    }

    /// <summary>
    /// Eight seconds run past the limit of five, to show that the lack of a video is reported once
    /// and not again.
    /// </summary>
    [Fact]
    public void WithoutAVideoTheScreenGivesUpAfterFiveSecondsAndReportsThatOnce()
    {
        game.Services.Ads.HasNoVideo = true;
        PopupIdleIncome welcome = WelcomeBack();
        Assert.NotNull(welcome.Owner.FindBelow<Spinner>());

        game.Run(8, frame: 0.25);

        Assert.Null(welcome.Owner.FindBelow<Spinner>());
        Assert.False(welcome.Owner.FindBelow<WatchButton>()!.IsEnabled);
        Assert.Single(game.Analytics.Named("ads_nofill"));
    }

    /// <summary>
    /// The extra second is dropped from "46d", and the text names the 30 days that are paid at
    /// most.
    /// </summary>
    [Fact]
    public void AnAbsenceBeyondTheLimitSaysSoInRoundFigures()
    {
        game.StayAway(TimeSpan.FromDays(46) + TimeSpan.FromSeconds(1));
        game.Run(1);

        Assert.Contains("46d", PopupController.Required.Owner.Texts());
        Assert.Contains(PopupController.Required.Owner.Texts(), text => text.Contains("30 days"));
    }

    private static void Travel(TestGame game, params ReadOnlySpan<string> locationIds)
    {
        foreach (string locationId in locationIds)
        {
            // Towns are unlocked as they come up, so a road can name a place that hasn't been
            // opened before.
            game.State.Unlocked(locationId);
            TravelManager.Instance.TravelTo(locationId);
            game.RunUntil(() => !TravelManager.Instance.IsTraveling);
            game.Run(1);
        }
    }

    /// <summary>
    /// Needs the popup that the road's first half has opened. The renovation ends with a journey,
    /// which has to be over before anything is measured.
    /// </summary>
    private static void Renovate(TestGame game)
    {
        Popups.Find<PopupPrestige>()!.PrestigePurchaseButton.Click();
        game.Run(1);
        game.World.Tap("popup-renovated-go");
        game.RunUntil(() => !TravelManager.Instance.IsTraveling);
    }

    /// <summary>Closes every welcome that comes, and returns how many seconds of income each one reported.</summary>
    private List<double> ReadWelcomes()
    {
        List<double> told = [];
        // Forty looks of 0.25 seconds cover 10 seconds, so that a second welcome arriving late is
        // found too. Income goes on meanwhile.
        for (int look = 0; look < 40; look++)
        {
            game.Run(0.25, frame: 0.05);
            if (PopupController.Visible<PopupIdleIncome>() is not { } welcome)
                continue;
            told.Add(welcome.TotalCollectValue / rate);
            welcome.Hide();
        }

        return told;
    }

    /// <summary>
    /// Leaves the welcome open, so that the caller can decide how it ends.
    /// </summary>
    private PopupIdleIncome WelcomeBack()
    {
        game.StayAway(Night);
        game.Run(0.5);
        return PopupController.Required.Find<PopupIdleIncome>()!;
    }

    // The boots themselves take a few seconds, in which the shops earn too.
    private void AssertPaidOneNight() => Assert.Equal(Night.TotalSeconds, SecondsPaid, tolerance: 10);
}
