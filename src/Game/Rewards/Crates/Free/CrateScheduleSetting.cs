namespace Greenstack.Game;

/// <summary>One free crate, of the opening run that is given once or of the round that repeats after it.</summary>
public sealed class CrateScheduleSetting : BaseNonComponent
{
    [JsonKey("i")] public int Index;
    [JsonKey("ct")] public CrateSkinType CrateType;

    /// <summary>Opened in place of the location's box for this type of crate, unless empty.</summary>
    [JsonKey("lb")] public string LootBoxIdOverride = "";

    [JsonKey("t")] public double CooldownTime;
    [JsonKey("ot")] public bool IsOneTime;
}
