namespace Greenstack.Game;

/// <summary>
/// Measures one kind of goal for the goal that owns it. One without a goal only tells whether a row may be offered.
/// </summary>
public abstract class BaseGoalProcessor : BaseNonComponent
{
    /// <summary>The target of a row that takes every rarity or role.</summary>
    public const string AnyTarget = "Any";

    private const float SmallestProgress = 0.00001f;

    public GoalState? GoalState { get; set; }

    /// <summary>Read on every fixed step, so it must leave no garbage.</summary>
    public abstract double CurrentValue { get; }

    public virtual Sprite? CustomIconSprite => null;

    public virtual Color CustomIconColor => Color.White;

    public virtual string? CustomTitle => null;

    public bool HasCustomIcon => CustomIconSprite is not null;

    public bool HasCustomTitle => !string.IsNullOrEmpty(CustomTitle);

    /// <summary>An unfinished goal has come far enough since the last report for another.</summary>
    public bool ShouldTriggerProgress =>
        GoalState is { Progress: > SmallestProgress and < 1 } goal
        && CurrentValue - goal.ValueLastProgressUpdate >= DeltaRequiredForProgressUpdate(goal);

    /// <summary>The row of the goal that is measured.</summary>
    protected GoalSetting? Row => GoalState?.GoalSetting;

    /// <summary>The count of a kind that is told of what happens.</summary>
    protected double Counter => GoalState?.Counter ?? 0;

    public virtual bool IsPlayerEligible(GoalSetting row) =>
        GameStateQuery.AssignedPlotCountNonEventLocations >= row.MinRowCount
        && (row.MinLocation <= 0
            || GameSettingsManager.FindLocation(GameStateQuery.HighestUnlockedLocation)?.Order >= row.MinLocation);

    /// <summary>
    /// How much more the player can do of what a row asks for. Whatever still has to be opened or renovated first counts,
    /// since the player can see to that. Without an end for most kinds.
    /// </summary>
    public virtual double LeftToDo(GoalSetting row) => double.PositiveInfinity;

    public virtual double RandomTargetGoalCount(GoalState state) => CurrentValue + DrawCount(state);

    public virtual double StartingCounterForState(GoalState state) => 0;

    public virtual double ValueAtStartForState(GoalState state) => CurrentValue;

    public virtual string CustomDataForState(GoalState state) => "";

    public virtual double DeltaRequiredForProgressUpdate(GoalState state) => 1;

    public virtual string ProgressAlertText(GoalState state) => state.ProgressText;

    /// <summary>This and the next three are passed on by the goal's manager, for as long as the goal lies in a slot.</summary>
    public virtual void OnCashAdded(string countryId, double amount)
    {
    }

    public virtual void OnManagerActivated(ManagerLocationState manager)
    {
    }

    public virtual void OnManagerUpgraded()
    {
    }

    public virtual void OnTapBudCreated(PlotComponent plot)
    {
    }

    /// <summary>Between the row's bounds, but no more than is left to do.</summary>
    protected int DrawCount(GoalState state) => state.GoalSetting is { } row
        ? Dice.Range(row.GoalCountMin, (int)Math.Min(row.GoalCountMax, LeftToDo(row) + 1))
        : 0;

    /// <summary>Adds up a counter of the unlocked countries, leaving out those of events.</summary>
    protected static double SumOverCountries(Func<CountryState, int> counter)
    {
        double sum = 0;
        foreach (CountryState country in GameStateQuery.AllUnlockedCountries)
            sum += counter(country);
        return sum;
    }
}
