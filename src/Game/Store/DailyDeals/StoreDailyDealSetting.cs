namespace Greenstack.Game;

/// <summary>A deal that may turn up in a daily slot of the store.</summary>
public sealed class StoreDailyDealSetting
{
    public string Key = "";
    public DailyDealRewardType RewardType;

    /// <summary>The rarity of a card, or the key of a chest or a boost.</summary>
    public string RewardValue = "";

    public int MinQuantity;
    public int MaxQuantity;
    public int RoundToNearest;
    public float CostGemsPerDrop;
    public float CostBudsPerDrop;
    public int ForcedSlot;
    public string MinimumLocation = "";
    public string MaximumLocation = "";

    /// <summary>The weekdays on which this deal replaces the others.</summary>
    public string ExclusiveDayNames = "";

    public int MaxSlots;

    /// <summary>The weight in the first slot; <see cref="Weight2"/> applies to the others.</summary>
    public int Weight1;

    public int Weight2;
    public string IconName = "";

    public bool IsFree => CostGemsPerDrop <= 0 && CostBudsPerDrop <= 0;

    public bool IsCardDeal => RewardType is DailyDealRewardType.Card or DailyDealRewardType.ManagerCard;

    /// <summary>Today is one of the deal's own days, by the game clock in UTC.</summary>
    public bool IsDealOfToday =>
        ExclusiveDayNames.Contains(TimeManager.NowDateTime.DayOfWeek.ToString(), StringComparison.Ordinal);
}
