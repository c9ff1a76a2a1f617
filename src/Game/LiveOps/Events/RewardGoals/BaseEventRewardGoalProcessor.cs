namespace Greenstack.Game;

/// <summary>Measures one kind of event goal. It is asked in every frame, so measuring must create no garbage.</summary>
public abstract class BaseEventRewardGoalProcessor(EventRewardGoalState goalState) : BaseNonComponent
{
    public EventRewardGoalState GoalState { get; } = goalState;

    public abstract double CurrentValue { get; }

    /// <summary>Shown instead of the row's title.</summary>
    public virtual string? CustomTitle => null;

    public bool HasCustomTitle => !string.IsNullOrEmpty(CustomTitle);

    public virtual double StartingCounterForState(EventRewardGoalState goal) => 0;

    public virtual double ValueAtStartForState(EventRewardGoalState goal) => CurrentValue;

    public virtual string CustomDataForState(EventRewardGoalState goal) => "";

    /// <summary>For most kinds, the row's first target.</summary>
    public virtual double GetTargetValue(EventRewardGoalState goal) => goal.RewardSetting?.GoalTargetDouble ?? 0;

    /// <summary>For kinds that count things as they happen. Called when the player arrives at the event.</summary>
    public virtual void AddListeners()
    {
    }

    public virtual void RemoveListeners()
    {
    }
}
