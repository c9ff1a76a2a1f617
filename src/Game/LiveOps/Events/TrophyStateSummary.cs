namespace Greenstack.Game;

/// <summary>How many trophies of each kind a friend has won.</summary>
public sealed class TrophyStateSummary
{
    [JsonKey("bc")] public int BronzeCount;
    [JsonKey("sc")] public int SilverCount;
    [JsonKey("gc")] public int GoldCount;
    [JsonKey("dc")] public int DiamondCount;

    public int TotalTrophiesCount => BronzeCount + SilverCount + GoldCount + DiamondCount;
}
