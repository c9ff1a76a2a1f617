namespace Greenstack.Game;

/// <summary>
/// Runs a set of goal slots: checks their goals in every fixed step, refills them every second, and draws rows. It also listens
/// to the game's events for the goals that count them, so a goal that leaves its slot leaves no subscription behind.
/// </summary>
public abstract class BaseGoalManager<T> : BaseGameManager<T>, IGoalManager
    where T : BaseGoalManager<T>
{
    private const float RefillInterval = 1;

    /// <summary>Processors without a goal, by kind. They store nothing, so one is enough for all tests of eligibility.</summary>
    private readonly Dictionary<string, BaseGoalProcessor?> examiners = [];

    private Routine? refill;

    /// <summary>A goal has made some progress, or has been completed.</summary>
    public GameEvent<GoalSlotState> OnGoalProgress { get; } = new();

    public virtual bool Verbose => false;

    public virtual int MinSlotIndex => 0;

    public virtual int MaxSlotIndex => 3;

    public abstract bool IsPlayerEligible { get; }

    public virtual GoalSetting[] AllGoalSettings => GameSettingsManager.Settings.Goals;

    public abstract IReadOnlyList<GoalSlotState> AllGoalSlots { get; }

    public int PendingClaimCount => AllGoalSlots.CountWhere(static slot => slot.IsReadyToClaim);

    /// <summary>A complete goal that was never shown counts twice.</summary>
    public int PendingClaimOrUnseenCount =>
        IsPlayerEligible
            ? PendingClaimCount + AllGoalSlots.CountWhere(static slot => slot is { IsAssigned: true, HasSeen: false })
            : 0;

    protected virtual bool ShouldBeListening => true;

    private bool isInvokingAssignAvailableGoals => refill is not null;

    public virtual GoalSlotState? FindOrCreateGoalSlot(int slotId) => GameState.FindOrCreateGoalSlot(slotId);

    public abstract void AssignAvailableGoals();

    public abstract void ResetAllGoals();

    public BaseGoalProcessor? GetProcessor(string goalType, GoalState? goalState) => GoalProcessors.Create(goalType, goalState);

    public bool CanOffer(GoalSetting row) =>
        FindExaminer(row) is { } examiner && examiner.IsPlayerEligible(row) && examiner.LeftToDo(row) >= row.GoalCountMin;

    public GoalSetting? GetRandomUnassignedGoal(string? excludeGoalType, string excludeGoalCategory)
    {
        HashSet<string?> kindsInUse = [excludeGoalType];
        for (int slotId = Math.Max(1, MinSlotIndex); slotId <= MaxSlotIndex; slotId++)
            kindsInUse.Add(FindOrCreateGoalSlot(slotId)?.GoalState?.GoalType);

        GoalSetting[] candidates = Array.FindAll(AllGoalSettings, row => row.Category != excludeGoalCategory && CanOffer(row));
        GoalSetting[] fresh = Array.FindAll(candidates, row => !kindsInUse.Contains(row.GoalType) && AsksForSomething(row));
        return (fresh.Length > 0 ? fresh : candidates).WeightedRandom(row => row.Weight);
    }

    /// <summary>Gives the slot another goal at once. Nothing is paid and there is no cooldown.</summary>
    public void SkipGoalInSlot(GoalSlotState slot)
    {
        slot.PreviousGoalType = slot.GoalState?.GoalType ?? slot.PreviousGoalType;
        slot.HasSeen = false;
        slot.GoalState = null;
        slot.AssignRandomGoal(this);
    }

    public override void OnBootupCompleted() => FollowDesign();

    public override void OnConfigReloaded() => FollowDesign();

    protected override void OnStart()
    {
        Listen(GameEvents.OnCashAdded, (countryId, amount) =>
            TellGoals((countryId, amount), static (goal, cash) => goal.OnCashAdded(cash.countryId, cash.amount)));

        // Not OnManagerActivated, which is raised again for a running ability whenever the player arrives at its shop.
        Listen(GameEvents.OnManagerAbilityStarted, slot => TellGoals(slot, static (goal, slot) => goal.OnManagerActivated(slot)));
        Listen(GameEvents.OnManagerUpgraded, manager => TellGoals(manager, static (goal, _) => goal.OnManagerUpgraded()));
        Listen(GameEvents.OnTapBudCreated, plot => TellGoals(plot, static (goal, plot) => goal.OnTapBudCreated(plot)));
    }

    protected override void OnFixedUpdate()
    {
        if (ShouldBeListening)
        {
            CheckForGoalProgress();
            if (!isInvokingAssignAvailableGoals)
                refill = CallRepeatedly(0, RefillInterval, AssignAvailableGoals);
        }
        else
        {
            refill?.Stop();
            refill = null;
        }
    }

    protected BaseGoalProcessor? FindExaminer(GoalSetting row)
    {
        if (!examiners.TryGetValue(row.GoalType, out BaseGoalProcessor? examiner))
            examiner = examiners[row.GoalType] = GetProcessor(row.GoalType, null);
        return examiner;
    }

    protected virtual void CheckForGoalProgress()
    {
        IReadOnlyList<GoalSlotState> slots = AllGoalSlots;
        for (int i = 0; i < slots.Count; i++)
        {
            if (slots[i].GoalState is { } goal)
                Check(slots[i], goal);
        }
    }

    /// <summary>Only a trial: the goal that ends up in the slot is drawn separately.</summary>
    private static bool AsksForSomething(GoalSetting row) =>
        GoalState.CreateForSetting(row) is { TargetValueDeltaFromStart: > 0, TargetValue: >= 1 };

    /// <summary>The saved goals may have been drawn from earlier design data.</summary>
    private void FollowDesign()
    {
        foreach (GoalSlotState slot in AllGoalSlots.ToArray())
        {
            slot.GoalState?.FollowDesign();
            if (slot.GoalState is not { IsLost: true } lost)
                continue;
            Log.Warning($"Invalid goal or drop assigned to slot: {slot.Index}, skipping {lost.GoalId}");
            SkipGoalInSlot(slot);
        }
    }

    private void Check(GoalSlotState slot, GoalState goal)
    {
        if (goal.IsLost)
        {
            slot.GoalState = null;
        }
        else if (goal.Progress >= 1)
        {
            goal.MarkAsFinished();
            if (goal.HasAlertedWhenFinished)
                return;
            goal.HasAlertedWhenFinished = true;
            ReportProgress(slot, goal);
        }
        else if (goal.GoalProcessor is { ShouldTriggerProgress: true })
        {
            ReportProgress(slot, goal);
        }
    }

    private void ReportProgress(GoalSlotState slot, GoalState goal)
    {
        goal.ValueLastProgressUpdate = goal.CurrentValue;
        OnGoalProgress.Raise(slot);
    }

    private void TellGoals<TNews>(TNews news, Action<BaseGoalProcessor, TNews> tell)
    {
        IReadOnlyList<GoalSlotState> slots = AllGoalSlots;
        for (int i = 0; i < slots.Count; i++)
        {
            if (slots[i].GoalState?.GoalProcessor is { } processor)
                tell(processor, news);
        }
    }
}
