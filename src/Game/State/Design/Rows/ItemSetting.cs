namespace Greenstack.Game;

/// <summary>An item that loot tables can name; for a card, <see cref="Source"/> is the key of its strain or manager.</summary>
public sealed class ItemSetting : BaseNonComponent
{
    public string Key = "";
    public string Name = "";
    public string IconKey = "";
    public int MinLevel;
    public int Xp;
    public int ItemValue;
    public string Source = "";
    public string ItemType = "";
    public PlantTypes PlantType;
    public int ItemOrderDifficulty;
    public int MinOrderLevel;
    public int MaxOrderLevel;
    public int MinOrderQty;
    public int Difficulty1OrderMax;
    public int Difficulty2OrderMax;
    public int Difficulty3OrderMax;
}
