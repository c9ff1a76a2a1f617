/*
 * EventRewardDrop reads its kind as text, so changing a value here stops matching saved or
 * configured rewards.
 */
namespace Greenstack.Game;

/// <summary>The kinds of reward drops.</summary>
public static class RewardDropTypes
{
    public const string Gems = "Gems";
    public const string Cards = "Card";
    public const string Buds = "Buds";
    /// <summary>
    /// Equals Buds, so one switch can't have arms for both.
    /// </summary>
    public const string Tokins = "Buds";
    public const string Boost = "Boost";
    public const string Crate = "Crate";
    public const string Chest = "Chest";
    public const string Strain = "Strain";
    public const string ManagerCards = "ManagerCard";
}
