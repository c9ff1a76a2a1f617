namespace Greenstack.Game;

/// <summary>Marks the button that holds it while the player owns a boost of one of these kinds that can be used here.</summary>
public sealed class StoreBoostsButtonBadge : Widget
{
    public StoreBoostsButtonBadge(params ConsumableBoostType[] kinds) =>
        this.Stretch().AddChild(new Badge(() => Array.Exists(kinds, IsHeld)));

    private static bool IsHeld(ConsumableBoostType kind) => InventoryQuery.CountBoostsByType(kind) > 0;
}
