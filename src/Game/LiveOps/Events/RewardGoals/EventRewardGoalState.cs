namespace Greenstack.Game;

/// <summary>The player's progress towards one reward of an event. Once cleared, a goal stays cleared.</summary>
public sealed class EventRewardGoalState : GoalProgressState
{
    [JsonKey("k")] public string RewardKey = "";

    /// <summary>The event's key, which is also the id of its location.</summary>
    [JsonKey("lid")] public string LocationId = "";

    private BaseEventRewardGoalProcessor? mGoalProcessor;

    /// <summary>Null once the design data has dropped the goal.</summary>
    public EventRewardSetting? RewardSetting => GameSettingsManager.FindEventReward(RewardKey);

    public string? GoalType => RewardSetting?.GoalType;

    public string? GoalTarget => RewardSetting?.GoalTarget;

    public BaseEventRewardGoalProcessor? GoalProcessor =>
        mGoalProcessor ??= GoalType is { } kind ? EventRewardGoalManager.GetProcessor(kind, this) : null;

    public override double CurrentValue => HasHitTargetValue ? TargetValue : GoalProcessor?.CurrentValue ?? ValueAtStart;

    public string Description =>
        GoalProcessor is { HasCustomTitle: true, CustomTitle: { } title } ? title : RewardSetting?.Title ?? "";

    /// <summary>Its row now asks for something else. What has been cleared stays cleared.</summary>
    public bool IsOutdated => !HasHitTargetValue && GoalType is { } kind
        && EventRewardGoalManager.GetProcessor(kind, this) is { } now && now.GetTargetValue(this) != TargetValue;

    public bool HasEarnedTrophy => HasHitTargetValue && RewardSetting is { AwardsTrophy: true };

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    public EventState EventState => GameState.FindOrCreateEventState(LocationId);

    public CountryState EventCountryState => EventState.CountryState;

    /// <summary>Null without a row, or for a kind of goal that nothing can measure.</summary>
    public static EventRewardGoalState? CreateForSetting(EventState eventState, EventRewardSetting? setting)
    {
        if (setting is null)
        {
            Log.Error("EventRewardGoalState::CreateForSetting called with null setting");
            return null;
        }

        var goal = new EventRewardGoalState { RewardKey = setting.Key, LocationId = eventState.Key };
        if (goal.GoalProcessor is not { } processor)
            return null;
        goal.Data = processor.CustomDataForState(goal);
        goal.TargetValue = processor.GetTargetValue(goal);
        goal.Counter = processor.StartingCounterForState(goal);
        goal.ValueAtStart = processor.ValueAtStartForState(goal);
        goal.GameTimeWhenStarted = GameState.TimeSpentInGame;
        return goal;
    }

    /// <summary>True only once: when the goal is first found to have reached its target.</summary>
    public bool TryClear()
    {
        if (HasHitTargetValue || Progress < 1)
            return false;
        MarkAsFinished();
        return true;
    }
}
