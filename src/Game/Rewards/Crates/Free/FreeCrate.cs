namespace Greenstack.Game;

/// <summary>
/// The crate that refills by itself and stacks while the player is away. One saved stamp decides what is ready; the
/// countdown only mirrors it for the screens and the reminders.
/// </summary>
public sealed class FreeCrate : BaseNonComponent
{
    public static int ReadyCount
    {
        get
        {
            if (GameStateOrNull is not { } state)
                return 0;
            double waited = TimeManager.TimeSince(state.LastFreeCrateCollectedStamp);
            int count = 0;
            while (count < DefaultSettings.MaxFreeCratesStacking && (waited -= WaitFor(count)) > 0)
                count++;
            return count;
        }
    }

    /// <summary>The time until the next crate is ready, which is in the first full second after its wait.</summary>
    public static double SecondsLeft =>
        Math.Max(0, GameState.LastFreeCrateCollectedStamp + Math.Floor(WaitFor(0)) + 1 - TimeManager.TimeFractional);

    /// <summary>Opens one crate; false when none is ready.</summary>
    public static bool TryClaim()
    {
        int readyCount = ReadyCount;
        if (readyCount == 0)
            return false;
        string boxId = CrateSettingsQuery.NextFreeLootBoxId;
        if (CrateSettingsQuery.NextFreeCrateSchedule is { IsOneTime: false } next && GameState.FreeChestIndex >= next.Index)
            GameState.FreeChestIndex = 0;
        GameState.FreeChestIndex++;
        GameState.TotalFreeChestsCollected++;

        // The other crates that were ready don't have to wait again.
        GameState.LastFreeCrateCollectedStamp = TimeManager.Time;
        for (int place = 1; place < readyCount; place++)
            GameState.LastFreeCrateCollectedStamp -= (long)WaitFor(place);
        SyncCountdown();
        GameEvents.Trigger_FreeCrateClaimed();
        AnalyticsManager.Send("claimed_free_crate");
        CrateDelivery.Give(GameSettingsManager.FindLootBox(boxId));
        return true;
    }

    /// <summary>Removes the countdown while a crate is ready, and otherwise sets it to the time that is really left.</summary>
    public static void SyncCountdown()
    {
        if (ReadyCount > 0)
            TimerManager.RemoveTimer(TimerIds.FREE_GROW_BOX);
        else
            TimerManager.SetTimeLeft(TimerIds.FREE_GROW_BOX, SecondsLeft);
    }

    private static double WaitFor(int place) => CrateSettingsQuery.GetNextFreeCrateScheduleX(place).CooldownTime;
}
