namespace Greenstack.Game;

/// <summary>
/// Measures one kind of goal for the goal that owns it. Without a goal, it only tells whether a row may be offered.
/// </summary>
public abstract class BaseGoalProcessor : BaseNonComponent
{
    /// <summary>The target of a row that accepts every rarity or role.</summary>
    public const string AnyTarget = "Any";

    private const float SmallestProgress = 0.00001f;

    public GoalState? GoalState { get; set; }

    /// <summary>Read in every fixed step, so it must create no garbage.</summary>
    public abstract double CurrentValue { get; }

    public virtual Sprite? CustomIconSprite => null;

    public virtual Color CustomIconColor => Color.White;

    public virtual string? CustomTitle => null;

    public bool HasCustomIcon => CustomIconSprite is not null;

    public bool HasCustomTitle => !string.IsNullOrEmpty(CustomTitle);

    /// <summary>An unfinished goal has made enough progress since the last report to be reported again.</summary>
    public bool ShouldTriggerProgress =>
        GoalState is { Progress: > SmallestProgress and < 1 } goal
        && CurrentValue - goal.ValueLastProgressUpdate >= DeltaRequiredForProgressUpdate(goal);

    /// <summary>The row of the goal that is being measured.</summary>
    protected GoalSetting? Row => GoalState?.GoalSetting;

    /// <summary>The count, for kinds that are told what happens.</summary>
    protected double Counter => GoalState?.Counter ?? 0;

    public virtual bool IsPlayerEligible(GoalSetting row) =>
        GameStateQuery.AssignedPlotCountNonEventLocations >= row.MinRowCount
        && (row.MinLocation <= 0
            || GameSettingsManager.FindLocation(GameStateQuery.HighestUnlockedLocation)?.Order >= row.MinLocation);

    /// <summary>
    /// How much the player can still do of what a row asks for. Places that have yet to be opened or renovated count too, since
    /// the player can open or renovate them. For most kinds this is unlimited.
    /// </summary>
    public virtual double LeftToDo(GoalSetting row) => double.PositiveInfinity;

    public virtual double RandomTargetGoalCount(GoalState state) => CurrentValue + DrawCount(state);

    public virtual double StartingCounterForState(GoalState state) => 0;

    public virtual double ValueAtStartForState(GoalState state) => CurrentValue;

    public virtual string CustomDataForState(GoalState state) => "";

    public virtual double DeltaRequiredForProgressUpdate(GoalState state) => 1;

    public virtual string ProgressAlertText(GoalState state) => state.ProgressText;

    /// <summary>The goal's manager calls this and the next three for as long as the goal is in a slot.</summary>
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

    /// <summary>A number within the row's bounds, but no more than is left to do.</summary>
    protected int DrawCount(GoalState state) => state.GoalSetting is { } row
        ? Dice.Range(row.GoalCountMin, (int)Math.Min(row.GoalCountMax, LeftToDo(row) + 1))
        : 0;

    /// <summary>Adds up a counter over the unlocked countries, except those of events.</summary>
    protected static double SumOverCountries(Func<CountryState, int> counter)
    {
        double sum = 0;
        foreach (CountryState country in GameStateQuery.AllUnlockedCountries)
            sum += counter(country);
        return sum;
    }
}
