/*
 * Lists the growth boosts running at the current location as terms of a sum, with their combined
 * factor below. The total and the count are asked of the boost manager through callbacks, but the
 * list holds its own lines. It is therefore refilled both when the popup is shown and when a boost
 * changes state.
 */
namespace Greenstack.Game;

/// <summary>Adds up the growth boosts that run in an event, and leads to those that the player still owns.</summary>
public sealed class PopupGrowthBoostDetails : BasePopup
{
    private const string Symbol = "icons/event-boost";

    public PopupGrowthBoostDetailsList ActiveBoostsList { get; } = new();

    private static float Factor => ConsumableBoostManager.Instance.ActiveGrowthMultiplier(GameState.CurrentLocationId);

    private static int RunningCount =>
        ConsumableBoostManager.Instance.ActiveBoostCount(GameState.CurrentLocationId, ConsumableBoostType.GrowthMultiplier);

    public override void OnShow() => ActiveBoostsList.Refresh();

    /// <summary>
    /// One running boost gives its line and the total, two or more add the divider, and none swaps
    /// the column for the empty stage.
    /// </summary>
    protected override Widget Build() => new Window(WindowFrame.Event, "popup-growth-title").Wide(440).Holding(
        new Column { Gap = 10 }.ShownWhen(() => RunningCount > 0).Holding(
            new Column().With(ActiveBoostsList),
            new Divider().ShownWhen(() => RunningCount > 1),
            BoostStage.Total(Symbol, "boost-x-growth", () => Factor)),
        BoostStage.None(Symbol).ShownWhen(() => RunningCount == 0),
        BoostStage.MyBoostsButton(this, ConsumableBoostType.GrowthMultiplier));

    protected override void OnStart() => Listen(GameEvents.OnConsumableBoostStateChanged, _ => ActiveBoostsList.Refresh());
}
