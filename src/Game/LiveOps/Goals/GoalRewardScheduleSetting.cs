namespace Greenstack.Game;

/// <summary>One crate on the track that goal points buy.</summary>
public sealed class GoalRewardScheduleSetting : BaseNonComponent
{
    [JsonKey("i")] public int Index;
    [JsonKey("c")] public CrateSkinType CrateType;
    [JsonKey("pr")] public int PointsRequired;
}
