namespace Greenstack.Game;

/// <summary>Owns the live player record and runs the economy step, which turns elapsed time into income.</summary>
public sealed class GameStateManager : BaseGameManager<GameStateManager>
{
    private readonly Timestep currentTimeStep = new();

    /// <summary>Raised after a step of more than a second that stands for time away.</summary>
    public event Action<Timestep>? OnTimeSync;

    /// <summary>A plot of the current location got new multipliers; true if its number of workers has changed.</summary>
    public event Action<PlotState, bool>? OnCurrentPlotRebuilt;

    /// <summary>The live record. Asking for it before it exists is a mistake, which is logged.</summary>
    public static GameState? State
    {
        get
        {
            if (!HasState)
                Log.Warning("Access GameStateManager::State before initialized");
            return StateOrNull;
        }

        set => World.Shared<RunState>().Record = value;
    }

    /// <summary>The live record, for code that may run before it exists.</summary>
    public static GameState? StateOrNull => World.Shared<RunState>().Record;

    public static bool HasState => StateOrNull is not null;

    /// <summary>Set just before an ad or a purchase takes the focus; reset when the game resumes.</summary>
    public static AppBackgroundReason LostFocusReason
    {
        get => World.Shared<RunState>().LostFocusReason;
        set => World.Shared<RunState>().LostFocusReason = value;
    }

    /// <summary>The game time at which the last step began.</summary>
    public double StateUpdatedTimestamp { get; private set; }

    /// <summary>Set while a screen takes the place of the play scene, so that the steps pay the current location too.</summary>
    public bool EnableConstantUpdate { get; set; }

    public GameStateSaveManager SaveManager => GameStateSaveManager.Instance;

    /// <summary>
    /// Pays the locations for <paramref name="seconds"/>, up to the cap on idle income, and counts down all timers. The time
    /// is split wherever a timer ends, so that every second is paid at the rate that applied at the time.
    /// </summary>
    public void AddSeconds(double seconds, TimestepReason reason)
    {
        StateUpdatedTimestamp = TimeManager.TimeFractional;
        currentTimeStep.Seconds = seconds;
        currentTimeStep.Reason = reason;
        currentTimeStep.Income = currentTimeStep.UnpaidIncome = 0;

        double budget = Math.Min(seconds, DefaultSettings.MaxSecondsIdleIncome);
        for (double remaining = seconds; remaining > 0;)
        {
            double untilTimerEnds = TimerManager.TimeUntilNextTimerFinishes;
            bool endsTimer = untilTimerEnds > 0 && untilTimerEnds <= remaining;
            double chunk = endsTimer ? untilTimerEnds : remaining;
            double paid = Math.Min(chunk, budget);
            if (paid > 0)
                PayLocations(paid);
            TimerManager.AdvanceTimers(chunk);
            if (endsTimer)
                ForgetEndedRates();
            remaining -= chunk;
            budget -= paid;
        }

        if (reason == TimestepReason.Ticks)
            GameState.TimeSpentInGame += seconds;
        else
            SaveLeap();
    }

    /// <summary>Pays the time since the loaded save was stamped (at boot) or since the last step, and saves.</summary>
    public void CatchUpGameState(TimestepReason reason)
    {
        double stamp = reason == TimestepReason.Bootup ? SaveManager.GameTimeWhenLoaded : StateUpdatedTimestamp;
        if (stamp > TimeManager.MinTimeValue)
            AddSeconds(TimeManager.TimeFractional - stamp, reason);
        SaveManager.SaveRespectively(doLocalSave: true, doCloudSave: true);
    }

    /// <summary>
    /// Milestones are design data, so when that changes, the multipliers that the levels have earned are recalculated.
    /// </summary>
    public void RebuildMultipliersFromMilestones()
    {
        foreach (GrowLocationState location in GameStateQuery.AllUnlockedNonEventLocations)
        {
            if (GameSettingsManager.FindLocation(location.LocationId) is not
                { PlotMilestones.Length: > 0, DispensaryMilestones.Length: > 0, ProcessingMilestones.Length: > 0 })
                continue;
            location.Dispensary.RebuildMultipliersFromMilestones();
            location.ProcessingRoom.RebuildMultipliersFromMilestones();
            foreach (PlotState plot in location.AssignedPlots)
            {
                int workersBefore = plot.ExtraWorkers;
                plot.RebuildMultipliersFromMilestones();
                if (location.LocationId == GameState.CurrentLocationId)
                    OnCurrentPlotRebuilt?.Invoke(plot, plot.ExtraWorkers != workersBefore);
            }
        }

        GameStateQuery.ClearPPSCache();
        GameStateQuery.ClearBasePlotPPSCache();
    }

    public override void OnConfigReloaded()
    {
        Log.Info("GameConfig changed, updating state & multipliers");
        if (HasState)
            After(0, RebuildMultipliersFromMilestones);
    }

    protected override void OnStart() => StartRoutine(CatchUpOnceLoaded());

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused)
            LostFocusReason = AppBackgroundReason.Unknown;
    }

    private IEnumerator<Wait> CatchUpOnceLoaded()
    {
        yield return Wait.Until(() => HasState);
        CatchUpGameState(TimestepReason.Bootup);
        RebuildMultipliersFromMilestones();
    }

    private void PayLocations(double seconds)
    {
        GameState state = GameState;
        string? countedCountryId = currentTimeStep.IsTimeAway ? state.CurrentCountryId : null;

        // By index, since somebody who hears of a payment may add a record. New records wait for the next chunk.
        for (int i = 0, count = state.AllGrowLocationsState.Count; i < count; i++)
        {
            GrowLocationState location = state.AllGrowLocationsState.GetAt(i).Value;
            if (!location.IsUnlocked || state.FindEventState(location.LocationId) is { HasEventEnded: true })
                continue;
            bool isPaid = location.LocationId != state.CurrentLocationId || PaysCurrentLocation();
            bool isCounted = countedCountryId is not null && location.CountryId == countedCountryId;
            if (!isPaid && !isCounted)
                continue;

            double amount = seconds * GameStateQuery.LocationProfitPerSecond(location);
            if (isPaid)
                location.AddCash(amount);
            else
                currentTimeStep.UnpaidIncome += amount;
            if (isCounted)
                currentTimeStep.Income += amount;
        }
    }

    /// <summary>Usually the current location earns through its own workers and customers.</summary>
    private bool PaysCurrentLocation()
    {
        if (EnableConstantUpdate || currentTimeStep.Reason == TimestepReason.Ad)
            return true;
        return currentTimeStep.Reason == TimestepReason.Boost && PopupController.Instance is not { IsSomethingBeingShown: true };
    }

    private void ForgetEndedRates()
    {
        ConsumableBoostManager.Instance.RemoveEndedBoosts();
        GameStateQuery.ClearTimedRates();
    }

    /// <summary>Without this stamp, the next start would pay this time again.</summary>
    private void SaveLeap()
    {
        GameState.SavedTimestamp = TimeManager.Time;
        SaveManager.RequestSave();
        if (currentTimeStep is { IsTimeAway: true, Seconds: > 1 })
            OnTimeSync?.Invoke(currentTimeStep.Clone());
    }

    /// <summary>What has to outlive the managers when the game boots again.</summary>
    private sealed class RunState
    {
        public GameState? Record;
        public AppBackgroundReason LostFocusReason;
    }
}
