namespace Greenstack.Game;

/// <summary>The kinds of reward in a gift from support. Boosts are given by their keys.</summary>
public static class AdminRewardTypes
{
    public const string Gems = "Gems";
    public const string Tokins = "Tokins";
    public const string Pearls = "Pearls";
    public const string Cash = "Cash";
    public const string Cards = "Card";
    public const string Strain = "Strain";
    public const string ManagerCards = "ManagerCard";
    public const string BoostPrefix = "boost";

    public static bool IsCards(string rewardType) => rewardType is Cards or Strain or ManagerCards;

    /// <summary>Null for a reward that isn't a crate.</summary>
    public static CrateSkinType? CrateOf(string rewardType) =>
        rewardType is "Crate1" or "Crate2" or "Crate3" or "Crate4" or "Crate5" or "Crate6" or "Manager1" or "Manager2"
            ? Enum.Parse<CrateSkinType>(rewardType)
            : null;

    /// <summary>If a boost's key doesn't begin with "boost", it is sent as "boost-" followed by the key.</summary>
    public static ConsumableBoostSetting? BoostOf(string rewardType)
    {
        if (!rewardType.StartsWith(BoostPrefix, StringComparison.Ordinal))
            return null;
        GameSettingsManager design = GameSettingsManager.Instance;
        return design.FindConsumableBoost(rewardType)
            ?? design.FindConsumableBoost(rewardType[BoostPrefix.Length..].TrimStart('-'));
    }

    public static Sprite? IconFromType(string rewardType) => SpriteCatalog.Current.Find(rewardType switch
    {
        Gems => "UI_Body_Gems",
        Tokins or Pearls => "Tokins-2",
        Cash => "Cash-Offer",
        Cards or Strain => "Icon-Cards",
        ManagerCards => "Icon-Manager-Cards",
        _ when rewardType.StartsWith(BoostPrefix, StringComparison.OrdinalIgnoreCase) => "Lightning",
        _ => CrateOf(rewardType) is { } crate ? $"{crate}-Icon" : "",
    });
}
