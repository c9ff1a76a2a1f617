namespace Greenstack.Game;

/// <summary>
/// The goals of the active tournament, one slot for each row of its group. They have no target to reach: any progress scores at
/// once, and the goal starts again from there.
/// </summary>
public sealed class TournamentGoalManager : BaseGoalManager<TournamentGoalManager>
{
    public override int MinSlotIndex => 1;

    public override int MaxSlotIndex => AllGoalSettings.Length;

    public override bool IsPlayerEligible => true;

    /// <summary>
    /// The rows of the tournament's group that the player is far enough along for or, if there are none, the whole table. A goal
    /// that can no longer be done keeps its slot, since the rows after it would move up.
    /// </summary>
    public override GoalSetting[] AllGoalSettings
    {
        get
        {
            TournamentGoalSetting[] table = GameSettingsManager.Settings.TournamentGoals;
            if (Tournament?.TournamentSetting is not { GoalGroup: { Length: > 0 } group })
                return table;
            TournamentGoalSetting[] rows = Array.FindAll(
                table, row => row.TournamentGroupId == group && FindExaminer(row)?.IsPlayerEligible(row) == true);
            return rows.Length > 0 ? rows : table;
        }
    }

    public override IReadOnlyList<GoalSlotState> AllGoalSlots =>
        Tournament is { } tournament ? tournament.GoalSlots : Array.Empty<GoalSlotState>();

    protected override bool ShouldBeListening => Tournament is not null;

    private static TournamentEventState? Tournament => GameStateOrNull?.ActiveTournamentState;

    public GoalState? FindGoalState(string? goalId) =>
        AllGoalSlots.Select(slot => slot.GoalState).FirstOrDefault(goal => goal is not null && goal.GoalId == goalId);

    public override GoalSlotState? FindOrCreateGoalSlot(int slotId)
    {
        if (Tournament?.GoalSlots is not { } slots)
            return null;
        GoalSlotState? slot = slots.Find(slot => slot.Index == slotId);
        if (slot is null)
            slots.Add(slot = new GoalSlotState { Index = slotId });
        slot.IsTournamentGoalSlot = true;
        return slot;
    }

    public override void AssignAvailableGoals()
    {
        foreach (GoalSlotState slot in SlotsOfAllRows())
        {
            if (slot is { GoalState.GoalSetting: null } or { IsAssigned: false, HasClaimed: false })
                slot.AssignRandomGoal(this);
        }
    }

    public override void ResetAllGoals() => SlotsOfAllRows().ForEach(SkipGoalInSlot);

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(MatchSlotsToRows());
    }

    // No refill is needed, since a slot is filled again in the same step that empties it.
    protected override void OnFixedUpdate() => CheckForGoalProgress();

    protected override void CheckForGoalProgress()
    {
        IReadOnlyList<GoalSlotState> slots = AllGoalSlots;
        for (int i = 0; i < slots.Count; i++)
        {
            switch (slots[i].GoalState)
            {
                // A value can drop, as when an event ends and takes its managers with it. The player needn't make up for that.
                case { GoalProcessor: null } or { ProgressDeltaFromStart: < 0 }:
                    SkipGoalInSlot(slots[i]);
                    break;
                case { ProgressDeltaFromStart: >= 1 } goal:
                    goal.MarkAsFinished();
                    TournamentScoreManager.Instance.SubmitScoreForGoal(goal);
                    SkipGoalInSlot(slots[i]);
                    break;
            }
        }
    }

    private List<GoalSlotState> SlotsOfAllRows() =>
        [.. Enumerable.Range(MinSlotIndex, MaxSlotIndex).Select(FindOrCreateGoalSlot).OfType<GoalSlotState>()];

    private IEnumerator<Wait> MatchSlotsToRows()
    {
        yield return Wait.Until(static () => GameStateOrNull is not null);
        if (Tournament is { } tournament && tournament.GoalSlots.Count != AllGoalSettings.Length)
        {
            tournament.GoalSlots = [];
            ResetAllGoals();
        }
    }
}
