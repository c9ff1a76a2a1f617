namespace Greenstack.Game;

/// <summary>Earn cash in one country. The row's count is in seconds of that country's profit.</summary>
public abstract class BaseCountryCashEarnedProcessor : BaseGoalProcessor
{
    private const double ShareBetweenReports = 0.05;

    public override double CurrentValue => Counter;

    protected abstract string CountryId { get; }

    private CountryState Country => GameState.FindOrCreateCountryState(CountryId);

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row) && Country is { IsUnlocked: true, BaseProfitPerSecond: > 0 };

    public override double RandomTargetGoalCount(GoalState state) => Country.BaseProfitPerSecond * DrawCount(state);

    public override double DeltaRequiredForProgressUpdate(GoalState state) =>
        state.TargetValueDeltaFromStart * ShareBetweenReports;

    // In single precision, like the progress. As a double, 0.35 would read 34%.
    public override string ProgressAlertText(GoalState state) =>
        LocalizationController.Format("label-percent", (int)(state.Progress * 100f));

    public override void OnCashAdded(string countryId, double amount)
    {
        if (countryId == CountryId)
            GoalState?.Counter += amount;
    }
}
