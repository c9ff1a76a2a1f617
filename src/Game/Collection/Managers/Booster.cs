using System.Globalization;

namespace Greenstack.Game;

/// <summary>One effect of a manager's ability or of a milestone.</summary>
public sealed class Booster
{
    public BoosterTypes BoosterType;

    /// <summary>A factor, a fraction or a count, depending on the type.</summary>
    public float BoosterEffect;

    public bool CountsHeads => BoosterType is BoosterTypes.AddWorker or BoosterTypes.AddSweeper or BoosterTypes.VIPCustomers;

    /// <summary>The effect of a booster that is a number of people.</summary>
    public int RoundedEffect => (int)MathF.Round(BoosterEffect);

    /// <summary>The boosters of a row that are present, have a type and do something.</summary>
    public static Booster[] Effective(Booster? first, Booster? second) =>
        [.. new[] { first, second }.OfType<Booster>().Where(b => b.BoosterType != BoosterTypes.None && b.BoosterEffect > 0)];

    /// <summary>Describes what the booster does for a manager of that role, in the player's language.</summary>
    public string ToReadable(ManagerRoles role)
    {
        string effect = BoosterEffect.ToString("G7", CultureInfo.InvariantCulture);
        if (TextKey(role) is not { } key)
            return BoosterType == BoosterTypes.Restock ? "" : $"{effect}x{BoosterType}";

        bool isPercentage = BoosterType == BoosterTypes.UpgradeCost
            || (BoosterType == BoosterTypes.Duration && role != ManagerRoles.StockRoom);
        string figure = isPercentage ? MathF.Round(BoosterEffect * 100).ToString(CultureInfo.InvariantCulture) : effect;
        return LocalizationController.Format(key, figure);
    }

    /// <summary>
    /// Describes what the booster does at a milestone. There, the effect on a duration is the share of the time that remains.
    /// </summary>
    public string ToReadableAsMilestone(ManagerRoles room)
    {
        if (BoosterType != BoosterTypes.Duration)
            return ToReadable(room);

        string key = room switch
        {
            ManagerRoles.StockRoom => "boost-bottling-time",
            ManagerRoles.Dispensary => "boost-checkout-time",
            _ => "boost-trim-time",
        };
        return LocalizationController.Format(key, (int)MathF.Round((1 - BoosterEffect) * 100));
    }

    /// <summary>The sprite that announces the booster when an ability starts; null if the manager's head does that.</summary>
    public string? IconName(ManagerRoles role) => (BoosterType, role) switch
    {
        (BoosterTypes.Duration, ManagerRoles.GrowRoom) => "Boost-Duration",
        (BoosterTypes.Duration, ManagerRoles.StockRoom) => "Boost-Conveyor-Speed",
        (BoosterTypes.ConveyorSpeed, _) => "icons/cart",
        (BoosterTypes.CustomerRate or BoosterTypes.CustomerSpeed or BoosterTypes.VIPCustomers, _) => "Boost-Customer",
        (BoosterTypes.Profit, ManagerRoles.GrowRoom) => "Boost-ItemValue",
        (BoosterTypes.Profit or BoosterTypes.UpgradeCost, _) => "Icon-Cash-Upgrade",
        (BoosterTypes.AddSweeper, _) => "Tray",
        _ => null,
    };

    private string? TextKey(ManagerRoles role) => (BoosterType, role) switch
    {
        (BoosterTypes.Duration, ManagerRoles.StockRoom) or (BoosterTypes.ConveyorSpeed, _) => "boost-conveyor",
        (BoosterTypes.Duration, _) => "boost-trim-time",
        (BoosterTypes.Production, ManagerRoles.StockRoom) => "boost-bottler-size",
        (BoosterTypes.Production, _) => "boost-x-production",
        (BoosterTypes.AddWorker, _) => "boost-add-worker",
        (BoosterTypes.CustomerRate, _) => "boost-customer-rate",
        (BoosterTypes.CustomerSpeed, _) => "boost-customer-speed",
        (BoosterTypes.SweeperSpeed, _) => "boost-sweeper-speed",
        (BoosterTypes.Profit, ManagerRoles.Dispensary) => "boost-dispensary-sales",
        (BoosterTypes.Profit, ManagerRoles.GrowRoom) => "boost-bud-production",
        (BoosterTypes.Profit, _) => "boost-x-profit",
        (BoosterTypes.UpgradeCost, _) => "boost-lower-costs",
        (BoosterTypes.TapProduction, _) => "boost-tap",
        (BoosterTypes.AddSweeper, _) => "boost-add-sweeper",
        (BoosterTypes.SuperTap, _) => "super-tap",
        (BoosterTypes.VIPCustomers, _) => "boost-vip-customers",
        (BoosterTypes.SuperBuds, _) => "boost-super-buds",
        (BoosterTypes.Restock, ManagerRoles.StockRoom) => "boost-restock-bottler",
        (BoosterTypes.Restock, ManagerRoles.Dispensary) => "boost-restock-dispensary",
        (BoosterTypes.SuperBottles, _) => "boost-big-bottles",
        _ => null,
    };
}
