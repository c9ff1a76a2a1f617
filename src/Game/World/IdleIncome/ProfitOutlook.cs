namespace Greenstack.Game;

/// <summary>
/// The slowest room alone sets a shop's profit, so speeding up one room may bring less than its own figures suggest. Screens that
/// sell such a gain use this label to say what it really brings.
/// </summary>
public sealed class ProfitOutlook : UILabel
{
    /// <summary>Takes up no space while it is empty.</summary>
    public ProfitOutlook(TextStyle? style = null)
        : base(style ?? TextStyles.Small with { Color = Palette.LossText })
    {
        Wrap = true;
        VisibleWhen = () => text.Length > 0;
    }

    /// <summary>
    /// Says how the current shop's profit would change for good. Stays empty if the whole gain takes effect.
    /// </summary>
    /// <param name="room">The room that gets faster.</param>
    /// <param name="factor">The factor on the room's speed; null when nothing is on offer.</param>
    public void Show(ManagerRoles room, double? factor)
    {
        GrowLocationState shop = LiveState.Required.CurrentLocationState;
        RoomRates now = RoomRates.WithoutAbilities(shop);
        RoomRates then = now.With(room, factor ?? 1);
        if (factor is null || then.Slowest == room)
        {
            text = "";
            return;
        }

        string profit = Profit(then);
        bool isHigherForNow = Profit(RoomRates.Of(shop).With(room, factor.Value)) != profit;
        text = LocalizationController.Format(
            profit == Profit(now) ? "profit-stays" : "profit-rises-only",
            isHigherForNow ? LocalizationController.Format("profit-without-managers", profit) : profit,
            LocalizationController.Format(then.Slowest switch
            {
                ManagerRoles.GrowRoom => "profit-slower-grow",
                ManagerRoles.StockRoom => "profit-slower-processing",
                _ => "profit-slower-dispensary",
            }));

        string Profit(RoomRates rates) =>
            IdleIncomeHUD.Format(Math.Ceiling(GameStateQuery.Multiplied(rates.Throughput, shop))).Replace(' ', '\u00a0');
    }

    /// <summary>Growth boosts speed up only the tables. Different boosts of one kind add up instead of multiplying.</summary>
    public void Show(ConsumableBoostSetting? boost)
    {
        text = "";
        if (boost is null or { BoostType: ConsumableBoostType.InstantIncome })
            return;

        (float now, float then) = ConsumableBoostManager.Instance.FactorsWith(boost);
        if (boost.BoostType == ConsumableBoostType.GrowthMultiplier)
            Show(ManagerRoles.GrowRoom, then / now);
        if (text.Length == 0 && now > 1 && then > now)
            text = LocalizationController.Format("boosts-add-up", now, then);
    }
}
