namespace Greenstack.Game;

/// <summary>Tells what the running boosts do to the current location's profit, and offers more of the video boost.</summary>
public sealed class PopupBoostDetails : BasePopup
{
    private const string Symbol = "icons/profit-ball";

    public PopupBoostDetails() => ShowTopBar();

    public PopupAdBoostDetailsList ActiveAdBoostsList { get; } = new();

    public PopupBoostDetailsList ActiveProfitBoostsList { get; } = new(ConsumableBoostType.ProfitMultiplier);

    public PopupBoostDetailsList ActiveGrowthBoostsList { get; } = new(ConsumableBoostType.GrowthMultiplier);

    private static bool IsAnyBoostActive =>
        AdBoostOffer.TimeLeft >= 1 || HasRunning(ConsumableBoostType.ProfitMultiplier)
        || HasRunning(ConsumableBoostType.GrowthMultiplier);

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        ActiveProfitBoostsList.Refresh();
        ActiveGrowthBoostsList.Refresh();
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-boosts-title").Holding(
        BoostStage.Total(
            Symbol, "boost-x-profit", () => ConsumableBoostManager.Instance.TotalProfitMultiplier(GameState.CurrentLocationId))
            .ShownWhen(() => IsAnyBoostActive),
        BoostStage.None(Symbol).ShownWhen(() => !IsAnyBoostActive),
        ActiveAdBoostsList.ShownWhen(() => !ActiveAdBoostsList.isEmpty),
        new Panel().With(ActiveProfitBoostsList).ShownWhen(() => !ActiveProfitBoostsList.isEmpty),
        new Panel().With(ActiveGrowthBoostsList).ShownWhen(() => !ActiveGrowthBoostsList.isEmpty),
        new AdBoostOffer(),
        BoostStage.MyBoostsButton(this, ConsumableBoostType.ProfitMultiplier)
            .ShownWhen(() => InventoryQuery.CountBoostsByType(ConsumableBoostType.ProfitMultiplier) > 0));

    protected override void OnStart() => Listen(GameEvents.OnConsumableBoostStateChanged, _ => Refresh());

    private static bool HasRunning(ConsumableBoostType type) =>
        ConsumableBoostManager.Instance.ActiveBoostCount(GameState.CurrentLocationId, type) > 0;
}
