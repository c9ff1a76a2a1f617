namespace Greenstack.Game;

/// <summary>A goal that a slot holds, with the reward that was rolled for it.</summary>
public sealed class GoalState : GoalProgressState
{
    [JsonKey("goalId")] public string GoalId = "";
    [JsonKey("gpd")] public int GoalPointDrop;
    [JsonKey("ld")] public LootDropData? LootDrop;
    [JsonKey("itg")] public bool IsTournamentGoal;
    [JsonKey("iag")] public bool IsAdvisorGoal;
    [JsonKey("vlpu")] public double ValueLastProgressUpdate;

    private GoalSetting? row;
    private BaseGoalProcessor? processor;

    /// <summary>Null if the design data no longer has the row.</summary>
    public GoalSetting? GoalSetting =>
        row ??= IsTournamentGoal ? GameSettingsManager.FindTournamentGoal(GoalId) : GameSettingsManager.FindGoal(GoalId);

    /// <summary>Null without a row, or for a kind that nothing measures.</summary>
    public BaseGoalProcessor? GoalProcessor => processor ??= GoalType is { } kind ? GoalProcessors.Create(kind, this) : null;

    public string? GoalType => GoalSetting?.GoalType;

    public string? GoalTarget => GoalSetting?.GoalTarget;

    /// <summary>The name under which the goal pays its rewards.</summary>
    public string Source => $"Goal-{GoalId}";

    /// <summary>A complete goal stays at its target, except in a tournament, where all further progress scores.</summary>
    public override double CurrentValue =>
        HasHitTargetValue && !IsTournamentGoal ? TargetValue : GoalProcessor?.CurrentValue ?? ValueAtStart;

    /// <summary>The design data has dropped its row. A goal that was complete by then can still be collected.</summary>
    public bool IsLost => GoalProcessor is null && Progress < 1;

    /// <summary>There is less left to do than the goal still asks for, so it can't be completed any more.</summary>
    public bool IsOutOfReach =>
        Progress < 1 && GoalSetting is { } asked && GoalProcessor?.LeftToDo(asked) < TargetValue - CurrentValue;

    /// <summary>"3 / 10"</summary>
    public string ProgressText => $"{ProgressDeltaFromStart.ToFigure()} / {TargetValueDeltaFromStart.ToFigure()}";

    public string Description => GoalProcessor is { HasCustomTitle: true, CustomTitle: { } custom }
        ? custom
        : GoalSetting?.Title.Replace("{count}", TargetValueDeltaFromStart.ToFigure().Replace(" ", ""))
            ?? LocalizationController.Format("event-goal-completed");

    public Sprite? IconSprite => GoalProcessor is { HasCustomIcon: true } own ? own.CustomIconSprite : GoalSetting?.IconSprite;

    /// <summary>Draws a goal's target, points and drop, and starts counting. Null if nothing measures its kind.</summary>
    public static GoalState? CreateForSetting(GoalSetting? row)
    {
        if (row is null)
        {
            Log.Error("CreateForSetting called with null setting");
            return null;
        }

        var goal =
            new GoalState { GoalId = row.GoalId, IsTournamentGoal = row.IsTournamentGoal, IsAdvisorGoal = row.IsAdvisorGoal };
        if (goal.GoalProcessor is not { } processor)
        {
            Log.Error($"CreateForSetting called for goal id: {row.GoalId}, but no Processor found");
            return null;
        }

        // The order matters: each step may read what the previous ones have set.
        goal.Data = processor.CustomDataForState(goal);
        goal.TargetValue = processor.RandomTargetGoalCount(goal);
        goal.Counter = processor.StartingCounterForState(goal);
        goal.ValueAtStart = processor.ValueAtStartForState(goal);
        goal.GoalPointDrop = Dice.Range(row.GoalPointMin, row.GoalPointMax);
        goal.GameTimeWhenStarted = GameState.TimeSpentInGame;
        goal.RollReward(row);
        return goal;
    }

    /// <summary>
    /// Looks up the goal's rows in the present design data. If that no longer has the reward, another is rolled in its place.
    /// </summary>
    public void FollowDesign()
    {
        row = null;
        processor = null;
        if (GoalSetting is { } found && LootDrop is { LootEntry: null })
            RollReward(found);
    }

    private void RollReward(GoalSetting from)
    {
        if (from.LootTableId.Length == 0)
            return;
        LootDrop = new LootDropData(Source);
        LootDrop.AssignFromLootTable(from.LootTableId, assignRandomDropValue: true);
    }
}
