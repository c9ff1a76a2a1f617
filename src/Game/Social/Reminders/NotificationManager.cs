/*
 * Keeps the platform's scheduled reminders in step with whether the player is present. When the
 * game goes out of sight, pauses or quits, ScheduleNotifications clears the driver and works
 * through timers, boosts, rewards, events and the tournament, and Remind passes on whatever still
 * lies ahead. Booting, resuming or coming back into sight clears the driver again. The flag
 * wasOutOfSight links OnUpdate with the pause and resume callbacks, so that one absence isn't
 * scheduled twice.
 */
namespace Greenstack.Game;

/// <summary>When the player leaves, schedules a reminder for everything that will finish while they are away.</summary>
public sealed class NotificationManager : BaseGameManager<NotificationManager>
{
    private const int DAY_IN_SECONDS = 86400;

    private const int ShortestFreeChestWait = 10;

    /// <summary>
    /// The visibility OnUpdate last acted on. While it is true, the reminders for this absence have
    /// already been handed to the driver.
    /// </summary>
    private bool wasOutOfSight;

    public INotificationDriver NotificationDriver { get; } = new AndroidNotificationDriver();

    public bool IsRegistered => NotificationDriver.IsRegistered;

    public string GetDeviceToken() => NotificationDriver.GetToken();

    public void RegisterForNotifications() => NotificationDriver.Register();

    /// <summary>Replaces everything that was scheduled before.</summary>
    public void ScheduleNotifications()
    {
        NotificationDriver.CancelAll();
        // This also returns when there is no game state yet. Cancelling comes first, so a player
        // who has silenced reminders loses those already pending too.
        if (GameStateOrNull is not { Options.SilenceNotifications: false })
            return;
        ScheduleFreeChest();
        ScheduleExpansions();
        ScheduleAdBoost();
        ScheduleDailyReward();
        if (EventManager.ActivePlayerEvent is { EventSetting: { } running } joined)
            ScheduleRunningEvent(joined, running);
        // The first row that has yet to start is taken, in the order of the settings, so only one
        // coming event is announced.
        if (EventManager.IsPlayerEligible
            && Array.Find(GameSettingsManager.Settings.Events, static row => row.TimeUntilStart > 0) is { } coming)
            ScheduleComingEvent(coming);
        if (GameState.ActiveTournamentState is { PlayerScore: > 0 } tournament)
            Remind(tournament.TimeRemaining, Language.Lookup("tournament-ended-pn"));
    }

    public override void OnBootupCompleted() => NotificationDriver.CancelAll();

    /// <summary>
    /// If the game was minimised, the reminders have already been scheduled. Scheduling them again
    /// could repeat one that has just appeared.
    /// </summary>
    public override void OnGamePaused()
    {
        if (!wasOutOfSight && GameStateManager.LostFocusReason == AppBackgroundReason.Unknown)
            ScheduleNotifications();
    }

    public override void OnGameResumed()
    {
        // Clearing the flag here lets OnUpdate notice afresh if the game is still out of sight,
        // and schedule again.
        wasOutOfSight = false;
        NotificationDriver.CancelAll();
    }

    public override void OnGameQuit() => ScheduleNotifications();

    /// <summary>A minimised game keeps running for a while before it is paused, but the player has already left.</summary>
    protected override void OnUpdate()
    {
        // Only a change of visibility gets past this line. Without it the reminders would be
        // cancelled and rebuilt on each update.
        if (wasOutOfSight == Owner.World.IsOutOfSight)
            return;
        wasOutOfSight = !wasOutOfSight;
        if (wasOutOfSight)
            ScheduleNotifications();
        else
            NotificationDriver.CancelAll();
    }

    private static string Text(string key, params ReadOnlySpan<object?> values) => LocalizationController.Format(key, values);

    private void ScheduleFreeChest()
    {
        double left = TimerManager.GetTimeLeft(TimerIds.FREE_GROW_BOX);
        // A chest due in 10 seconds or less gets no reminder.
        if (left > ShortestFreeChestWait)
            Remind(left, Text("free-chest"), Text("free-chest-title"), badge: 1);
    }

    private void ScheduleExpansions()
    {
        foreach (GrowLocationState location in GameStateQuery.AllUnlockedNonEventLocations)
        {
            string message = Text("expansion-ready", location.LocationSetting?.Name);
            Remind(TimerManager.GetTimeLeft(location.ExpansionTimerKey), message, Text("expansion-ready-title"), badge: 1);
        }
    }

    private void ScheduleAdBoost()
    {
        GlobalAdBoostManager boosts = GlobalAdBoostManager.Instance;
        // Inside an event, the mainland's boost is looked up instead, because ScheduleRunningEvent
        // handles the event's own boost.
        string shop = EventManager.IsCurrentLocationEvent ? EventManager.MainlandId : GameState.CurrentLocationId;
        string message = Text("boost-expired", boosts.ActiveProfitMultiplier(shop), "Ostrevia");
        Remind(boosts.LocationBoostTimeRemaining(shop), message, Text("boost-expired-title"));
    }

    private void ScheduleDailyReward()
    {
        if (DailyRewardCalendar.NextReward is not null)
            Remind(DailyRewardCalendar.SecondsLeft, Text("daily-reward-ready-pn"));
    }

    private void ScheduleRunningEvent(EventState joined, EventSetting row)
    {
        GlobalAdBoostManager boosts = GlobalAdBoostManager.Instance;
        string name = row.Title;
        RemindBeforeEnd(TimerManager.GetTimeLeft(joined.LocationState.ExpansionTimerKey), Text("event-expansion-ready", name));
        RemindBeforeEnd(
            boosts.LocationBoostTimeRemaining(row.Key),
            Text("event-multiplier-expired", boosts.ActiveProfitMultiplier(row.Key), name));

        // Half the time between joining and the end. Joined at 1000 and ending at 5000, half is
        // 2000; at 2000 there are 3000 left, so the reminder is due in 1000, at the midpoint 3000.
        long half = (row.EndTimestamp - joined.StartedTimestamp) / 2;
        Remind(row.TimeRemaining - half, Text("event-half-over", name));
        Remind(row.TimeRemaining - DAY_IN_SECONDS, Text("event-ends-24-hours", name));
        if (joined.ClearedGoalCount > 0)
            Remind(row.TimeRemaining, Text("event-ended", name));

        // Nobody needs to hear about something that only finishes when the event is over.
        void RemindBeforeEnd(double seconds, string message)
        {
            // With 100 seconds of the event left, something that finishes in 98 is announced and
            // something that finishes in 99 is not.
            if (seconds < row.TimeRemaining - 1)
                Remind(seconds, message);
        }
    }

    private void ScheduleComingEvent(EventSetting row)
    {
        Remind(row.TimeUntilStart - DAY_IN_SECONDS, Text("event-begins-24hours", row.Title));
        Remind(row.TimeUntilStart, Text("event-started", row.Title));
    }

    /// <summary>Anything that is already due needs no reminder.</summary>
    private void Remind(double seconds, string message, string? title = null, int badge = 0)
    {
        // Callers may pass negative times and rely on this check: with 80000 seconds left, the
        // 24-hour reminder comes to -6400 and is dropped. The cast cuts off fractions, so 59.9
        // becomes 59.
        if (seconds > 0)
            NotificationDriver.Schedule((int)seconds, message, title, badge);
    }
}
