/*
 * Names the kinds of goals by the strings that design rows carry in GoalType. GoalState hands that
 * string to GoalProcessors.Create, and a kind that gets no processor there can't be drawn. The
 * values therefore have to match the design data exactly.
 */
namespace Greenstack.Game;

/// <summary>The kinds of goals.</summary>
public static class GoalTypes
{
    /// <summary>
    /// The prefix doesn't make a goal an advisor's: GoalSetting.IsAdvisorGoal goes by the row's
    /// category.
    /// </summary>
    public const string AdvisorLocation = "AdvisorLocation";
    public const string AdvisorRow = "AdvisorRow";
    /// <summary>
    /// Its subtitle quotes the next level's cost: at a PrestigeCount of 2, the row for 3.
    /// </summary>
    public const string AdvisorPrestige = "AdvisorPrestige";
    public const string AdvisorCountry = "AdvisorCountry";
    public const string WatchAd = "WatchAd";
    public const string OpenCrate = "OpenCrate";
    /// <summary>
    /// The value lacks the "d" of the constant's name, and rows are matched by value.
    /// </summary>
    public const string ActivatedManager = "ActivateManager";
    public const string TapPlants = "TapPlants";
    public const string ClaimDailyDeal = "ClaimDailyDeal";
    public const string ClaimFreeCrate = "ClaimFreeCrate";
    public const string ClaimDailyLogin = "ClaimDailyLogin";
    public const string SpendCurrency = "SpendCurrency";
    public const string UnlockRow = "UnlockRow";
    public const string UpgradeRow = "UpgradeRow";
    public const string UpgradeRowMilestone = "UpgradeRowMilestone";
    public const string CollectStrainCard = "CollectStrainCard";
    public const string CollectManagerCard = "CollectManagerCard";
    public const string EarnUSCash = "EarnUSCash";
    public const string EarnCACash = "EarnCACash";
    public const string Replant = "Replant";
    public const string UpgradeStrain = "UpgradeStrain";
    public const string UnlockStrain = "UnlockStrain";
    public const string UpgradeManager = "UpgradeManager";
    public const string UnlockManager = "UnlockManager";
    public const string UnlockRoom = "UnlockRoom";
    public const string RenovateLocation = "RenovateLocation";
    public const string AddFriend = "AddFriend";
    public const string EarnTournamentPoints = "EarnTournamentPoints";
    public const string ClaimAdOffer = "ClaimAdOffer";
    public const string BoostCountry = "BoostCountry";
    public const string InviteFriend = "InviteFriend";
}
