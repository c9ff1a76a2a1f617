namespace Greenstack.Game;

// Crates, daily rewards, deliveries and referrals.
public sealed partial class GameState
{
    public const int DaysInRewardCalendar = 30;
    [JsonAlias("cOpnd")] public int TotalCratesOpened;
    [JsonAlias("tsco")] public int TotalStrainCratesOpened;
    [JsonAlias("tmco")] public int TotalManagerCratesOpened;
    [JsonAlias("lcc")] public long mLastFreeCrateCollectedStamp;
    [JsonAlias("frci")] public int mFreeChestIndex;
    [JsonAlias("tfcc")] public int TotalFreeChestsCollected;
    [JsonAlias("ldrc")] public long LastDailyRewardCollectTime;
    [JsonAlias("drci")] public int DailyRewardCollectIndex;

    /// <summary>Only exists in the saved form, since the calendar uses <see cref="DailyRewardCollectIndex"/>.</summary>
    [JsonAlias("drcs")] public List<DailyRewardState>? AllDailyRewardsState;
    [JsonAlias("fdss")] public List<FreeDeliverySlotState> FreeDeliverySlots = [];
    [JsonAlias("tfdc")] public int TotalDeliveriesClaimed;
    [JsonAlias("trc")] public int TotalReferralCount;
    [JsonAlias("rcic")] public List<string> ReferralCrateIdsCollected = [];

    /// <summary>The coupons whose goods haven't arrived yet, with the ids of their claims.</summary>
    public Dictionary<string, string> CouponClaims = [];

    public long LastFreeCrateCollectedStamp
    {
        get => mLastFreeCrateCollectedStamp;
        set => mLastFreeCrateCollectedStamp = value;
    }

    public int FreeChestIndex
    {
        get => mFreeChestIndex;
        set => mFreeChestIndex = value;
    }

    /// <summary>The calendar day to collect next. Past its end the calendar starts over.</summary>
    public int GetDailyRewardIndex
    {
        get
        {
            if (DailyRewardCollectIndex is < 1 or > DaysInRewardCalendar)
                DailyRewardCollectIndex = 1;
            return DailyRewardCollectIndex;
        }
    }

    public FreeDeliverySlotState FindOrCreateFreeDeliverySlot(int slotId) => FindOrAddSlot(FreeDeliverySlots, slotId);
}
