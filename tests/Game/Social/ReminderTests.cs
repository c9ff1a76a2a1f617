/*
 * Checks the reminders on their two ways to the player: a minimised game rings through
 * IDesktopNotifier while it runs on, and a paused one leaves a schedule in StandIns.Reminders.
 * Bell writes what was rung into the list that the tests read, and Waits turns the schedule into
 * seconds from now. Ring lets time pass and then shows what is due, so a reminder given by both
 * ways would be noticed.
 */
namespace Greenstack.Tests;

using static Greenstack.Tests.SocialDriver;

public sealed class ReminderTests : IDisposable
{
    private const int Hour = 3600;

    private readonly TestGame game = TestGame.Boot();
    private readonly List<string> rung = [];

    public ReminderTests()
    {
        World.Provide<IDesktopNotifier>(new Bell(rung));
        // Stops the free crate's countdown, so it gives no reminder unless a test starts it again.
        TimerManager.Instance.SetTimeLeft(TimerIds.FREE_GROW_BOX, 0);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AMinimisedGameRingsOnceWhenTheFreeCrateIsReady(bool isSilenced, int rings)
    {
        game.Press("Settings");
        if (isSilenced)
            game.Press("popup-settings-reminders");
        // The calls to Ring check at 10, 13 and 16 seconds: before the 12 are over, just after,
        // and once more to catch a repetition.
        TimerManager.Instance.SetTimeLeft(TimerIds.FREE_GROW_BOX, 12);

        game.World.IsOutOfSight = true;
        Ring(after: 10);
        Assert.Empty(rung);
        Ring(after: 3);
        Ring(after: 3);

        Assert.Equal(Enumerable.Repeat("Your free crate is ready", rings), rung);
    }

    [Fact]
    public void ThePauseOfAMinimisedGameDoesNotRepeatAReminder()
    {
        game.World.IsOutOfSight = true;
        // Fractions are dropped, so 5.9 is due after 5 seconds. At 5.5 the reminder has rung while
        // the timer still runs, and the pause must not schedule it a second time.
        TimerManager.Instance.SetTimeLeft("1_Expansion", 5.9);
        Ring(after: 5.5);
        Assert.Single(rung);

        game.World.SetPaused(true);
        StandIns.Reminders.ShowDue();

        Assert.Single(rung);
    }

    [Fact]
    public void APlayerWhoIsBackIsNotReminded()
    {
        TimerManager.Instance.SetTimeLeft(TimerIds.FREE_GROW_BOX, 12);
        game.World.IsOutOfSight = true;
        Ring(after: 1);

        // The player returns before the 12 seconds are over, and the timer then ends in plain
        // sight.
        game.World.IsOutOfSight = false;
        Ring(after: 15);

        Assert.Empty(rung);
    }

    [Fact]
    public void EverythingThatRunsDownGetsItsReminder()
    {
        long now = TimeManager.Time;
        EventSetting row = GameSettingsManager.Instance.Settings.Events[0];
        row.StartTimestamp = now - (30 * Hour);
        row.EndTimestamp = now + (40 * Hour);
        game.State.FindOrCreateLocationState("2").IsUnlocked = true;
        EventState joined = game.State.FindOrCreateEventState(row.Key);
        joined.StartedTimestamp = now - (20 * Hour);
        joined.RewardGoalState.Add(new() { HasHitTargetValue = true });
        game.State.LastDailyRewardCollectTime = now - (3 * Hour);
        TimerManager.Instance.SetTimeLeft(TimerIds.FREE_GROW_BOX, 10);
        TimerManager.Instance.SetTimeLeft("2_Expansion", 90.9);
        GlobalAdBoostManager.Instance.ExtendLocationBoost("1", 300);
        GlobalAdBoostManager.Instance.ExtendLocationBoost("2", 500);
        game.State.CurrentLocationId = "2";

        game.World.SetPaused(true);

        // The order counts too. The 90.9 seconds of the expansion become 90, and the boost of shop
        // 2 gives 500. The daily reward counts from its last collection, three hours ago. The
        // event ends in 40 hours and is also announced a day earlier, at 16. Neither the crate's
        // 10 seconds nor the 300 of shop 1 appear.
        Assert.Equal([90, 500, 86200 - (3 * Hour), 10 * Hour, 16 * Hour, 40 * Hour], Waits());
        // A brace left in a message would be a placeholder that was never filled in.
        Assert.DoesNotContain(StandIns.Reminders.Scheduled, reminder => reminder.Message.Contains('{'));
    }

    [Fact]
    public void RemindersAreOnlyScheduledForWhatThePlayerCanUse()
    {
        long now = TimeManager.Time;
        GameSettings settings = GameSettingsManager.Instance.Settings;
        EventSetting row = settings.Events[0];
        settings.Tournaments = [new() { Key = "cup", StartTimestamp = now - Hour, EndTimestamp = now + (2 * Hour) }];
        TournamentEventState cup = game.State.FindOrCreateTournamentState("cup");
        cup.JoinedTimestamp = now;
        cup.Leaderboard = new();

        // Nothing was won at the event, which ends before its room is built, and no crowns were won in the tournament.
        (row.StartTimestamp, row.EndTimestamp) = (now - (30 * Hour), now + (Hour / 2));
        game.State.FindOrCreateLocationState("2").IsUnlocked = true;
        EventState joined = game.State.FindOrCreateEventState(row.Key);
        joined.StartedTimestamp = now - (20 * Hour);
        // The room needs an hour but the event ends in half of one, so a reminder for it would
        // come too late.
        TimerManager.Instance.SetTimeLeft(joined.LocationState.ExpansionTimerKey, Hour);
        NotificationManager.Instance.ScheduleNotifications();
        Assert.Empty(Waits());

        // The next event is open only to those with two shops.
        joined.StartedTimestamp = 0;
        (row.StartTimestamp, row.EndTimestamp) = (now + (70 * Hour), now + (90 * Hour));
        cup.Leaderboard.PlayerScore = 1;
        NotificationManager.Instance.ScheduleNotifications();
        // The event is announced a day before its start, 70 - 24 = 46 hours from now, and again at
        // the start. A single crown is enough for the end of the tournament to count.
        Assert.Equal([46 * Hour, 70 * Hour, 2 * Hour], Waits());
        game.State.FindOrCreateLocationState("2").IsUnlocked = false;
        // Scheduling replaces the earlier reminders: with one shop left, both for the event are
        // gone and the tournament's isn't doubled.
        NotificationManager.Instance.ScheduleNotifications();
        Assert.Equal([2 * Hour], Waits());
    }

    [Fact]
    public void WithoutPermissionTheSwitchAsksForItAndChangesNoOption()
    {
        StandIns.Reminders.IsAllowed = false;
        game.Press("Settings");

        game.Press("popup-settings-reminders");

        // The press went into obtaining the permission, so it must not also be taken as switching
        // the reminders off.
        Assert.Equal((true, false), (StandIns.Reminders.IsAllowed, game.State.Options.SilenceNotifications));
    }

    /// <summary>
    /// Measured against the backend's clock, cut to whole seconds, so the expected waits can be
    /// written as exact numbers.
    /// </summary>
    private IEnumerable<long> Waits() =>
        StandIns.Reminders.Scheduled.Select(reminder => reminder.Due.ToUnixTimeSeconds() - (long)game.Services.Backend.Now);

    private void Ring(double after)
    {
        game.Run(after, frame: 0.25);
        StandIns.Reminders.ShowDue();
    }

    private sealed class Bell(List<string> rung) : IDesktopNotifier
    {
        /// <summary>
        /// A reminder is recorded by its title, and by its message only if the title is null.
        /// </summary>
        public void Notify(string? title, string message) => rung.Add(title ?? message);
    }
}
