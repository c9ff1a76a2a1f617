namespace Greenstack.Game;

/// <summary>A reward that the host offers for watching a video.</summary>
public sealed class AdOfferSetting : BaseRewardDropSetting
{
    public string Key = "";
    public string mRewardType = "";
    public string mRewardValue = "";

    /// <summary>The location that must be unlocked, or the event that the offer belongs to.</summary>
    public string MinLocation = "";

    public string MaxLocation = "";
    public int GemPrice;
    public int Weight;
    public string IconName = "";

    public override string RewardType => mRewardType;

    public override string RewardValue => mRewardValue;

    public override Sprite? IconSprite => BoostSetting is { BoostType: ConsumableBoostType.InstantIncome }
        ? GameState.CurrentCountryState.Setting?.CashStackIconSprite
        : IconName.Length > 0 ? AssetManager.FindSprite(IconName) : base.IconSprite;

    public override Sprite? IconLarge => IconSprite;
}
