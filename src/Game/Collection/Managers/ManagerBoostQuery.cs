/*
 * Answers what running abilities do to rates, costs and head counts at this moment, and keeps no
 * state of its own. A boost query finds the manager's slot by the id that the room holds, and
 * ActiveBoosts returns the slot's boosters while the ability runs, otherwise an empty array.
 * Product, Discount, Sum or HeadCount then reduces those of one type to a number. Grow-room
 * queries start from a plot key or a group id, while the other two rooms have one manager each.
 */
namespace Greenstack.Game;

/// <summary>
/// The combined effect of the managers whose abilities are running. If there are none, factors are 1 and counts are 0.
/// </summary>
public static class ManagerBoostQuery
{
    /// <summary>
    /// A new list of the boosters that are active in a kind of room; for the grow room, those of all its groups.
    /// </summary>
    public static List<Booster> ActiveManagerBoosts(GrowLocationState location, ManagerRoles role) => role switch
    {
        ManagerRoles.GrowRoom => [.. location.GrowRoom.AllPlotGroups.Keys.SelectMany(id => ActiveGroupBoosts(location, id))],
        ManagerRoles.StockRoom => [.. StockRoomBoosts(location)],
        ManagerRoles.Dispensary => [.. DispensaryBoosts(location)],
        _ => [],
    };

    /// <summary>
    /// For the grow room this multiplies over the plot groups, so 2 in one and 3 in another give 6,
    /// which is neither room's own factor. Where an effect is a share to take off, as for plot
    /// durations and upgrade costs, use the queries built on Discount instead.
    /// </summary>
    public static float ActiveMultiplierForBooster(GrowLocationState location, ManagerRoles role, BoosterTypes type) =>
        role switch
        {
            ManagerRoles.GrowRoom => ProductOverGroups(location, type),
            ManagerRoles.StockRoom => StockRoomBoosts(location).Product(type),
            ManagerRoles.Dispensary => DispensaryBoosts(location).Product(type),
            _ => 1,
        };

    public static float ActiveMultiplierForManager(ManagerLocationState? slot, BoosterTypes type) =>
        ActiveBoosts(slot).Product(type);

    /// <summary>
    /// Adds the effects instead of multiplying them, so a resting slot gives 0 here but 1 from
    /// ActiveMultiplierForManager.
    /// </summary>
    public static float ActiveBoostValueForManager(ManagerLocationState? slot, BoosterTypes type) => ActiveBoosts(slot).Sum(type);

    // Grow room

    public static float ActivePlotProfitMultiplier(GrowLocationState location, string plotKey) =>
        PlotBoosts(location, plotKey).Product(BoosterTypes.Profit);

    public static float ActiveSuperBudsMultiplier(GrowLocationState location, string plotKey) =>
        PlotBoosts(location, plotKey).Product(BoosterTypes.SuperBuds);

    /// <summary>
    /// Discount turns the shares taken off into a factor: a result of 0.75 means three quarters of
    /// the usual time.
    /// </summary>
    public static float ActivePlotDurationMultiplier(GrowLocationState location, string plotKey) =>
        PlotBoosts(location, plotKey).Discount(BoosterTypes.Duration);

    public static float ActivePlotCostMultiplier(GrowLocationState location, string plotKey) =>
        PlotBoosts(location, plotKey).Discount(BoosterTypes.UpgradeCost);

    public static float ActiveSweeperWalkSpeedMultiplier(GrowLocationState location, string plotGroupId) =>
        ActiveGroupBoosts(location, plotGroupId).Product(BoosterTypes.SweeperSpeed);

    /// <summary>
    /// GroupBoosts.Of takes the same count from one array, along with profit, super buds and
    /// duration, so a new rule has to be made in both places.
    /// </summary>
    public static int ActiveExtraWorkerCount(GrowLocationState location, string plotGroupId) =>
        ActiveGroupBoosts(location, plotGroupId).HeadCount(BoosterTypes.AddWorker);

    public static int ActiveExtraSweeperCount(GrowLocationState location, string plotGroupId) =>
        ActiveGroupBoosts(location, plotGroupId).HeadCount(BoosterTypes.AddSweeper);

    /// <summary>
    /// True as soon as one group has more profit, a shorter duration or an extra worker. Super
    /// buds, sweepers and cheaper upgrades don't count by themselves.
    /// </summary>
    public static bool AreAnyPlotProductionMultipliersActive(GrowLocationState location)
    {
        foreach ((string id, _) in location.GrowRoom.AllPlotGroups)
        {
            Booster[] boosts = ActiveGroupBoosts(location, id);
            if (boosts.Product(BoosterTypes.Profit) > 1 || boosts.Discount(BoosterTypes.Duration) < 1
                || boosts.HeadCount(BoosterTypes.AddWorker) > 0)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Searches the groups because the room holds the manager's id, while the slot doesn't hold its
    /// room. ManagerPost.Assign calls this until it returns null, resetting a former room each
    /// time, so the answer must come from the current state.
    /// </summary>
    public static PlotGroupState? GetPlotGroupForGrowManager(GrowLocationState location, int managerId)
    {
        if (location.FindManager(managerId) is not { Role: ManagerRoles.GrowRoom })
            return null;
        foreach ((_, PlotGroupState group) in location.GrowRoom.AllPlotGroups)
        {
            if (group.ManagerId == managerId)
                return group;
        }

        return null;
    }

    public static int GetRoomNumberForGrowManager(GrowLocationState location, int managerId) =>
        GetPlotGroupForGrowManager(location, managerId)?.RoomNumber ?? 0;

    public static string GetRoomNameForGrowManager(GrowLocationState location, int managerId) =>
        GetRoomNumberForGrowManager(location, managerId) is var number and > 0 ? $"Room <color=green>{number}</color>" : "";

    // Processing room

    public static float ActiveProcessingProductionMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.StockRoom, BoosterTypes.Production);

    public static float ActiveProcessingTapMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.StockRoom, BoosterTypes.TapProduction);

    public static float ActiveConveyorSpeedMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.StockRoom, BoosterTypes.ConveyorSpeed);

    /// <summary>Unlike for plots, the effect is the factor itself, not the share taken off.</summary>
    public static float ActiveProcessingDurationMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.StockRoom, BoosterTypes.Duration);

    public static float ActiveSuperBottlesMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.StockRoom, BoosterTypes.SuperBottles);

    public static float ActiveStockroomCostMultiplier(GrowLocationState location) =>
        StockRoomBoosts(location).Discount(BoosterTypes.UpgradeCost);

    // Dispensary

    public static float ActiveCustomerRateMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.Dispensary, BoosterTypes.CustomerRate);

    public static float ActiveCustomerWalkSpeedMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.Dispensary, BoosterTypes.CustomerSpeed);

    /// <summary>
    /// The Profit type raises the sale volume here, but the profit of the plots when a grow room's
    /// manager has it.
    /// </summary>
    public static float ActiveSaleVolumeMultiplier(GrowLocationState location) =>
        ActiveMultiplierForBooster(location, ManagerRoles.Dispensary, BoosterTypes.Profit);

    public static float ActiveDispensaryCostMultiplier(GrowLocationState location) =>
        DispensaryBoosts(location).Discount(BoosterTypes.UpgradeCost);

    /// <summary>How many VIP customers the manager's ability brings, whether or not it is running.</summary>
    public static int LootDropCustomerCount(ManagerLocationState slot) => VipCount(slot.Boost) + VipCount(slot.Boost2);

    /// <summary>
    /// A null id, an unknown group and a group without a manager all end in an empty array, so
    /// callers need no checks of their own.
    /// </summary>
    internal static Booster[] ActiveGroupBoosts(GrowLocationState location, string? plotGroupId) =>
        plotGroupId is not null && location.GrowRoom.FindPlotGroup(plotGroupId) is { } group
            ? ActiveBoosts(location.FindManager(group.ManagerId))
            : [];

    /// <summary>
    /// The plot's group comes from the design settings, its manager from the location's state. A
    /// plot without a group passes null and so has no boosts.
    /// </summary>
    private static Booster[] PlotBoosts(GrowLocationState location, string plotKey) =>
        ActiveGroupBoosts(location, GameSettingsManager.Instance.FindPlotGroupForPlot(plotKey)?.PlotGroupId);

    private static Booster[] StockRoomBoosts(GrowLocationState location) =>
        ActiveBoosts(location.FindManager(location.ProcessingRoom.ManagerId));

    private static Booster[] DispensaryBoosts(GrowLocationState location) =>
        ActiveBoosts(location.FindManager(location.Dispensary.ManagerId));

    /// <summary>
    /// The gate that the boost queries share. IsBoostActive reads the remaining time, so the effect
    /// stops when the time is up, even before AdvancePhase has ended the phase.
    /// </summary>
    private static Booster[] ActiveBoosts(ManagerLocationState? slot) => slot is { IsBoostActive: true } ? slot.AllBoosts : [];

    private static float ProductOverGroups(GrowLocationState location, BoosterTypes type)
    {
        float product = 1;
        foreach ((string id, _) in location.GrowRoom.AllPlotGroups)
            product *= ActiveGroupBoosts(location, id).Product(type);
        return product;
    }

    /// <summary>
    /// VIP boosters of 3 and 2 on one slot add up to 5 in LootDropCustomerCount; a missing booster
    /// or one of another type adds 0.
    /// </summary>
    private static int VipCount(Booster? booster) =>
        booster?.BoosterType == BoosterTypes.VIPCustomers ? booster.RoundedEffect : 0;
}
