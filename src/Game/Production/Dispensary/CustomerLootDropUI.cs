namespace Greenstack.Game;

/// <summary>The bubble in which a VIP customer shows the tip to come.</summary>
public sealed class CustomerLootDropUI : SpeechBubble
{
    private const int MostIcons = 15;

    public void Show(LootDropData drop)
    {
        Icon = SpriteCatalog.Current.Get(IconOf(drop.LootDropType));
        Caption = "x" + Math.Floor(drop.DroppedValue).ToFigure();
        SetShown(true);
    }

    /// <summary>The drop has been granted: the bubble goes, and gems or tokins fly to their counter.</summary>
    public void HandOver(LootDropData drop)
    {
        SetShown(false);
        int count = Math.Min(MostIcons, drop.DroppedValueFloor);
        if (drop.LootDropType == LootDropTypes.Gems)
            DooberController.Instance?.DropGems(count, Owner.WorldPosition);
        else if (drop.LootDropType == LootDropTypes.Buds)
            DooberController.Instance?.DropTokins(count, Owner.WorldPosition);
    }

    private static string IconOf(LootDropTypes? type) => type switch
    {
        LootDropTypes.Gems => "icons/gem",
        LootDropTypes.Cash => "icons/cash",
        LootDropTypes.Buds => "icons/elixir",
        LootDropTypes.StrainCard => "icons/cards-strain",
        LootDropTypes.ManagerCard => "icons/cards-manager",
        LootDropTypes.ConsumableBoost => "icons/lightning",
        _ => "icons/parcel",
    };
}
