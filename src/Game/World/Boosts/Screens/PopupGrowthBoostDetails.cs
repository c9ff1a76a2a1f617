namespace Greenstack.Game;

/// <summary>Adds up the growth boosts that run in an event, and leads to those that the player still owns.</summary>
public sealed class PopupGrowthBoostDetails : BasePopup
{
    private const string Symbol = "icons/event-boost";

    public PopupGrowthBoostDetailsList ActiveBoostsList { get; } = new();

    private static float Factor => ConsumableBoostManager.Instance.ActiveGrowthMultiplier(GameState.CurrentLocationId);

    private int RunningCount => ActiveBoostsList.currentDisplayItems.Count;

    public override void OnShow() => ActiveBoostsList.Refresh();

    protected override Widget Build()
    {
        var toStore = new TextButton(Tone.Violet, "popup-growth-my-boosts", OpenStore, "icons/gift");
        toStore.Icon.Sized(34);
        toStore.AddChild(new Badge(() => InventoryQuery.CountBoostsByType(ConsumableBoostType.GrowthMultiplier)));
        return new Window(WindowFrame.Event, "popup-growth-title").Wide(440).Holding(
            new Column { Gap = 10 }.ShownWhen(() => RunningCount > 0).Holding(
                new Column().With(ActiveBoostsList),
                new Divider().ShownWhen(() => RunningCount > 1),
                BoostStage.Total(Symbol, "boost-x-growth", () => Factor)),
            BoostStage.None(Symbol).ShownWhen(() => RunningCount == 0),
            toStore.Sized(280, 60));
    }

    protected override void OnStart() => Listen(GameEvents.OnConsumableBoostStateChanged, _ => ActiveBoostsList.Refresh());

    private void OpenStore()
    {
        Hide();
        StoreDoor.Open(PopupStoreGoToSelection.Boost);
    }
}
