namespace Greenstack.Game;

/// <summary>Where things stand in a table's row, from its lower edge, and in which order they are drawn.</summary>
public static class TableLayout
{
    public const int PlantCount = 4;
    public const float PlantSpacing = 74;
    public const float FeetY = 26;

    /// <summary>The height of the cart's floor when it stops here.</summary>
    public const float CartStopY = 36;

    /// <summary>The sizes of a bud that a tap has cut, and of one grown under a manager's super buds.</summary>
    public const float TappedBudScale = 0.8f;
    public const float SuperBudScale = 1.7f;

    public const int WallOrder = -9;
    public const int LampOrder = -8;
    public const int GlowOrder = -7;
    public const int WorkerOrder = -6;
    public const int TableOrder = -5;
    public const int PlantOrder = -4;
    public const int BasketOrder = -3;
    public const int NearArmOrder = -2;
    public const int EffectOrder = -1;

    /// <summary>The row between the lift shaft and the column of buttons.</summary>
    public static readonly Rect Area = Rect.FromEdges(30, 0, 400, ShopLayout.RowHeight);

    public static readonly Vector2 Table = new(40, 16);
    public static readonly Vector2 Basket = new(66, 59);
    public static readonly Vector2 BasketMouth = Basket + new Vector2(0, 28);
    public static readonly Vector2 StockTag = new(68, 47);

    public static Vector2 Plant(int index) => new(130 + (index * PlantSpacing), 60);
}
