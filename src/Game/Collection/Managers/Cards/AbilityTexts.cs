/*
 * Turns a booster and its manager's role into localized text for a label, a tooltip and a value.
 * Label and tooltip come as a pair from one table of text keys, while the value is formatted by
 * booster type and consults that table only for types without a format of their own. The role
 * takes part because the same type reads differently from room to room. Nothing is stored between
 * calls.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>
/// The texts about an ability for the details and the celebration: a name, an explanation and a figure for each booster.
/// </summary>
public static class AbilityTexts
{
    /// <summary>
    /// Rounds up, so a fraction of a second still counts as a whole one: 4.2 is shown as 5 seconds,
    /// and only zero or less can read as nothing left.
    /// </summary>
    public static string Time(double seconds) => Math.Ceiling(seconds).ToDuration().ToReadableString();

    public static string GetBoostLabel(Booster booster, ManagerRoles role) => Text(Keys(booster, role).Label);

    public static string GetBoostTooltipLabel(Booster booster, ManagerRoles role) => Text(Keys(booster, role).Tooltip);

    /// <summary>
    /// The unit of the effect depends on type and role. In a grow room a duration is a fraction, so
    /// 0.333 becomes -33 percent, but for other roles it is taken as seconds.
    /// </summary>
    public static string GetBoostValueLabel(Booster booster, ManagerRoles role)
    {
        float effect = booster.BoosterEffect;
        // The guarded grow room case must stay ahead of the general duration case. A lower upgrade
        // cost keeps its decimals, so 0.125 gives -12.5 percent. Head counts are bare numbers, and
        // the remaining types are multipliers such as 2x, or blank if they have no label.
        return booster.BoosterType switch
        {
            BoosterTypes.Duration when role == ManagerRoles.GrowRoom => Saving(MathF.Round(effect * 100)),
            BoosterTypes.Duration => Time(effect),
            BoosterTypes.UpgradeCost => Saving(effect * 100),
            BoosterTypes.SuperTap => Text("boost-super-tap-value"),
            BoosterTypes.Restock => $"+{Number(effect)}",
            _ when booster.CountsHeads || booster.BoosterType == BoosterTypes.Automate => Number(effect),
            _ => Keys(booster, role).Label is null ? "" : $"{Number(effect)}x",
        };
    }

    public static string GetRoleLabel(ManagerSetting manager) => Text(manager.Role switch
    {
        ManagerRoles.GrowRoom => "popup-ProductionManagerTypeDetails",
        ManagerRoles.StockRoom => "popup-ProcManagerTypeDetails",
        ManagerRoles.Dispensary => "popup-StoreManagerTypeDetails",
        _ => null,
    });

    /// <summary>
    /// A null key gives an empty text and skips the lookup, which is how roles and booster types
    /// without a text end up blank.
    /// </summary>
    private static string Text(string? key) => key is null ? "" : LocalizationController.Format(key);

    /// <summary>
    /// Expects a percentage, not a fraction: 25 is passed on as -25 for the localized percent
    /// pattern.
    /// </summary>
    private static string Saving(float percent) => LocalizationController.Format("label-percent", $"-{Number(percent)}");

    /// <summary>Seven digits hide the rounding error of a float in a product such as 0.55 x 100.</summary>
    private static string Number(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>
    /// Cases for one role stand before the catch-all of the same type. Restocking has no catch-all,
    /// so in a grow room it falls through to the pair of nulls.
    /// </summary>
    private static (string? Label, string? Tooltip) Keys(Booster booster, ManagerRoles role) => (booster.BoosterType, role) switch
    {
        (BoosterTypes.Duration, ManagerRoles.StockRoom) or (BoosterTypes.ConveyorSpeed, _) =>
            ("boost-conveyor-label", "boost-conveyor-tooltip"),
        (BoosterTypes.Duration, _) => ("boost-trim-time-label", "boost-trim-time-tooltip"),
        (BoosterTypes.Production, ManagerRoles.StockRoom) => ("boost-bottler-size-label", "boost-bottler-size-tooltip"),
        (BoosterTypes.Production, _) => ("boost-x-production-label", "boost-bud-production-tooltip"),
        (BoosterTypes.Automate, _) => ("boost-automate-label", "boost-automate-tooltip"),
        (BoosterTypes.AddWorker, _) => ("boost-add-worker-label", "boost-add-worker-tooltip"),
        (BoosterTypes.CustomerRate, _) => ("boost-customer-rate-label", "boost-customer-rate-tooltip"),
        (BoosterTypes.CustomerSpeed, _) => ("boost-customer-speed-label", "boost-show-tooltip"),
        (BoosterTypes.SweeperSpeed, _) => ("boost-sweeper-speed-label", "boost-sweeper-speed-tooltip"),
        (BoosterTypes.Profit, ManagerRoles.GrowRoom) => ("boost-bud-production-label", "boost-bud-production-tooltip"),
        (BoosterTypes.Profit, ManagerRoles.Dispensary) => ("boost-dispensary-sales-label", "boost-dispensary-sales-tooltip"),
        (BoosterTypes.Profit, _) => ("boost-x-profit-label", "boost-x-profit-tooltip"),
        (BoosterTypes.UpgradeCost, _) => ("boost-lower-costs-label", "boost-lower-costs-tooltip"),
        (BoosterTypes.TapProduction, _) => ("boost-tap-label", "boost-tap-tooltip"),
        (BoosterTypes.AddSweeper, _) => ("boost-add-sweeper-label", "boost-add-sweeper-tooltip"),
        (BoosterTypes.SuperTap, _) => ("boost-super-tap-label", "boost-super-tap-tooltip"),
        (BoosterTypes.VIPCustomers, _) => ("boost-vip-customers-label", "boost-vip-customers-tooltip"),
        (BoosterTypes.SuperBuds, _) => ("boost-super-buds-label", "boost-super-buds-tooltip"),
        (BoosterTypes.Restock, ManagerRoles.Dispensary) => ("boost-restock-dispensary-label", "boost-restock-dispensary-tooltip"),
        (BoosterTypes.Restock, ManagerRoles.StockRoom) => ("boost-restock-bottler-label", "boost-show-tooltip"),
        (BoosterTypes.SuperBottles, _) => ("boost-big-bottles-label", "boost-big-bottles-tooltip"),
        _ => (null, null),
    };
}
