namespace Greenstack.Game;

/// <summary>A chest that is sold for gems, or kept in the inventory under its key.</summary>
public sealed class StoreChestSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("c")] public CrateSkinType CrateType;
    [JsonKey("g")] public int GemCost;
    [JsonKey("sl")] public int UniqueStrainLimit;
    [JsonKey("is")] public bool ShowInStore;

    /// <summary>With <see cref="StoreMaxLocation"/>, the stretch of the game in which it is listed.</summary>
    [JsonKey("minl")] public string StoreMinLocation = "";

    [JsonKey("mxl")] public string StoreMaxLocation = "";
}
