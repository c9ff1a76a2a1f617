namespace Greenstack.Game;

/// <summary>The kinds of free deliveries.</summary>
public static class FreeDeliveryItemTypes
{
    public const string Crate = "Crate";
    public const string LootDrop = "LootDrop";
}
