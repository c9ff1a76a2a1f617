namespace Greenstack.Game;

/// <summary>What the running ability of a plot group's manager does to the production of its plots.</summary>
internal readonly record struct GroupBoosts(float Profit, float SuperBuds, float Duration, int ExtraWorkers)
{
    public static GroupBoosts None => new(1, 1, 1, 0);

    public static GroupBoosts Of(GrowLocationState location, string? plotGroupId)
    {
        Booster[] boosts = ManagerBoostQuery.ActiveGroupBoosts(location, plotGroupId);
        return boosts.Length == 0 ? None : new GroupBoosts(
            boosts.Product(BoosterTypes.Profit),
            boosts.Product(BoosterTypes.SuperBuds),
            boosts.Discount(BoosterTypes.Duration),
            boosts.HeadCount(BoosterTypes.AddWorker));
    }
}
