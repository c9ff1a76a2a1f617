namespace Greenstack.Game;

/// <summary>What a location earns per second.</summary>
public sealed class RateLabel(Func<GrowLocationState> location, TextStyle style) : NumberLabel(
    () => GameStateQuery.Instance.LocationProfitPerSecond(location()),
    static rate => LocalizationController.Format("popup-details-perSec", rate.ToFigure()),
    style);
