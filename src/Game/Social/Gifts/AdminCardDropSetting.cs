namespace Greenstack.Game;

/// <summary>The cards in a gift, read like any other reward.</summary>
public sealed class AdminCardDropSetting(string rewardType, string valueString) : BaseRewardDropSetting
{
    public override string RewardType => rewardType;

    public override string RewardValue => valueString;
}
