namespace Greenstack.Game;

/// <summary>One free crate, either of the opening series, which is given once, or of the series that repeats after it.</summary>
public sealed class CrateScheduleSetting : BaseNonComponent
{
    [JsonKey("i")] public int Index;
    [JsonKey("ct")] public CrateSkinType CrateType;

    /// <summary>If set, this box is opened in place of the location's box for the type of crate.</summary>
    [JsonKey("lb")] public string LootBoxIdOverride = "";

    [JsonKey("t")] public double CooldownTime;
    [JsonKey("ot")] public bool IsOneTime;
}
