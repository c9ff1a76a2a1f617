/*
 * Checks what happens when a timed event runs out: the way home, the end screen, the crate, the
 * trophy and the removal of the event's records. Most tests join an event and earn goals, then end
 * it in one of three ways: by setting EndTimestamp to the present, by staying away past
 * TimeRemaining, or by restarting the game after a long absence. They then wait for a screen or an
 * arrival and look at the saved state. Goals matter throughout, because an event in which nothing
 * was won ends without any screen.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class EndingEventsTests : EventTest
{
    /// <summary>
    /// Each situation must lead to the same result: one claim, one crate, the gems of eight goals,
    /// a silver trophy and a return to town 1 with nothing of the event left behind.
    /// </summary>
    [Theory]
    [InlineData("standing there")]
    [InlineData("under a screen")]
    [InlineData("replanting")]
    [InlineData("on the way there")]
    [InlineData("at home")]
    [InlineData("two months away")]
    [InlineData("a year away")]
    public void HoweverAnEventEndsItLeadsToOneEndScreenAndOneCrate(string situation)
    {
        EventState record = Join();
        // Key, prize and title are read now, because after the long absences the game has been
        // restarted and the event may have left the design data.
        string key = record.Key;
        string prize = record.EventAwardStrain!.AwardedStrain!.Key;
        string title = record.EventSetting!.Title;
        EarnGoals(record, 8);
        int won = record.Rewards.Take(8).SelectMany(goal => goal.Rewards)
            .Where(reward => reward.RewardType == RewardDropTypes.Gems).Sum(reward => reward.RewardValueInt);
        // A bought manager and a long expansion timer are planted so that the checks for leftovers
        // at the end have something to find.
        record.LocationState.FindOrCreateManager(GameSettingsManager.Instance.FindManagersForCountry()[0]).HasPurchased = true;
        // The counts are taken after the goals were earned, so the gems must be paid out with the
        // claim and not before it.
        TimerManager.Instance.SetTimeLeft(record.LocationState.ExpansionTimerKey, 1e7);
        (int gems, int crates) = (Game.State.Gems, Game.State.TotalCratesOpened);

        EndWhile(situation, record);
        // Other screens are closed on each pass of the condition, so that none of them can keep
        // the end screen from showing.
        Game.RunUntil(() => CloseAllButTheEnd() is { IsVisible: true }, frame: 0.1);
        PopupEventEnd end = WaitForScreen<PopupEventEnd>();
        Assert.Contains("Silver! The crowd is calling for an encore.", end.Owner.Texts());
        Game.World.Tap("event-claim");
        // This is a second claim after the tap. The exact gems, the single extra crate and the
        // single analytics event below prove that it pays nothing.
        end.ClaimRewards();
        WaitForScreen<PopupCrateOpen>();

        GameState state = Game.State;
        Assert.Equal(("1", gems + won, crates + 1), (state.CurrentLocationId, state.Gems, state.TotalCratesOpened));
        Assert.True(state.FindStrainState(prize)!.IsUnlocked);
        EventCompletedState cup = state.FindEventCompletedState(key)!;
        Assert.Equal((EventTrophyType.Silver, title), (cup.RewardType, cup.EventTitle));
        Assert.DoesNotContain(key, state.AllEventState.Keys.Concat(state.AllCountriesState.Keys)
            .Concat(state.AllGrowLocationsState.Keys));
        Assert.DoesNotContain(TimerManager.Instance.CountdownTimers.Keys, timer => timer.Contains(key));
        // The manager bought in the event and the cash of the event must not carry over to the
        // home town.
        Assert.DoesNotContain(state.CurrentLocationState.Managers, manager => manager.HasPurchased);
        Assert.Equal(0, state.CurrentCountryState.Cash);
        Assert.Single(Game.Analytics.Named("event_end_claim"));
    }

    [Fact]
    public void TheIslandOffersTheCrateOfAnEventThatEndedWhileThePlayerWasAtHome()
    {
        EventState record = Join();
        EarnGoals(record, 1);
        Game.World.Tap("LeaveEvent");
        ArriveAt("1");
        // The extra 60 seconds put the return safely past the end of the event, while the player
        // is at home.
        Game.StayAway(TimeSpan.FromSeconds(record.TimeRemaining + 60));
        CloseScreens();
        Popups.Create<PopupMap>();
        PopupMap map = WaitForScreen<PopupMap>();
        PopupMapEventIsland island = map.Owner.FindBelow<PopupMapEventIsland>()!;
        map.ScrollRect.ScrollTo(island);

        Assert.Contains("COLLECT", island.Texts());
        Game.World.Tap("CollectEvent");

        // The same record object is expected, not just an equal one, so the island must open the
        // end screen for the event that was joined.
        Assert.Same(record, WaitForScreen<PopupEventEnd>().EventState);
    }

    /// <summary>
    /// After a year the event is no longer in the design data, so its setting, reached through the
    /// saved record, has to supply the coin icon.
    /// </summary>
    [Fact]
    public void AYearLaterTheGoalsOfAnEventStillShowItsOwnMoney()
    {
        EventState record = Join();
        EarnGoals(record, 1);
        Game.Restart(TimeSpan.FromDays(365)).FinishBoot().Run(1);

        PopupEventRewards.ShowFor(Game.State.FindEventState(record.Key)!.EventSetting);

        Assert.Contains(
            Popups.Get<PopupEventRewards>().Owner.FindAllBelow<Image>(), image => image.Sprite?.Name == "icons/event-coin");
    }

    [Fact]
    public void NoDealOpensBeforeTheCrateOfAnEndedEvent()
    {
        EventState record = Join();
        EarnGoals(record, 1);
        Game.World.Tap("LeaveEvent");
        ArriveAt("1");
        Game.StayAway(TimeSpan.FromSeconds(record.TimeRemaining + 60));
        Assert.Equal(0, DealsSeen());

        // Marking the rewards as collected is the only thing that changes between the two counts,
        // so the uncollected crate is what held the deal back.
        record.HasCollectedRewards = true;
        Assert.Equal(1, DealsSeen());

        // The count covers the whole session, not just this call: 0 first and 1 after the second
        // wait. Screens are hidden every second for 125 seconds, so that an open one can't be what
        // keeps a deal away.
        int DealsSeen()
        {
            for (int second = 0; second < 125; second++)
            {
                Popups.HideAll();
                Game.Run(1, frame: 0.25);
            }

            return Game.Analytics.Named("special_offer_view").Count;
        }
    }

    /// <summary>
    /// With 60 seconds left no next event may be offered; another 60 seconds reach the end exactly,
    /// and that already counts as over.
    /// </summary>
    [Fact]
    public void TheNextEventIsAnnouncedWhenTheLastIsOver()
    {
        EventState record = Join();
        Game.StayAway(TimeSpan.FromSeconds(record.TimeRemaining - 60));
        Assert.Null(Events.NextAvailableEvent);

        Game.StayAway(TimeSpan.FromSeconds(60));
        Assert.NotNull(Events.NextAvailableEvent);
    }

    [Fact]
    public void ARunningEventShowsItsStandingButCannotBeClaimed()
    {
        EventState record = Join();
        EarnGoals(record, 3);
        Game.World.Tap("Event");

        // The end screen opens for a running event too, so ClaimRewards itself must refuse: the
        // player stays in the event and the rewards stay uncollected.
        WaitForScreen<PopupEventEnd>().ClaimRewards();
        Game.Run(2, frame: 0.1);

        Assert.Same(record, Events.CurrentLocationEventState);
        Assert.False(record.HasCollectedRewards);
    }

    [Fact]
    public void AClearedGoalIsPaidEvenIfTheGameIsKilledAndTheEventEnds()
    {
        EventState record = Join();
        EarnGoals(record, 3);
        // This one step is all the game gets before it is killed, so the three cleared goals must
        // have been stored by then.
        Game.Step();

        Game.Restart(TimeSpan.FromSeconds(record.TimeRemaining + 60), killed: true).FinishBoot();

        Assert.Equal(3, WaitForScreen<PopupEventEnd>().EventState!.ClearedGoalCount);
    }

    [Theory]
    [InlineData("a damaged save", nameof(PopupMessage))]
    [InlineData("a purchase", nameof(PopupPurchaseConfirmed))]
    public void NewsOfTheStartCanBeReadAfterTheWayHomeFromAnEndedEvent(string news, string screen)
    {
        EventState record = Join();
        Game.Restart().FinishBoot();
        string saveToLoad = "damaged";
        if (news == "a purchase")
        {
            // The save is taken before the purchase and written back after it, so the next start
            // loads a state that knows nothing of the purchase and has to report it. In the other
            // case the text put there can't be read as a save at all.
            saveToLoad = GameStateSaveManager.Instance.Save()!;
            IAPManager.Instance.BuyProductID("gems-1", null, null);
            Game.Run(1);
            ((Button)Game.World.FindWidget("test-store-buy")).Click();
        }

        Game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, saveToLoad);

        Game.Restart(TimeSpan.FromSeconds(record.TimeRemaining + 60), killed: true).FinishBoot();
        ArriveAt("1");

        Assert.Equal(screen, Popups.TopPopup?.PopupName);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnEventInWhichNothingWasWonEndsWithoutAScreen(bool isAtHome)
    {
        EventState record = Join();
        if (isAtHome)
        {
            Game.World.Tap("LeaveEvent");
            ArriveAt("1");
        }

        // No goals were earned, so ending the event must remove its record without an end screen,
        // a trophy entry or an offer to collect.
        record.EventSetting!.EndTimestamp = TimeManager.Time;

        ArriveAt("1");

        Assert.DoesNotContain("COLLECT", HUDController.Required.Owner.Texts());
        Assert.Null(Game.State.FindEventState(record.Key));
        Assert.Null(Popups.Find<PopupEventEnd>());
        Assert.Empty(Game.State.AllEventCompletedState);
    }

    [Fact]
    public void AWayHomeThatFailsIsTriedAgain()
    {
        EventState record = Join();
        EarnGoals(record, 1);
        // The first journey home leads to a place that can't be loaded. The test expects exactly
        // one failed load, then an arrival in town 1 and the end screen after all.
        Game.State.PreviousLocationId = "a town without art";
        record.EventSetting!.EndTimestamp = TimeManager.Time;

        WaitForScreen<PopupEventEnd>();

        Assert.Single(Game.Analytics.Named("bundle_load_fail"));
        Assert.Equal("1", Game.State.CurrentLocationId);
    }

    [Fact]
    public void AnEventThatLeavesTheDesignDataTakesThePlayerHomeAndIsForgotten()
    {
        string key = Join().Key;
        // The calendar loses its events while the player is inside one. Coming back after a second
        // away must notice this, take the player home and drop both the event's record and its
        // location without an error.
        Game.PublishDesign(tables => ((JsonObject)tables["Calendar"]!).Remove("Events"));

        Game.StayAway(TimeSpan.FromSeconds(1));
        ArriveAt("1");
        Game.Run(1, frame: 0.1);

        Assert.Null(Game.State.FindEventState(key));
        Assert.Null(Game.State.FindLocationState(key));
        Assert.Empty(Game.Logged.Errors);
    }

    [Fact]
    public void APlayerWhoseEventHasLeftTheDesignDataIsWelcomedInTheFirstTown()
    {
        // The shop in town 1 is opened before joining, so that a year's absence has something to
        // earn there and the idle income screen shows more than 0.
        Game.OpenShop("1");
        Join();

        Game.Restart(TimeSpan.FromDays(365)).FinishBoot().Run(1);

        Assert.True(Popups.Find<PopupIdleIncome>()!.TotalCollectValue > 0);

        Assert.Equal(("1", "1"), (Game.State.CurrentLocationId, LocationSkinManager.Instance.CurrentLocationSkin.LocationId));
    }

    /// <summary>
    /// The stored design data is deleted, and in two rows the server answers with 503 as well. The
    /// event and its goals must outlast that start, a visit to the event flow and the next start.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(0, true)]
    public void AJoinedEventSurvivesAStartWithoutTheCachedDesignData(int goals, bool isServerDown)
    {
        EventState record = Join();
        if (goals > 0)
            EarnGoals(record, goals);
        Game.Preferences.Delete("ConfigData");
        if (isServerDown)
            Game.Answer("Config.json", "", HttpStatusCode.ServiceUnavailable);

        Game.Restart().FinishBoot().Run(1);
        Events.OpenEventFlow();
        Game.Run(3, frame: 0.1);
        // The server's normal answers are restored, so the last start has the full design data
        // again.
        Game.Intercept = null;
        Game.Restart().FinishBoot().Run(1);

        // In the row without goals a lost event still fails, because the null-conditional access
        // then gives null and not 0.
        Assert.Equal(goals, Events.ActivePlayerEvent?.ClearedGoalCount);
    }

    [Fact]
    public void TheStartKeepsTheBestTrophyOfEachEventAndDropsMissedEvents()
    {
        // This event is recorded but never joined, so the next start must drop it.
        Game.State.FindOrCreateEventState("event-beach");
        (string, string)[] saved = [("eventA", "Trophy1"), ("eventB", "Trophy4"), ("eventA", "Trophy3"), ("eventA", "Trophy3")];
        foreach ((string key, string trophy) in saved)
            Game.State.AllEventCompletedState.Add(EventCompletedState.CreateForEventId(key, trophy)!);

        Game.Restart().FinishBoot().Run(0.2);

        // The three entries for eventA shrink to one with Trophy3, neither the first saved nor
        // doubled, and eventB keeps its Trophy4.
        Assert.Equal(["eventA Trophy3", "eventB Trophy4"],
            Game.State.AllEventCompletedState.Select(won => $"{won.Key} {won.RewardType}"));
        Assert.Null(Game.State.FindEventState("event-beach"));
    }

    private static PopupEventEnd? CloseAllButTheEnd()
    {
        // The names passed are the screens to spare. The loading screen is left alone along with
        // the end screen, as the journey home may still be under way.
        Popups.HideAll([nameof(PopupEventEnd), nameof(PopupLocationLoading)]);
        return Popups.Find<PopupEventEnd>();
    }

    /// <summary>
    /// Brings the event to its end in the named situation. The order matters: for "on the way
    /// there" the journey begins before the end is set, while for "at home" the button is tapped
    /// only afterwards, when it offers the crate. "standing there" matches no branch and just has
    /// its end set.
    /// </summary>
    private void EndWhile(string situation, EventState record)
    {
        if (situation is "on the way there" or "at home")
        {
            Game.World.Tap("LeaveEvent");
            ArriveAt("1");
            CloseScreens();
        }

        // An absence of 62 days outlasts the event by itself, so EndTimestamp is not touched and
        // the method returns early.
        if (situation == "two months away")
        {
            Game.Restart(TimeSpan.FromDays(62)).FinishBoot();
            return;
        }

        if (situation == "a year away")
        {
            // The event has left the design data, so the player starts in the first town. They collect another day.
            Game.Restart(TimeSpan.FromDays(365)).FinishBoot().Run(1);
            Game.Restart().FinishBoot().Run(1);
            CloseScreens();
            Game.World.Tap("Event");
            return;
        }

        if (situation == "under a screen")
            Game.World.Tap("feature-store");
        if (situation == "on the way there")
            Game.World.Tap("Event");
        ReplantingModeManager.Instance.IsReplanting = situation == "replanting";
        record.EventSetting!.EndTimestamp = TimeManager.Time;
        if (situation == "at home")
        {
            Game.Run(0.2);
            Assert.Contains("COLLECT", HUDController.Required.Owner.Texts());
            Game.World.Tap("Event");
        }
    }
}
