namespace Greenstack.Game;

/// <summary>What a bracket of ranks wins in one tier of a tournament.</summary>
public sealed class TournamentEventRewardSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("g")] public string RewardGroup = "";
    [JsonKey("t")] public string RewardTier = "";

    /// <summary>The order number of the furthest location that players in this tier have.</summary>
    [JsonKey("lx")] public int LocationMax;

    [JsonKey("rm")] public int RankMin;
    [JsonKey("rmx")] public int RankMax;
    [JsonKey("r")] public EventRewardDrop[] Rewards = [];

    public bool AwardsStrain => Rewards is [{ RewardType: RewardDropTypes.Strain }, ..];

    /// <summary>"3", or "4 - 10".</summary>
    public string RanksText => RankMin == RankMax ? $"{RankMax}" : $"{RankMin} - {RankMax}";

    public bool Holds(int rank) => RankMin <= rank && rank <= RankMax;
}
