/*
 * Checks what a stretch of time pays when GameStateManager.AddSeconds plays it in one step. Two
 * shops are open: "here", where the player is, and "elsewhere", whose income gathers as
 * UncollectedCash. The constructor records the reported steps and unhooks the idle income manager,
 * so the money stays where the step put it. Expected sums are seconds times Rate(), with the
 * stretch split wherever a boost ends or the cap is reached.
 */
namespace Greenstack.Tests;

public sealed class EconomyStepTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();
    private readonly GrowLocationState here;
    private readonly GrowLocationState elsewhere;
    private readonly List<Timestep> reported = [];

    public EconomyStepTests()
    {
        here = game.OpenShop("1");
        elsewhere = game.OpenShop("2");
        Economy.OnTimeSync += reported.Add;

        // This would collect what the steps pay.
        Economy.OnTimeSync -= IdleIncomeManager.Instance.OnTimeSync;
    }

    private static GameStateManager Economy => GameStateManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Ticks, Bootup and Sync leave the current shop out while its scene earns by itself, since it
    /// would otherwise be paid twice. Boost and Ad pay it regardless.
    /// </summary>
    [Theory]
    [InlineData(TimestepReason.Ticks, false, false)]
    [InlineData(TimestepReason.Ticks, true, true)]
    [InlineData(TimestepReason.Bootup, false, false)]
    [InlineData(TimestepReason.Sync, false, false)]
    [InlineData(TimestepReason.Sync, true, true)]
    [InlineData(TimestepReason.Boost, false, true)]
    [InlineData(TimestepReason.Ad, false, true)]
    public void OtherLocationsAreAlwaysPaidButTheCurrentOneOnlyIfItsSceneDoesNotEarn(
        TimestepReason reason, bool onMap, bool isPaid)
    {
        Economy.EnableConstantUpdate = onMap;
        Economy.AddSeconds(10, reason);

        Assert.Equal(10 * elsewhere.Rate(), elsewhere.UncollectedCash);
        // The pay may land in either place, so both are added up.
        Assert.Equal(isPaid ? 10 * here.Rate() : 0, here.UncollectedCash + here.CountryState.Cash);
    }

    /// <summary>
    /// Pay lasts for the smaller of time away and cap, wherever the timer ends: with 100 seconds
    /// away and a cap of 40, a timer of 30 runs out before the cap, and the pay is still for 40.
    /// </summary>
    [Theory]
    [InlineData(7200, 3600, 9999, 3600)]
    [InlineData(100, 3600, 30, 100)]
    [InlineData(100, 40, 30, 40)]
    [InlineData(100, 20, 30, 20)]
    public void IncomeStopsAtTheCapWhileTimersRunOn(double away, float cap, double timer, double paid)
    {
        GameSettingsManager.Instance.Defaults.MaxSecondsIdleIncome = cap;
        TimerManager.Instance.SetTimeLeft("test", timer);
        Economy.AddSeconds(away, TimestepReason.Sync);

        // Timers take the whole absence and may go below zero: 30 - 100 = -70.
        Assert.Equal(timer - away, TimerManager.Instance.GetTimeLeft("test"), 1e-6);
        Assert.Equal(paid, elsewhere.UncollectedCash / elsewhere.Rate(), 1e-6);
        // One report covers the full absence, however many parts it was reckoned in. Its income is
        // the capped one.
        Assert.Equal(away, Assert.Single(reported).Seconds);
        Assert.Equal(paid, reported[0].Income / (here.Rate() + elsewhere.Rate()), 1e-6);
    }

    [Fact]
    public void BoostsPayOnlyForTheTimeTheyRan()
    {
        double plain = elsewhere.Rate();
        ConsumableBoostSetting row = GameSettingsManager.Instance.Settings.ConsumableBoosts
            .First(boost => boost.BoostType == ConsumableBoostType.ProfitMultiplier);
        GlobalAdBoostManager.Instance.ExtendLocationBoost("2", 3600);
        double withAd = elsewhere.Rate();
        var boost = new ConsumableBoostState(row.Key);
        boost.ExtendTimer(60);
        game.State.ActiveConsumableBoosts.Add(boost);
        // The boost was put straight into the list, so the change must be announced before the new
        // rate is read.
        GameEvents.Trigger_ConsumableBoostStateChange(row.Key);
        double withBoth = elsewhere.Rate();

        Economy.AddSeconds(36_000, TimestepReason.Sync);

        Assert.True(plain < withAd && withAd < withBoth);
        // The 36,000 seconds fall into three parts: 60 with both boosts, 3600 - 60 = 3540 with the
        // ad alone and 36,000 - 3600 = 32,400 with neither. The idle cap must not be shorter than
        // that, or the sum falls short.
        Assert.Equal(1, elsewhere.UncollectedCash / ((60 * withBoth) + (3540 * withAd) + (32_400 * plain)), 1e-9);
        Assert.Empty(game.State.ActiveConsumableBoosts);
        Assert.False(TimerManager.Instance.HasTimer(boost.Id));
    }

    [Fact]
    public void OtherCountriesEarnButAreNotCountedAndLockedLocationsEarnNothing()
    {
        GrowLocationState abroad = game.OpenShop("3");
        elsewhere.IsUnlocked = false;
        Economy.AddSeconds(10, TimestepReason.Sync);

        Assert.Equal(10 * abroad.Rate(), abroad.UncollectedCash);
        Assert.Equal(0, elsewhere.UncollectedCash);
        // Shop 3 was paid above but belongs to another country, and shop 2 is locked, so the
        // report holds only this shop's income.
        Assert.Equal(10 * here.Rate(), Assert.Single(reported).Income);
    }

    /// <summary>
    /// NaN needs its own case, because a test such as "seconds &lt;= 0" is false for it.
    /// </summary>
    [Theory]
    [InlineData(-5)]
    [InlineData(0)]
    [InlineData(double.NaN)]
    public void ZeroNegativeOrInvalidTimePaysNothing(double seconds)
    {
        TimerManager.Instance.SetTimeLeft("test", 30);
        Economy.AddSeconds(seconds, TimestepReason.Sync);

        Assert.Equal((0, 30), (elsewhere.UncollectedCash, TimerManager.Instance.GetTimeLeft("test")));
        Assert.Empty(reported);
    }
}
