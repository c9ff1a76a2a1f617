/*
 * Checks how goals are drawn, counted, skipped, claimed and replaced, and how the point track pays
 * out crates. The constructor puts a small goal table into the shared Design; a test then changes
 * that table or the game state and either calls the manager directly or lets time pass with Step.
 * FillSlots assigns goals the regular way, while Hold forces a chosen row into slot 1, so tests
 * that use both call Hold second. FinishEverything and LeaveTwo work as a pair to test the limits
 * on what a goal may ask for.
 */
namespace Greenstack.Tests;

public sealed class GoalManagerTests : RulesTest
{
    public GoalManagerTests()
    {
        Design.Defaults.GoalsEligibleAfterRow = 2;
        Design.Defaults.GoalSlotCooldown = 5;
        // Four kinds for three slots leave exactly one kind unheld once the slots are full, which
        // the skip test relies on.
        Design.Goals = [Row(GoalTypes.OpenCrate), Row(GoalTypes.WatchAd), Row(GoalTypes.Replant), Row(GoalTypes.UnlockRoom)];
    }

    private static MainGameGoalManager Goals => MainGameGoalManager.Instance;

    /// <summary>
    /// Evaluated anew at each use, so it shows the slots as they are at that moment. A slot without
    /// a goal yields null.
    /// </summary>
    private static IEnumerable<string?> HeldKinds => Goals.AllGoalSlots.Select(slot => slot.GoalState?.GoalType);

    /// <summary>
    /// With table 1 alone there are no slots at all, not merely empty ones. The same wait after
    /// table 2, the value of GoalsEligibleAfterRow, brings three.
    /// </summary>
    [Fact]
    public void ThreeDifferentGoalsComeWithTheTableThatOpensThem()
    {
        Home.Plant(1);
        Step(70);
        Assert.Empty(Goals.AllGoalSlots);

        Home.Plant(2);
        Step(70);

        Assert.Equal(3, HeldKinds.OfType<string>().Distinct().Count());
        Assert.Equal(3, Goals.PendingClaimOrUnseenCount);
    }

    [Fact]
    public void ASkippedGoalGivesWayToAnotherKindUnlessThereIsNone()
    {
        FillSlots();
        GoalSlotState slot = State.FindOrCreateGoalSlot(1);
        for (int i = 0; i < 20; i++)
        {
            // Has to be read before the skip, because the skip changes HeldKinds. It is the one
            // kind that neither this slot nor the other two hold.
            string unused = Design.Goals.Select(row => row.GoalType).Except(HeldKinds).Single()!;
            Goals.SkipGoalInSlot(slot);
            Assert.Equal(unused, slot.GoalState?.GoalType);
        }

        // Leaves only the row the slot already holds. With nothing else to draw, the slot must
        // stay assigned rather than go empty.
        Design.Goals = [slot.GoalState!.GoalSetting!];
        Goals.SkipGoalInSlot(slot);
        Assert.True(slot.IsAssigned);
    }

    /// <summary>
    /// The goal asks for 3 crates and starts at 40. Totals of 41 and 45 give 1 and 5, the latter
    /// capped at 3. After that, neither 50 nor the fall to 0 is reported, and the goal stays
    /// claimable.
    /// </summary>
    [Fact]
    public void AGoalCountsFromTheMomentItIsDrawnAndStaysComplete()
    {
        State.TotalCratesOpened = 40;
        GoalSlotState slot = Hold(Row(GoalTypes.OpenCrate));
        List<double> reports = [];
        Goals.OnGoalProgress.Add(reported => reports.Add(reported.GoalState!.ProgressDeltaFromStart));

        foreach (int total in (int[])[41, 45, 50, 0])
        {
            State.TotalCratesOpened = total;
            Step(5);
        }

        Assert.Equal([1, 3], reports);
        Assert.True(slot.IsReadyToClaim);
        Assert.Equal("3 / 3", slot.GoalState!.ProgressText);
    }

    [Fact]
    public void AClaimPaysOnceAndTheSlotRestsBeforeItsNextGoal()
    {
        FillSlots();
        GoalSlotState slot = Hold(Row(GoalTypes.OpenCrate));
        Assert.False(Goals.ClaimGoal(slot));
        // No step follows this rise, so the claim has to see the met target without waiting for an
        // update.
        State.TotalCratesOpened += 3;

        Assert.True(Goals.ClaimGoal(slot));
        Assert.False(Goals.ClaimGoal(slot));

        // The row's point range of 7 to 8 leaves out its upper end, so the reward is exactly 7.
        // The refused second claim adds nothing.
        Assert.Equal((7, 1), (State.GoalPointBalance, State.TotalGoalsFinished));
        // The cooldown of 5 counts in minutes: the slot is still empty after 4 and filled again by
        // 7.
        Step(4 * 60);
        Assert.False(slot.IsAssigned);
        Step(3 * 60);
        Assert.True(slot.IsAssigned);
    }

    [Fact]
    public void ASkippedGoalStopsCounting()
    {
        FillSlots();
        GoalSlotState slot = Hold(Row(GoalTypes.EarnUSCash));
        // Kept apart from the slot, which holds a different goal after the skip. The counter ends
        // at 1 because cash in country 2 and cash earned after the skip both stay out.
        GoalState goal = slot.GoalState!;
        Country.AddCash(1);
        State.FindOrCreateCountryState("2").AddCash(1);

        Goals.SkipGoalInSlot(slot);
        Country.AddCash(1);

        Assert.Equal(1, goal.Counter);
    }

    /// <summary>
    /// The strain reaches level 9 only in the event's own record. A goal that read the records of
    /// the current location would jump forward on arrival there.
    /// </summary>
    [Fact]
    public void AJourneyToAnEventDoesNotAdvanceGoalsAboutTheCollection()
    {
        GoalState goal = Hold(Row(GoalTypes.UpgradeStrain, "Common")).GoalState!;
        State.FindOrCreateStrainState(SmallDesign.Basic, SmallDesign.Event).Level = 9;

        State.CurrentLocationId = SmallDesign.Event;

        Assert.Equal(0, goal.ProgressDeltaFromStart);
    }

    [Fact]
    public void NewDesignDataReplacesAGoalWhoseRowIsGone()
    {
        FillSlots();
        GoalSlotState slot = State.FindOrCreateGoalSlot(2);
        string lost = slot.GoalState!.GoalId;
        // Three rows remain for three slots, so the freed slot can be refilled. The reload has to
        // do that by itself, as no step or assignment follows.
        Design.Goals = Array.FindAll(Design.Goals, row => row.GoalId != lost);

        GameEvents.Trigger_GameConfigReloaded();

        Assert.DoesNotContain(lost, HeldKinds);
        Assert.DoesNotContain(null, HeldKinds);
    }

    [Fact]
    public void TheAdvisorOffersEachOpenGoalOfTheCountryOnceInOrderOfWeight()
    {
        // Location 1 has the lowest weight in its country but is already open, so 2 comes first.
        // Location 4 weighs least of all, yet belongs to another country.
        Design.Goals = [Advice("3", 3), Advice("1", 1), Advice("2", 2), Advice("4", 0, country: "2")];

        FillSlots();

        GoalSlotState advisor = State.FindOrCreateGoalSlot(0);
        Assert.Equal("2", advisor.GoalState?.GoalTarget);
        // AllGoalSlots leaves out slot 0, which holds the advisor's goal here. Advisor rows must
        // not spill into the regular slots.
        Assert.All(Goals.AllGoalSlots, slot => Assert.False(slot.IsAssigned));

        // Marks the goal as met without opening location 2, so only the claim keeps that location
        // from being offered again.
        advisor.GoalState!.HasHitTargetValue = true;
        Assert.True(Goals.ClaimGoal(advisor));
        Goals.AssignAvailableGoals();
        Assert.Equal("3", advisor.GoalState?.GoalTarget);

        static GoalSetting Advice(string location, int weight, string country = "1") => new()
        {
            GoalId = location,
            Category = GoalSetting.AdvisorCategory,
            GoalType = GoalTypes.AdvisorLocation,
            GoalTarget = location,
            Country = country,
            Weight = weight,
        };
    }

    /// <summary>
    /// With everything finished, the row cannot be offered and a goal already held is exchanged.
    /// With two steps left, a range of 2 to 20 has to yield a target of 2. The two card kinds skip
    /// that last check.
    /// </summary>
    [Theory]
    [InlineData(GoalTypes.UnlockRow)]
    [InlineData(GoalTypes.UnlockRoom)]
    [InlineData(GoalTypes.UpgradeRow)]
    [InlineData(GoalTypes.UpgradeRowMilestone)]
    [InlineData(GoalTypes.RenovateLocation)]
    [InlineData(GoalTypes.UnlockStrain)]
    [InlineData(GoalTypes.UpgradeStrain)]
    [InlineData(GoalTypes.UnlockManager)]
    [InlineData(GoalTypes.UpgradeManager)]
    [InlineData(GoalTypes.CollectStrainCard, false)]
    [InlineData(GoalTypes.CollectManagerCard, false)]
    public void NoGoalAsksForMoreThanIsLeftToDo(string kind, bool isCounted = true)
    {
        GoalSetting row = Row(kind, BaseGoalProcessor.AnyTarget);
        (row.GoalCountMinBase, row.GoalCountMaxBase) = (2, 20);
        FinishEverything();
        GoalSlotState slot = Hold(row);
        Goals.AssignAvailableGoals();
        Assert.False(Goals.CanOffer(row));
        Assert.NotEqual(kind, slot.GoalState!.GoalType);

        LeaveTwo(kind);
        Assert.True(Goals.CanOffer(row));
        if (isCounted)
            Assert.Equal(2, GoalState.CreateForSetting(row)!.TargetValueDeltaFromStart);
    }

    /// <summary>
    /// With locations 2 and 3 added to the first, a factor of 1.5 multiplies by 4.5, or 1.5 times
    /// three: 10 becomes 45, and 5 becomes 22.5, cut to 22. Factors of 1 and below leave the range
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 22, 45)]
    [InlineData(1, 5, 10)]
    [InlineData(0.5f, 5, 10)]
    public void TargetsGrowWithEveryLocationOnlyIfTheFactorExceedsOne(float factor, int least, int most)
    {
        State.Unlocked("2");
        State.Unlocked("3");
        var row = new GoalSetting { GoalCountMinBase = 5, GoalCountMaxBase = 10, LocationMultiplierBase = factor };
        Assert.Equal((least, most), (row.GoalCountMin, row.GoalCountMax));
    }

    [Fact]
    public void TheTrackStartsOverAfterItsLastCrate()
    {
        Design.GoalRewardSchedule =
            [new() { CrateType = CrateSkinType.Crate1, PointsRequired = 10 },
                new() { CrateType = CrateSkinType.Crate3, PointsRequired = 20 }];
        State.GoalPointBalance = 45;

        // The prices run 10, 20, 10 and then 20 again: 45 falls to 35, 15 and 5, and the fourth
        // purchase fails, shown as -1.
        int[] balances = [.. Enumerable.Range(0, 4).Select(_ => Goals.TryBuyGoalReward() ? State.GoalPointBalance : -1)];

        Assert.Equal([35, 15, 5, -1], balances);
        Assert.Equal(3, State.TotalCratesOpened);
    }

    private static GoalSetting Row(string kind, string target = "") => new()
    {
        GoalId = kind,
        GoalType = kind,
        GoalTarget = target,
        Weight = 1,
        GoalCountMinBase = 3,
        GoalCountMaxBase = 3,
        GoalPointMin = 7,
        GoalPointMax = 8,
    };

    /// <summary>
    /// Adds the row to the design as well, since a goal whose row is missing there gets replaced.
    /// Setting the state directly bypasses the usual draw.
    /// </summary>
    private static GoalSlotState Hold(GoalSetting row)
    {
        Design.Goals = [row, .. Design.Goals];
        GoalSlotState slot = State.FindOrCreateGoalSlot(1);
        slot.GoalState = GoalState.CreateForSetting(row);
        return slot;
    }

    /// <summary>
    /// Brings tables, rooms, renovations and collectibles outside the event to their limits.
    /// LeaveTwo counts back from these numbers, so change both together.
    /// </summary>
    private static void FinishEverything()
    {
        foreach (LocationGameSettings place in Design.LocationSettings.Where(place => place.LocationId != SmallDesign.Event))
        {
            GrowLocationState shop = State.Unlocked(place.LocationId);
            (shop.PrestigeCount, shop.ExpansionsAdded) = (1, 2);
            foreach (PlotSetting table in place.Plots)
                shop.Plant(table.Index, level: 50);
        }

        foreach (CollectibleSetting row in (CollectibleSetting[])[.. Design.Strains, .. Design.Managers])
            row.OwnRecord.Level = 3;
    }

    private static void LeaveTwo(string kind)
    {
        switch (kind)
        {
            case GoalTypes.UnlockRow:
                Home.Plots[^1].StrainKey = Home.Plots[^2].StrainKey = null;
                break;
            case GoalTypes.UnlockRoom:
                Home.ExpansionsAdded = 0;
                break;
            case GoalTypes.UpgradeRow:
                Home.Plots[0].Level = 48;
                break;
            // Two milestones remain above level 10 on this one table.
            case GoalTypes.UpgradeRowMilestone:
                Home.Plots[0].Level = 10;
                break;
            case GoalTypes.RenovateLocation:
                Home.PrestigeCount = State.FindOrCreateLocationState("2").PrestigeCount = 0;
                break;
            case GoalTypes.UnlockStrain:
                Design.Strains[0].OwnRecord.Level = Design.Strains[1].OwnRecord.Level = 0;
                break;
            case GoalTypes.UnlockManager:
                Design.Managers[0].OwnRecord.Level = Design.Managers[1].OwnRecord.Level = 0;
                break;
            // Serves both upgrade kinds and both card kinds: level 1 is two short of the 3 that
            // FinishEverything sets.
            default:
                Design.Strains[0].OwnRecord.Level = Design.Managers[0].OwnRecord.Level = 1;
                break;
        }
    }

    /// <summary>
    /// Table 2 meets the eligibility threshold, and the direct call fills the slots without waiting
    /// for a step.
    /// </summary>
    private static void FillSlots()
    {
        Home.Plant(1);
        Home.Plant(2);
        Goals.AssignAvailableGoals();
    }
}
