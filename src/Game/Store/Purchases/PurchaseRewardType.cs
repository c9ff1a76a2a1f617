/*
 * Names the kinds of reward as plain strings; ProfitBoost and EventProfitBoost are the same
 * string, so a comparison can't tell them apart and a switch can't list both.
 */
namespace Greenstack.Game;

/// <summary>What a <see cref="PurchaseDropData"/> can describe.</summary>
public static class PurchaseRewardType
{
    public const string Gems = "gems";
    public const string Tokins = "tokins";
    public const string Crate = "crate";
    public const string ProfitBoost = "boost";
    public const string EventProfitBoost = ProfitBoost;
    public const string Strain = "strain";
    public const string Manager = "manager";
    public const string ProfitMult = "ProfitMult";
}
