namespace Greenstack.Game;

/// <summary>The crates of the referral track, side by side.</summary>
public sealed class ReferralCrateList() : UIListController<ReferralCrate, ReferralRewardSetting>(() => new ReferralCrate())
{
    /// <summary>How far below the crates' upper edge the track runs.</summary>
    public const float TrackY = 136;

    /// <summary>How far along the track the player is. The marks are evenly spaced, whatever their numbers.</summary>
    public static float Progress()
    {
        ReferralRewardSetting[] marks = PopupRewardedCrates.GetAllReferralSettings;
        int friends = GameState.TotalReferralCount;
        for (int i = 1; i < marks.Length; i++)
        {
            int from = marks[i - 1].RequiredFriendCount;
            int to = marks[i].RequiredFriendCount;
            if (friends < to)
                return (i - 1 + ((float)(friends - from) / Math.Max(1, to - from))) / (marks.Length - 1);
        }
        return 1;
    }

    public override IReadOnlyList<ReferralRewardSetting> GetDataItems() => PopupRewardedCrates.GetAllReferralSettings;

    public override void RefreshDisplayItem(ReferralCrate displayItem, ReferralRewardSetting dataItem) =>
        displayItem.Show(dataItem);
}
