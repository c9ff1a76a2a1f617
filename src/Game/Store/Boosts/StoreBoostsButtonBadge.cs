namespace Greenstack.Game;

/// <summary>Marks the button that holds it while the player owns a boost of one kind that can be used here.</summary>
public sealed class StoreBoostsButtonBadge : Widget
{
    public StoreBoostsButtonBadge(ConsumableBoostType boostTypeFilter) =>
        this.Stretch().AddChild(new Badge(() => InventoryQuery.CountBoostsByType(boostTypeFilter) > 0));
}
