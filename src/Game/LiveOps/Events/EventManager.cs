namespace Greenstack.Game;

/// <summary>
/// Tells live events from the ordinary game, knows which of them is announced, open or joined, and takes the player there. The
/// HUD asks it in every frame, so the answers create no garbage.
/// </summary>
public sealed partial class EventManager : BaseGameManager<EventManager>
{
    /// <summary>A longer frame is a pause, which doesn't count as time played.</summary>
    private const float LongestPlayedFrame = 5;

    public bool IsCurrentLocationEvent => IsEventId(GameStateOrNull?.CurrentLocationId);

    public EventSetting? CurrentLocationEventSetting =>
        IsCurrentLocationEvent ? GameSettingsManager.FindEvent(GameState.CurrentLocationId) : null;

    public EventState? CurrentLocationEventState =>
        IsCurrentLocationEvent ? GameState.FindOrCreateEventState(GameState.CurrentLocationId) : null;

    public List<EventState> AllEventsWithState => GameStateOrNull is { } state ? [.. state.AllEventState.Values] : [];

    /// <summary>The events that the player could have joined, or still can.</summary>
    public EventSetting[] LifetimeEvents => Array.FindAll(Events, row => row.StartTimestamp >= GameState.InstallTimestamp);

    /// <summary>Events become available with the second location.</summary>
    public bool IsPlayerEligible => GameStateQuery.LocationUnlockedCount > 1;

    /// <summary>The first event that is running without the player.</summary>
    public EventSetting? FirstOpenEvent =>
        Array.Find(Events, static row =>
            row.IsEventLive && GameStateOrNull?.FindEventState(row.Key) is not { HasJoinedEvent: true });

    /// <summary>The first event that hasn't begun but is close enough to be announced.</summary>
    public EventSetting? NextAvailableEvent =>
        Array.Find(Events, static row => row.TimeUntilStart is > 0 and var wait && wait <= DefaultSettings.EventComingSoonLimit);

    /// <summary>The event that the player has joined but not yet settled, even if it has ended.</summary>
    public EventState? ActivePlayerEvent =>
        FindRecord(static record => record is { HasJoinedEvent: true, HasCollectedRewards: false }) is { } joined
            && IsPlayerEligible
            ? joined
            : null;

    public EventState? EventWithUncollectedRewards => FindRecord(static record => record.HasUncollectedRewards);

    public bool IsIslandActive => FirstOpenEvent is not null || ActivePlayerEvent is not null || NextAvailableEvent is not null;

    private static EventSetting[] Events => GameSettingsManager.Settings.Events;

    /// <summary>Also true for the ids of an event's location and country.</summary>
    public static bool IsEventId(string? id) => id is not null && id.StartsWith("event", StringComparison.Ordinal);

    public void StartAssignedStrainsEvent(string eventKey)
    {
        if (GameSettingsManager.FindEvent(eventKey) is not { EventType: EventTypes.AssignedStrains } setting
            || GameSettingsManager.FindEventAssignedStrains(setting.StrainGroupKey) is not [_, ..] strains)
            return;

        EventState record = GameState.FindOrCreateEventState(eventKey);
        if (!record.HasJoinedEvent)
        {
            record.AssignStrains(eventKey, strains);
            GameState.restartEventTutorialData();
            AdjustController.InstanceOrNull?.TrackCustomEvent("event_start");
            Join(setting, record, []);
        }

        ResumeEvent(record);
    }

    public void StartPickStrainsEvent(string eventKey, IReadOnlyDictionary<string, int> seedsByStrain)
    {
        if (GameSettingsManager.FindEvent(eventKey) is not { EventType: EventTypes.PickStrains } setting)
            return;

        EventState record = GameState.FindOrCreateEventState(eventKey);
        if (!record.HasJoinedEvent)
        {
            record.PickStrains(seedsByStrain);
            Join(setting, record, record.GetSelectedStrainStatsDictionary());
        }

        ResumeEvent(record);
    }

    public void ResumeEvent(EventState record)
    {
        if (GameState.CurrentLocationId != record.Key)
            TravelManager.Instance.TravelTo(record.Key, true);
    }

    public void ExitEvent() => PopupController?.Create("PopupMap");

    /// <summary>
    /// What happens when the player taps anything that stands for events: it settles one, returns to one, or shows the next.
    /// </summary>
    public void OpenEventFlow()
    {
        if (EventWithUncollectedRewards is { } ended)
        {
            PopupController?.HideAll();
            ShowEventEndFor(ended);
        }
        else if (ActivePlayerEvent is { EventSetting: not null } joined)
        {
            // If the player is already there, only the map can be in the way.
            if (GameState.CurrentLocationId == joined.Key)
                PopupController?.Find<PopupMap>()?.Hide();
            ResumeEvent(joined);
        }
        else if ((FirstOpenEvent ?? NextAvailableEvent) is { } next)
        {
            PopupController?.Get<PopupEventBegin>().ShowForEvent(next);
        }
    }

    public override void OnConfigReloaded()
    {
        if (hasStartedUp)
            RemoveUnlistedEvents();
    }

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnUpdate()
    {
        if (!hasStartedUp)
            return;
        if (CurrentLocationEventState is { } record)
        {
            if (FrameTime.Delta <= LongestPlayedFrame)
                record.GameTimeSpentInEvent += FrameTime.Delta;
            if (record.HasEventEnded)
                ShowEventEndFor(record);
        }
        else if (!TravelManager.Instance.IsTraveling && EventWithUncollectedRewards is { ClearedGoalCount: 0 } lost)
        {
            // Ends it at once, so that nothing asks the player to collect a prize that doesn't exist.
            ShowEventEndFor(lost);
        }
    }

    private static EventState? FindRecord(Func<EventState, bool> matches)
    {
        if (GameStateOrNull is not { } state)
            return null;
        foreach ((_, EventState record) in state.AllEventState)
        {
            if (matches(record))
                return record;
        }

        return null;
    }

    private static void Join(EventSetting setting, EventState record, Dictionary<string, object> stats)
    {
        record.StartedTimestamp = TimeManager.Time;
        record.LocationState.IsUnlocked = true;
        record.SessionCountAtStart = GameState.SessionCount;
        record.GameTimeSpentInEvent = 0;

        stats["event_id"] = record.Key;
        stats["event_time_left"] = record.EventTimeLeftWhenJoined;
        stats["player_max_seeds"] = StrainStateQuery.MaxSeedsAvailable;
        stats.AddByRarity("highest_level_{0}", StrainStateQuery.GetHighestLevelByRarity);
        AnalyticsManager.Send("event_start", stats);

        if (setting.StrainSortOrderDefault is EventStrainSortOptions.HighToLow or EventStrainSortOptions.LowToHigh)
            GameState.EventStrainSortOrder = setting.StrainSortOrderDefault;
        SoundManager.Play("Event-Started");
        GameStateQuery.ClearAllCaches();
        GameStateSaveManager.Instance.RequestSave();
    }
}
