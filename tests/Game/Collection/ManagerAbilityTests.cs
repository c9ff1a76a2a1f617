/*
 * Checks the rules of a manager's ability: hiring, activation, the end, the cooldown, and what
 * boosters do to a room's production. The tests hire into a location, activate the slot they get
 * back, and then move time on or read rates. Listeners on GameEvents count the announcements or
 * sample the rate at that very moment.
 */
namespace Greenstack.Tests;

public sealed class ManagerAbilityTests : RulesTest
{
    /// <summary>
    /// The ability lasts 60 seconds and the rest 300. After 100 seconds away, 40 already count as
    /// rest, so 300 - 40 = 260 are left. After 1000 nothing is left, and no cooldown timer may
    /// remain.
    /// </summary>
    [Theory]
    [InlineData(59, true, 0, 0)]
    [InlineData(100, false, 260, 1)]
    [InlineData(1000, false, 0, 1)]
    public void TimeSinceTheAbilityEndedCountsTowardsTheCooldown(double away, bool isActive, double cooldown, int ends)
    {
        ManagerLocationState slot = Home.Hire(SmallDesign.Grower);
        int heard = 0;
        GameEvents.OnManagerDeactivated.Add(_ => heard++);
        slot.ActivateBoost();

        Timers.AdvanceTimers(away);
        Step(3);

        Assert.Equal((isActive, ends), (slot.IsBoostActive, heard));
        Assert.Equal(cooldown, slot.CooldownTimeLeft, 0.1);
        Assert.Equal(cooldown > 0, Timers.HasTimer(slot.CooldownTimerId));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void AFirstHireTakesItsWholePriceOrChangesNothing(double change, bool isHired)
    {
        var post = new ManagerPost(Home, ManagerRoles.GrowRoom, "1g1");
        ManagerLocationState slot = post.Candidates()[0];
        // Brings the cash to the price plus the change, whatever it was before: a price of 500 and
        // a change of -1 give 499.
        Country.AddCash(slot.HiringCost + change - Country.Cash);
        double cash = Country.Cash;

        Assert.Equal(isHired, post.TryHire(slot));

        Assert.Equal((isHired, isHired, isHired), (slot.HasPurchased, slot.IsBoostActive, post.AssignedManager == slot));
        Assert.Equal(isHired ? 0 : cash, Country.Cash);
    }

    [Fact]
    public void AnAbilityStartsOnceAndItsEndIsAnnouncedWhenItIsOver()
    {
        PlotState plot = Home.Plant(1);
        ManagerLocationState slot = Home.Hire(SmallDesign.Grower);
        List<double> rates = [];
        // The rate is read inside the event, so the new one must be in force before the
        // announcement: 4 while doubled, 2 at the end. The second activation below must add no
        // entry.
        GameEvents.OnManagerActivated.Add(_ => rates.Add(plot.ProfitPerSecond));
        GameEvents.OnManagerDeactivated.Add(_ => rates.Add(plot.ProfitPerSecond));

        slot.ActivateBoost();
        slot.ActivateBoost();
        slot.StartCooldown();

        Assert.Equal([4, 2], rates);
        Assert.Equal((1, 300), (slot.ManagerState.ActivatedCount, slot.CooldownTimeLeft));
    }

    [Fact]
    public void AnAbilityKeepsItsStrengthWhileThePlayerIsAtAnEvent()
    {
        ManagerLocationState slot = Home.Hire(SmallDesign.Grower);
        slot.ManagerState.Level = 2;
        State.CurrentLocationId = State.Unlocked(SmallDesign.Event).LocationId;

        // The slot at home keeps its level 2 with the player elsewhere, while the same manager
        // hired at the event has a state of its own.
        Assert.Equal((2, true), (slot.ManagerState.Level, slot.IsUnlocked));
        Assert.Equal(1, State.CurrentLocationState.Hire(SmallDesign.Grower).ManagerState.Level);
    }

    /// <summary>
    /// A plot earns 10 in 5 seconds by itself. Profit factors multiply (10 * 2 * 1.5 = 30), and a
    /// factor of 0 is left out. Only 4 of the 5 seconds can be shortened, so 0.25 saves one, while
    /// 1.2 would take more than there is and changes nothing. Workers count in whole numbers: 1 and
    /// 1.5 add two, 0.5 adds none.
    /// </summary>
    [Theory]
    [InlineData(BoosterTypes.Profit, 2, 1.5f, 30, 5, 1)]
    [InlineData(BoosterTypes.SuperBuds, 2, 0, 20, 5, 1)]
    [InlineData(BoosterTypes.Duration, 0.25f, 0, 10, 4, 1)]
    [InlineData(BoosterTypes.Duration, 1.2f, 0, 10, 5, 1)]
    [InlineData(BoosterTypes.AddWorker, 1, 1.5f, 30, 5, 3)]
    [InlineData(BoosterTypes.AddWorker, 0.5f, 0, 10, 5, 1)]
    public void BoostersCombineAndReachOnlyTheirOwnRoom(
        BoosterTypes type, float first, float second, double profit, double seconds, int workers)
    {
        GiveAbility(SmallDesign.Grower, SmallDesign.Boost(type, first), SmallDesign.Boost(type, second));
        PlotState boosted = Home.Plant(6);
        PlotState other = Home.Plant(5);
        Home.Hire(SmallDesign.Grower, room: 2).ActivateBoost();

        PlotProductionInfo stats = Query.GetPlotProductionStats(boosted);

        Assert.Equal((profit, seconds, workers), (stats.Profit, stats.Duration, stats.Budtenders));
        Assert.Equal((2, 2), (other.ProfitPerSecond, boosted.BaseProfitPerSecond));
        Assert.Equal(stats.ProfitPerSecond + 2, Home.GrowRoom.ProductionPerSecond);
    }

    [Fact]
    public void AHiredManagerWhoIsLockedInASaveIsUnlocked()
    {
        Home.Hire(SmallDesign.Seller).ManagerState.Level = 0;
        // Reading the save makes new objects, so the manager is looked up again below instead of
        // through the old slot.
        GameStateManager.State = GameJson.Read<GameState>(GameJson.Write(State));

        Step(1);

        Assert.Equal(1, State.FindManagerState(SmallDesign.Seller)?.Level);
    }
}
