namespace Greenstack.Game;

/// <summary>Watch videos to their end.</summary>
public sealed class WatchAdGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => GameState.TotalAdsViewed;
}
