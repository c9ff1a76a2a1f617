namespace Greenstack.Tests;

public sealed class IdleIncomeTests : IDisposable
{
    private static readonly TimeSpan Night = TimeSpan.FromHours(8);

    private readonly TestGame game = TestGame.Boot();
    private readonly double rate;

    public IdleIncomeTests() => rate = game.OpenShop("1").Rate() + game.OpenShop("2").Rate();

    /// <summary>The country's balance, in seconds of its profit.</summary>
    private double SecondsPaid => game.State.CurrentCountryState.Cash / rate;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANightAwayIsPaidOnceHoweverSoonTheGameEndsAfterwards(bool killed)
    {
        game.Restart(Night).FinishBoot().Run(1);
        AssertPaidOneNight();

        game.Restart(killed: killed).FinishBoot().Run(1);
        AssertPaidOneNight();
        Assert.True(game.State.FindLocationState("2")?.UncollectedCash < 30 * rate);
    }

    [Fact]
    public void ANightMinimisedIsPaid()
    {
        game.StayAway(Night);
        game.Run(1);
        AssertPaidOneNight();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EndingTheGameBeforeTheWelcomeLosesNothing(bool killed)
    {
        game.Restart(Night).RunUntil(() => IdleIncomeManager.InstanceOrNull is { IsCoroutineActive: true });
        Assert.Equal(0, SecondsPaid);

        game.Restart(killed: killed).FinishBoot().Run(1);
        AssertPaidOneNight();
    }

    [Fact]
    public void CashThatWaitedFromBeforeIsCollectedWithItButNotThatOfOtherCountries()
    {
        GrowLocationState abroad = game.OpenShop("3");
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

        Assert.Equal((2 * Night.TotalSeconds) + Services.TestAdNetwork.VideoSeconds, SecondsPaid, tolerance: 5);
        Assert.False(PopupController.Required.IsPopupVisible);
    }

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
        game.Restart(killed: true).FinishBoot();

        Assert.Equal(nights * Night.TotalSeconds, SecondsPaid, tolerance: 15);
        Assert.Equal(gemsAfter, game.State.Gems);
    }

    [Fact]
    public void WithoutAVideoTheScreenGivesUpAfterFiveSecondsAndReportsThatOnce()
    {
        game.Services.Ads.HasNoVideo = true;
        PopupIdleIncome welcome = WelcomeBack();
        Assert.NotNull(welcome.Owner.FindBelow<Spinner>());

        game.Run(8, frame: 0.25);

        Assert.Null(welcome.Owner.FindBelow<WatchButton>());
        Assert.Single(game.Analytics.Named("ads_nofill"));
    }

    [Fact]
    public void AnAbsenceBeyondTheLimitSaysSoInRoundFigures()
    {
        game.StayAway(TimeSpan.FromDays(46) + TimeSpan.FromSeconds(1));
        game.Run(1);

        Assert.Contains("46d", PopupController.Required.Owner.Texts());
        Assert.Contains(PopupController.Required.Owner.Texts(), text => text.Contains("30 days"));
    }

    private PopupIdleIncome WelcomeBack()
    {
        game.StayAway(Night);
        game.Run(0.5);
        return PopupController.Required.Find<PopupIdleIncome>()!;
    }

    // The boots themselves take a few seconds, in which the shops earn too.
    private void AssertPaidOneNight() => Assert.Equal(Night.TotalSeconds, SecondsPaid, tolerance: 10);
}
