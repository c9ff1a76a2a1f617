namespace Greenstack.Game;

/// <summary>Makes the buttons of the event store's menu lower while there are offers above them.</summary>
public sealed class EventStoreMenuResizer(Grid menu) : BaseComponent
{
    private static readonly Vector2 BelowOffers = new(250, 52);
    private static readonly Vector2 Alone = new(250, 88);

    protected override void OnEnable() => Resize();

    protected override void OnUpdate() => Resize();

    private void Resize() =>
        menu.CellSize = EventManager.CurrentLocationEventState is { ActiveOfferCount: > 0 } ? BelowOffers : Alone;
}
