/*
 * Checks how an event's goals are measured, kept, announced and shown, by playing a whole game
 * from inside the test. Most tests call the base class's Join, which waits for an assigned-strains
 * event, enters its shop and returns the player's record of it. They then change the record or the
 * shop and let the game run a step or more before looking at the result, since goals are processed
 * while the game runs. Tests of a kind of goal other than cash overwrite a row of the design data
 * and use Do for the matching deed.
 */
namespace Greenstack.Tests;

public sealed class EventGoalTests : EventTest
{
    [Theory]
    [InlineData("Row", "3", "")]
    [InlineData("RowLevel", "3", "10")]
    [InlineData("Room", "2", "")]
    [InlineData("Renovate", "2", "")]
    [InlineData("Cash", "1e6", "")]
    [InlineData("ManagerCount", "2", "")]
    [InlineData("AllMax", "", "")]
    public void EachKindIsClearedByItsDeedAndStaysCleared(string kind, string target, string target2)
    {
        // WaitFor is used here instead of Join because the first row must be rewritten after the
        // event is chosen but before it is started, so that the goal is set up with the new kind
        // and targets.
        EventSetting open = WaitFor(EventTypes.AssignedStrains);
        EventRewardSetting row = open.Rewards[0];
        (row.GoalType, row.GoalTarget, row.GoalTarget2) = (kind, target, target2);
        Events.StartAssignedStrainsEvent(open.Key);
        ArriveAt(open.Key);
        EventState record = Events.ActivePlayerEvent!;
        Assert.False(record.HasCleared(row));

        // The step between deed and prestige lets the goal be measured while the deed still
        // stands. Without it, the prestige could undo the deed before anything had counted it.
        Do(kind, record.LocationState);
        Game.Step();
        // HasCleared is read only after this prestige, so a goal that is merely met at the moment,
        // and not recorded as cleared, would fail. The Renovate case thus renovates twice.
        record.LocationState.Prestige();
        Game.Step();

        Assert.True(record.HasCleared(row));
    }

    [Fact]
    public void AGoalThatTheDesignDataHasChangedIsMeasuredAnewUnlessItWasCleared()
    {
        EventState record = Join();
        // Only the first of the twelve goals is cleared, so one of the two rows changed below has
        // been earned and the last, at index 11, has not.
        EarnGoals(record, 1);
        (EventRewardSetting cleared, EventRewardSetting changed) = (record.Rewards[0], record.Rewards[11]);
        // Both rows turn into the same unmet goal, so the difference in the first check can only
        // come from what had been cleared before.
        foreach (EventRewardSetting row in (EventRewardSetting[])[cleared, changed])
            (row.GoalType, row.GoalTarget) = (EventObjectiveGoalTypes.AllMax, "");

        EventRewardGoalManager.Instance.ScanForInvalidGoals();
        Game.Step();
        Assert.Equal((true, false), (record.HasCleared(cleared), record.HasCleared(changed)));

        // The changed goal must also be able to finish under its new kind, which shows that it is
        // measured again and not just reset.
        Do(EventObjectiveGoalTypes.AllMax, record.LocationState);
        Game.Step();
        Assert.True(record.HasCleared(changed));
    }

    [Fact]
    public void AShopThatTheDesignDataLacksIsNotFinished()
    {
        EventState record = Join();
        (record.Rewards[0].GoalType, record.Rewards[0].GoalTarget) = (EventObjectiveGoalTypes.AllMax, "");
        EventRewardGoalManager.Instance.ScanForInvalidGoals();
        // The goal's state is picked up while the design data still has its row, because the next
        // step replaces that data with empty settings.
        EventRewardGoalState goal = record.RewardGoalState.First(state => state.RewardKey == record.Rewards[0].Key);

        GameConfigData.Use(new GameSettings());

        Assert.Null(record.LocationState.LocationSetting);
        // A missing processor would give null here and fail, so the goal must still be measured
        // and come out at 0. With no setting there is no maximum to reach, and that must not count
        // as everything being at its maximum.
        Assert.Equal(0, goal.GoalProcessor?.CurrentValue);
    }

    [Fact]
    public void APlayerWhoHasNotJoinedAnEventSeesEachOfItsGoalsOnce()
    {
        EventSetting later = GameSettingsManager.Instance.Settings.Events.Last(row => row.GoalType == EventGoalTypes.Objective);
        Assert.Null(Game.State.FindEventState(later.Key));

        // The list is filled from the event's setting alone, as the player has no state for it.
        // Comparing with 1 to 12 in order catches missing, doubled and misplaced goals at once.
        int[] shown = [.. new PopupEventRewardsList { EventSetting = later }.GetDataItems().Select(goal => goal.Order)];

        Assert.Equal(Enumerable.Range(1, 12), shown);
    }

    [Fact]
    public void GoalsClearedUnderAScreenAreAnnouncedOnceWhenItCloses()
    {
        EventState record = Join();
        Game.World.Tap("EventGoals");
        WaitForScreen<PopupEventRewards>();
        // Cash for the third target clears the first two as well, so three goals wait for their
        // announcement together while the screen is open.
        EarnGoals(record, 3);
        Assert.Equal(3, record.ClearedGoalCount);
        Assert.Empty(Game.Analytics.Named("event_goal_completed"));

        Popups.HideAll();
        Game.Step();
        // Checked one step after closing, while the trophy is still on its way. The third goal is
        // the one whose sprite is looked for.
        Assert.Contains(Game.World.Root.FindAllBelow<Doober>(), flight => flight.Icon.Sprite == record.Rewards[2].TrophySprite);
        Game.Run(1);

        Assert.Equal(record.Rewards[..3].Select(row => row.Key), Game.Analytics.Named("event_goal_completed")
            .Select(sent => sent["goal_id"]));
        // Goals 1 and 2 show a filled dot, goal 3 its trophy, and goal 4, not yet earned, an empty
        // dot.
        Assert.Equal(
            ["icons/progress-dot", "icons/progress-dot", "icons/trophy-1", "icons/progress-dot-empty"],
            Game.World.Root.FindAllBelow<GoalProgressDot>().Take(4).Select(dot => dot.Picture.Sprite?.Name));
    }

    [Fact]
    public void TheRewardsScreenScrollsToTheNextGoalOnlyTheFirstTime()
    {
        EventState record = Join();
        EarnGoals(record, 9);
        // Opens the screen afresh and tells whether the middle of the next goal's item lies within
        // the visible part of the list. The 1.5 seconds give a scroll time to finish.
        bool OpensAtTheNextGoal()
        {
            CloseScreens();
            Game.World.Tap("EventGoals");
            EventGoalItem next = WaitForScreen<PopupEventRewards>().CashGoalRewardList.FindItem(record.NextCashGoalReward?.Key)!;
            Game.Run(1.5, frame: 0.1);
            return next.FindAbove<ScrollView>()!.ScreenRect.Contains(next.ScreenRect.Center);
        }

        Assert.True(OpensAtTheNextGoal());
        // With nine goals cleared the next is the tenth, too far down to be in view unless the
        // list scrolls, so false means that it stayed where it was.
        Assert.False(OpensAtTheNextGoal());
    }

    [Theory]
    [InlineData(false, "strains-epic")]
    [InlineData(true, "strains-legendary")]
    public void TheLastGoalsRewardDependsOnThePlayersProgress(bool hasSecondCountry, string cards)
    {
        // Set before joining, so that the goals are created for a player who already has, or
        // lacks, the second country.
        Game.State.FindOrCreateCountryState("2").IsUnlocked = hasSecondCountry;

        EventState record = Join();

        Assert.Equal(12, record.RewardGoalState.Count);
        Assert.Equal(cards, record.RewardGoalState[^1].RewardSetting!.Rewards[0].CardLootTable);
    }

    [Fact]
    public void TheEventsHudLeavesNoGarbageWhileCashComesIn()
    {
        EventState record = Join();
        SoundManager.MuteSfx(true);
        void Frame()
        {
            record.CountryState.LifeTimeEarning += 7;
            Game.Step();
        }

        // A warm-up whose result is dropped: what is allocated once, on first use, must not count
        // in the measured runs.
        Garbage.Of(Frame, times: 400);

        // The lowest of several runs, since a save may happen during one.
        Assert.Equal(0, Enumerable.Range(0, 4).Min(_ => Garbage.Of(Frame, times: 90)));
    }

    /// <summary>
    /// Does what a goal of the given kind asks for, just far enough for the targets in the theory's
    /// rows: table 3 at level 10 serves both Row and RowLevel, and 1e6 in cash meets its target
    /// exactly. A kind without a case does nothing, so its test fails at the last check.
    /// </summary>
    private static void Do(string kind, GrowLocationState shop)
    {
        switch (kind)
        {
            case "Row" or "RowLevel":
                shop.Plant(3, "shellabelle", level: 10);
                break;
            case "Room":
                shop.ExpansionsAdded = 1;
                break;
            case "Renovate":
                shop.Prestige();
                break;
            case "Cash":
                shop.CountryState.AddCash(1e6);
                break;
            case "ManagerCount":
                foreach (ManagerSetting manager in GameSettingsManager.Instance.FindManagersForCountry().Take(2))
                    shop.FindOrCreateManager(manager).HasPurchased = true;
                break;
            case "AllMax":
                shop.Dispensary.Level = shop.ProcessingRoom.Level = 1000;
                for (int table = 1; table <= 20; table++)
                    shop.Plant(table, "shellabelle", level: 150);
                break;
        }
    }
}
