namespace Greenstack.Game;

// The end of an event: the journey back, the crate, and what is left to clear away.
public sealed partial class EventManager
{
    /// <summary>Leaves time to read the message about a failed journey before the next attempt.</summary>
    private const float SecondsBetweenJourneys = 4;

    private bool isPendingEventEnd;
    private bool hasStartedUp;

    /// <summary>The shop that the player came from.</summary>
    public static string MainlandId =>
        GameState.PreviousLocationId is { Length: > 0 } previous && !IsEventId(previous) ? previous : GameState.FirstLocationId;

    /// <summary>Brings the player to an ordinary location, however many attempts that takes, and then calls back.</summary>
    public void returnToMainland(Action callback) => ReturnTo(MainlandId, callback);

    /// <summary>Leaves the event, then offers its crate. An event in which nothing was won ends without a word.</summary>
    public void ShowEventEndFor(EventState record)
    {
        if (isPendingEventEnd || record.HasCollectedRewards)
            return;
        isPendingEventEnd = true;
        returnToMainland(() =>
        {
            isPendingEventEnd = false;
            if (record.HasCollectedRewards)
                return;
            if (record.ClearedGoalCount > 0)
                EventScreens.Instance?.ShowEndWhenQuiet(record);
            else
                Settle(record);
        });
    }

    /// <summary>Leaves the event, keeps its trophy and opens its crate.</summary>
    public void CollectRewardsForEvent(EventState record)
    {
        if (record.HasCollectedRewards)
            return;
        returnToMainland(() =>
        {
            // Another claim may have been on its way back at the same time.
            if (record.HasCollectedRewards)
                return;
            if (record.HighestTrophyEarned is not ("" or EventTrophyType.None) and var trophy)
                GameState.FindOrCreateEventCompletedState(record.Key, trophy)?.EventName = record.EventSetting?.Name ?? "";
            Settle(record);
            if (record.GetEarnedRewardsLootBox() is { DropCount: > 0 } crate)
                CrateDelivery.Give(crate, wasWonWithTrophy: true);
        });
    }

    /// <summary>Removes every trace of an event except its trophy.</summary>
    public void RemoveEventState(string eventKey)
    {
        RemoveTimers(eventKey);
        GameState.AllEventState.Remove(eventKey);
        GameState.AllCountriesState.Remove(eventKey);
        GameState.AllGrowLocationsState.Remove(eventKey);
        foreach (ConsumableBoostSetting boost in GameSettingsManager.Settings.ConsumableBoosts)
        {
            if (boost.LocationLimited == eventKey)
                InventoryManager.RemoveItem(boost.Key);
        }

        if (GameSettingsManager.FindEvent(eventKey) is { } setting)
        {
            // The next event's tutorial gives it again.
            InventoryManager.RemoveItem(setting.TutorialBoostDropId);
            GameState.HasCompletedEventBoostTutorial = false;
        }

        GameStateQuery.ClearAllCaches();
    }

    /// <summary>For developers: leaves the player as if they had never seen an event.</summary>
    public void ResetAllEvents() => ReturnTo(GameState.FirstLocationId, () =>
    {
        KeysWithTraces().ForEach(RemoveEventState);
        GameState.AllEventCompletedState = [];
    });

    /// <summary>Clears away the events that are over and have nothing left to give, and keeps each event's best trophy.</summary>
    public void CleanupEventStateData()
    {
        if (GameStateOrNull is not { } state)
            return;
        state.AllEventCompletedState =
        [
            .. state.AllEventCompletedState.Distinct(new EventCompletedStateComparer())
                .GroupBy(trophy => trophy.Key, (_, won) => won.MaxBy(trophy => EventTrophyType.GetOrder(trophy.RewardType))!),
        ];

        // The design data drops an event after some months.
        foreach (EventCompletedState trophy in state.AllEventCompletedState)
            trophy.EventName = trophy.GetEventCompletedSetting?.Name ?? trophy.EventName;

        RemoveUnlistedEvents();
        foreach (string key in KeysWithTraces())
        {
            bool isSpent = state.FindEventState(key) is not { } record
                || record is { HasEventEnded: true, HasUncollectedRewards: false };
            if (isSpent)
                RemoveAfterLeaving(key);
        }
    }

    private List<string> KeysWithTraces() =>
        [.. AllEventsWithState.Select(record => record.Key).Union(GameState.AllGrowLocationsState.Keys.Where(IsEventId))];

    private static void RemoveTimers(string eventKey)
    {
        if (GameState.FindEventState(eventKey) is { } record)
        {
            TimerManager.RemoveTimer(record.EventOfferInterstitialTimerId);
            record.ActiveBoosts.ForEach(boost => TimerManager.RemoveTimer(boost.TimerKey));
        }

        if (GameState.FindLocationState(eventKey) is not { } location)
            return;
        TimerManager.RemoveTimer(location.ExpansionTimerKey);
        TimerManager.RemoveTimer(GlobalAdBoostManager.Instance.LocationBoostTimerId(eventKey));
        foreach (ManagerLocationState manager in location.Managers)
            manager.RemoveTimers();
    }

    private static void sendEventEndClaimStat(EventState record)
    {
        AdjustController.InstanceOrNull?.TrackCustomEvent("event_end_claimed");
        AnalyticsManager.Send("event_end_claim", record.GetProgressStatsDictionary());
    }

    /// <summary>
    /// Waits for the play scene before judging anything: until the boot has fetched the time and the design data, an event may
    /// look unlisted only because the packaged tables give it no dates.
    /// </summary>
    private IEnumerator<Wait> StartUp()
    {
        yield return Wait.Until(static () => GameScene is not null && GameStateOrNull is not null);
        yield return Wait.NextFrame;
        hasStartedUp = true;
        CleanupEventStateData();
    }

    private void Settle(EventState record)
    {
        sendEventEndClaimStat(record);
        record.HasCollectedRewards = true;
        RemoveEventState(record.Key);
        GameStateSaveManager.Instance.RequestSave();
    }

    /// <summary>The packaged tables, or tables without any events, can't tell whether the player's events still exist.</summary>
    private void RemoveUnlistedEvents()
    {
        if (Events.Length > 0 && !GameConfigData.CurrentData.IsPackaged)
            KeysWithTraces().FindAll(IsGone).ForEach(RemoveAfterLeaving);

        static bool IsGone(string key) => GameSettingsManager.FindEvent(key) is null
            && GameState.FindEventState(key) is not { HasUncollectedRewards: true };
    }

    /// <summary>While the player is there, the scene would keep creating the records anew.</summary>
    private void RemoveAfterLeaving(string eventKey)
    {
        if (GameState.CurrentLocationId == eventKey)
            ReturnTo(GameState.FirstLocationId, () => RemoveEventState(eventKey));
        else
            RemoveEventState(eventKey);
    }

    private void ReturnTo(string locationId, Action callback)
    {
        if (!IsCurrentLocationEvent)
        {
            callback();
            return;
        }

        ReplantingModeManager.Instance.IsReplanting = false;
        StartRoutine(TravelBack(locationId, callback));
    }

    private IEnumerator<Wait> TravelBack(string locationId, Action callback)
    {
        TravelManager travel = TravelManager.Instance;
        yield return Wait.Until(static () => GameScene is not null && PopupController is not null);
        while (IsCurrentLocationEvent)
        {
            if (!travel.IsTraveling)
            {
                TravelManager.HideScreens();
                travel.TravelTo(locationId, true);
            }

            yield return Wait.Until(() => !travel.IsTraveling);
            if (!IsCurrentLocationEvent)
                break;

            // The first town's art is the most likely to be there.
            locationId = GameState.FirstLocationId;
            yield return Wait.Seconds(SecondsBetweenJourneys);
        }

        yield return Wait.NextFrame;
        callback();
    }
}
