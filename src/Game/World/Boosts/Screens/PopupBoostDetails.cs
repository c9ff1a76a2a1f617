/*
 * Builds all sections of the window once and lets conditions decide which of them are shown. The
 * total, the event offers and the video row read their values through functions. The two boost
 * lists instead hold a copy of the records, which is renewed only by Refresh: when the popup is
 * shown and whenever a consumable boost is used or removed.
 */
namespace Greenstack.Game;

/// <summary>Shows what the running boosts do to the current location's profit, and offers more of the video boost.</summary>
public sealed class PopupBoostDetails : BasePopup
{
    private const string Symbol = "icons/profit-ball";

    public PopupBoostDetails() => ShowTopBar();

    public PopupAdBoostDetailsList ActiveAdBoostsList { get; } = new();

    public PopupBoostDetailsList ActiveProfitBoostsList { get; } = new(ConsumableBoostType.ProfitMultiplier);

    public PopupBoostDetailsList ActiveGrowthBoostsList { get; } = new(ConsumableBoostType.GrowthMultiplier);

    /// <summary>
    /// Counts records rather than testing the factor, so a boost whose timer has run out still
    /// counts until ConsumableBoostManager removes it.
    /// </summary>
    private static bool IsAnyBoostActive =>
        AdBoostOffer.TimeLeft >= 1 || HasRunning(ConsumableBoostType.ProfitMultiplier)
        || HasRunning(ConsumableBoostType.GrowthMultiplier);

    /// <summary>The combined factor of the profit offers bought at this event.</summary>
    private static double EventOffers => EventManager.CurrentLocationEventState?.ProfitBoostMultiplier ?? 1;

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        ActiveProfitBoostsList.Refresh();
        ActiveGrowthBoostsList.Refresh();
    }

    /// <summary>
    /// The total and the empty picture are not exact opposites. With an event offer of 2 and no
    /// running boost, neither is shown and the offer's panel stands alone.
    /// </summary>
    protected override Widget Build() => new Window(WindowFrame.Large, "popup-boosts-title").Holding(
        BoostStage.Total(
            Symbol, "boost-x-profit", () => ConsumableBoostManager.Instance.TotalProfitMultiplier(GameState.CurrentLocationId))
            .ShownWhen(() => IsAnyBoostActive),
        BoostStage.None(Symbol).ShownWhen(() => !IsAnyBoostActive && EventOffers <= 1),
        BuildEventOffers(),
        ActiveAdBoostsList.ShownWhen(() => !ActiveAdBoostsList.isEmpty),
        new Panel().With(ActiveProfitBoostsList).ShownWhen(() => !ActiveProfitBoostsList.isEmpty),
        new Panel().With(ActiveGrowthBoostsList).ShownWhen(() => !ActiveGrowthBoostsList.isEmpty),
        new AdBoostOffer(),
        BoostStage.MyBoostsButton(this, ConsumableBoostType.ProfitMultiplier)
            .ShownWhen(() => InventoryQuery.CountBoostsByType(ConsumableBoostType.ProfitMultiplier) > 0));

    /// <summary>
    /// ConsumableBoostManager raises this once for each boost it removes, so an ended boost leaves
    /// the lists while the popup is open.
    /// </summary>
    protected override void OnStart() => Listen(GameEvents.OnConsumableBoostStateChanged, _ => Refresh());

    /// <summary>These offers raise only sales, so they aren't part of the total.</summary>
    private static Panel BuildEventOffers()
    {
        var factor = new NumberLabel(
            () => EventOffers, value => LocalizationController.Format("popup-boosts-present", (float)value), TextStyles.Name)
        {
            Align = TextAlign.Left,
        };
        // Outside an event the factor falls back to 1, which hides the panel.
        return new Panel { Height = 62 }.ShownWhen(() => EventOffers > 1).Holding(
            new Row { Gap = 10 }.Holding(new Icon("icons/register-gold", 40), factor.Flexible()));
    }

    private static bool HasRunning(ConsumableBoostType type) =>
        ConsumableBoostManager.Instance.ActiveBoostCount(GameState.CurrentLocationId, type) > 0;
}
