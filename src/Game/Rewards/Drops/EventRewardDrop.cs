namespace Greenstack.Game;

/// <summary>One reward of an event goal or of a tournament rank.</summary>
public class EventRewardDrop : BaseRewardDropSetting
{
    [JsonKey("t")] public string mRewardType = "";
    [JsonKey("v")] public string mRewardValue = "";

    public override string RewardType => mRewardType;

    public override string RewardValue => mRewardValue;
}
