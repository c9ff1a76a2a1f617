namespace Greenstack.Game;

/// <summary>The names by which the ad network and the analytics know the game's video and offerwall buttons.</summary>
public static class AdPlacements
{
    public const string DoubleProfit = "2x_boost";
    public const string BoostAllLocations = "2x_boost_all_locations";
    public const string CollectAllLocations = "2x_collect_all_locations";
    public const string HostOffer = "AdOffer";
    public const string Shortfall = "lazy_adview";
    public const string DoubleIdleIncome = "2x_idle";
    public const string GoalReplace = "goal_replace";
    public const string AutoReplant = "auto_replant";
    public const string GrowExpand = "grow_expand";

    public const string StoreSideIcon = "store_side_icon";
    public const string StoreGemCard = "store_gem_card";
}
