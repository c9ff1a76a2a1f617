namespace Greenstack.Game;

/// <summary>One line of what a purchase gave, only for display.</summary>
public sealed class PurchaseDropData : BaseNonComponent
{
    /// <summary>One of <see cref="PurchaseRewardType"/>.</summary>
    public string RewardType = "";

    /// <summary>The key of the boost, chest, strain or manager.</summary>
    public string Reward = "";

    /// <summary>The amount, or the factor of a profit multiplier.</summary>
    public double Quantity;

    public ConsumableBoostType IfBoostWhichKind;

    /// <summary>How many seconds a boost runs.</summary>
    public double TimeCost;

    public float Multiplier;

    /// <summary>What instant income pays.</summary>
    public double Income;
}
