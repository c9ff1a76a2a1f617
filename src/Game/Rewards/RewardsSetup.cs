namespace Greenstack.Game;

/// <summary>Crates, daily rewards, deliveries and coupons.</summary>
public sealed class RewardsSetup : FeatureSetup
{
}
