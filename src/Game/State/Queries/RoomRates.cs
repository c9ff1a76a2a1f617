namespace Greenstack.Game;

/// <summary>What each of a location's three rooms could handle per second.</summary>
public readonly record struct RoomRates(double Grow, double Processing, double Dispensary)
{
    public double Lowest => Math.Min(Grow, Math.Min(Processing, Dispensary));

    public double Highest => Math.Max(Grow, Math.Max(Processing, Dispensary));

    /// <summary>
    /// What gets through the whole chain. A room whose curve is missing has a rate below 0, which mustn't
    /// cost the player anything.
    /// </summary>
    public double Throughput => Lowest > 0 ? Lowest : 0;

    /// <summary>The slowest room. If several are equally slow, it is the first in the chain.</summary>
    public ManagerRoles Slowest =>
        Grow == Lowest ? ManagerRoles.GrowRoom : Processing == Lowest ? ManagerRoles.StockRoom : ManagerRoles.Dispensary;

    /// <summary>The room that is slower than both others, or the grow room if none is.</summary>
    public ManagerRoles Bottleneck => Processing == Dispensary ? ManagerRoles.GrowRoom : Slowest;

    public double this[ManagerRoles room] => room switch
    {
        ManagerRoles.GrowRoom => Grow,
        ManagerRoles.StockRoom => Processing,
        _ => Dispensary,
    };

    /// <summary>The current rates, including abilities.</summary>
    public static RoomRates Of(GrowLocationState location) => new(
        location.GrowRoom.ProductionPerSecond, location.ProcessingRoom.CartIncomePerSecond, location.Dispensary.ProfitPerSecond);

    /// <summary>The rates without boosts.</summary>
    public static RoomRates BaseOf(GrowLocationState location) => new(
        location.GrowRoom.BaseProductionPerSecond,
        location.ProcessingRoom.BaseCartIncomePerSecond,
        location.Dispensary.BaseProfitPerSecond);

    /// <summary>The rates once all managers rest. That is what a lasting purchase has to be judged by.</summary>
    public static RoomRates WithoutAbilities(GrowLocationState location) => location.CountRunningAbilities() == 0
        ? Of(location)
        : BaseOf(location).With(
            ManagerRoles.GrowRoom, ConsumableBoostManager.Instance.ActiveGrowthMultiplier(location.LocationId));

    /// <param name="factor">How many times as fast that room gets.</param>
    public RoomRates With(ManagerRoles room, double factor) => room switch
    {
        ManagerRoles.GrowRoom => this with { Grow = Grow * factor },
        ManagerRoles.StockRoom => this with { Processing = Processing * factor },
        _ => this with { Dispensary = Dispensary * factor },
    };
}
