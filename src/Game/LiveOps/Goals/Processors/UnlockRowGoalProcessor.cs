namespace Greenstack.Game;

/// <summary>Plant new tables.</summary>
public sealed class UnlockRowGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTablesPurchased);
}
