namespace Greenstack.Game;

/// <summary>Buy levels of tables.</summary>
public sealed class UpgradeRowGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTablesUpgraded);
}
