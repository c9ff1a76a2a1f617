namespace Greenstack.Game;

/// <summary>The design row of a boost that is kept in the inventory under its key until it is used.</summary>
public sealed class ConsumableBoostSetting : BaseNonComponent
{
    private const string CanadaId = "2";

    [JsonKey("k")] public string Key = "";
    [JsonKey("t")] public ConsumableBoostType BoostType;
    [JsonKey("m")] public float Multiplier;

    /// <summary>Seconds that it runs, or for instant income the seconds of profit that it pays.</summary>
    [JsonKey("d")] public double Duration;

    [JsonKey("gc")] public int GemCost;
    [JsonKey("i")] public string Icon = "";
    [JsonKey("ica")] public string CanadaIcon = "";
    [JsonKey("fs")] public string ForSale = "";
    [JsonKey("r")] public RarityLevels Rarity;

    /// <summary>The only location or event offer group where it counts; empty for all ordinary locations.</summary>
    [JsonKey("ll")] public string LocationLimited = "";

    public bool IsForSale => ForSale is "Y" or "y";

    public Sprite? IconSprite => AssetManager.FindSprite(GameState.CurrentCountryId == CanadaId ? CanadaIcon : Icon);
}
