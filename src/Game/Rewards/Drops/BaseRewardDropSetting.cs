/*
 * Turns the two texts of a reward into amounts, card tables, labels and icons. Subclasses supply
 * RewardType and RewardValue, and every other property is worked out from them on each read, so
 * nothing here can go stale. The kind decides how the value is read, and a value that doesn't fit
 * its kind yields a default such as 0, 1 or an empty text instead of an exception.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>A reward that is described by two texts: its kind and its value.</summary>
public abstract class BaseRewardDropSetting : BaseNonComponent
{
    /// <summary>One of <see cref="RewardDropTypes"/>.</summary>
    public virtual string RewardType => "";

    /// <summary>Depending on the kind: a number, "count:loot table", the key of a boost or the name of a crate.</summary>
    public virtual string RewardValue => "";

    public virtual Sprite? IconSprite => FindIcon(gems: "Icon-Gem", tokins: "Icon-Tokins", income: "UI_Body_Clock Icon");

    public virtual Sprite? IconLarge => FindIcon(gems: "IAP-2", tokins: "Tokins-3", income: "Cash-Offer-1");

    /// <summary>The colour that goes with the reward. Icons of cards already have it, so they aren't tinted.</summary>
    public virtual Color IconColor =>
        RewardType is RewardDropTypes.Cards or RewardDropTypes.ManagerCards ? RarityColors.Lookup(CardRarity) : Color.White;

    /// <summary>
    /// The whole text must be a finite number: "250" gives 250, while "3:rare" or an infinite value
    /// gives 0.
    /// </summary>
    public double RewardValueDouble =>
        double.TryParse(RewardValue, CultureInfo.InvariantCulture, out double amount) && double.IsFinite(amount) ? amount : 0;

    /// <summary>
    /// Math.Round takes halves to the even neighbour, so 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    public int RewardValueInt => (int)Math.Round(RewardValueDouble);

    public int CardCount => IsCards ? CountFromReward(1) : 0;

    /// <summary>
    /// A bare boost key has no colon, so it counts as 1.
    /// </summary>
    public int BoostCount => RewardType == RewardDropTypes.Boost ? CountFromReward(1) : 0;

    /// <summary>
    /// Splits at the first colon only: "3:a:b" gives "a:b", and a value without a colon gives an
    /// empty id.
    /// </summary>
    public string CardLootTable => IsCards && RewardValue.Split(':', 2) is [_, var tableId] ? tableId : "";

    /// <summary>
    /// For a strain, the part after the colon serves both as table id and as strain key.
    /// </summary>
    public string StrainId => RewardType == RewardDropTypes.Strain ? CardLootTable : "";

    /// <summary>
    /// Looks at the first row that this player can receive, so the result can change as places are
    /// unlocked.
    /// </summary>
    public RarityLevels CardRarity =>
        LootDropController.FindPlayerLootTable(CardLootTable) is [var first, ..] ? first.CardRarity : RarityLevels.Common;

    /// <summary>Null unless the reward is a boost that the game knows.</summary>
    public ConsumableBoostSetting? BoostSetting =>
        RewardType == RewardDropTypes.Boost ? GameSettingsManager.FindConsumableBoost(RewardValue) : null;

    /// <summary>
    /// Unknown kinds reach the last arm too, where BoostSetting is null and the label stays empty.
    /// </summary>
    public string Label => RewardType switch
    {
        RewardDropTypes.Gems => LocalizationController.Format("label-gemCount-wData", RewardValueInt),
        RewardDropTypes.Buds => LocalizationController.Format("label-elixirCount-wData", RewardValueInt),
        RewardDropTypes.Cards => CardNames.Counted(CardCount, CardRarity, isManager: false),
        RewardDropTypes.ManagerCards => CardNames.Counted(CardCount, CardRarity, isManager: true),
        RewardDropTypes.Strain => StrainLabel,
        RewardDropTypes.Crate or RewardDropTypes.Chest => LocalizationController.Format("free-crate"),
        _ => BoostSetting?.Label ?? "",
    };

    public string ShortLabel => BoostSetting?.ShortDescription ?? Label;

    private bool IsCards => RewardType is RewardDropTypes.Cards or RewardDropTypes.Strain or RewardDropTypes.ManagerCards;

    /// <summary>
    /// The null arm must come first, as the others read the strain. Only a strain already unlocked
    /// at the first location shows its card count.
    /// </summary>
    private string StrainLabel => GameSettingsManager.FindStrain(StrainId) switch
    {
        null => "",
        var strain when GameState.FindStrainState(strain.Key, GameState.FirstLocationId) is { IsUnlocked: true } =>
            LocalizationController.Format("label-strainCards-wData", CardCount, strain.Name),
        var strain => LocalizationController.Format("label-unlock-wData", strain.Name),
    };

    /// <summary>The number before the value's first colon.</summary>
    public int CountFromReward(int defaultVal) =>
        RewardValue.Split(':', 2) is [var count, _] && int.TryParse(count, CultureInfo.InvariantCulture, out int number)
            ? number
            : defaultVal;

    /// <summary>
    /// The arm for instant income must precede the last one, which would otherwise return that
    /// boost's own icon.
    /// </summary>
    private Sprite? FindIcon(string gems, string tokins, string income) => RewardType switch
    {
        RewardDropTypes.Gems => AssetManager.FindSprite(gems),
        RewardDropTypes.Buds => AssetManager.FindSprite(tokins),
        RewardDropTypes.Cards => CardNames.Icon(CardRarity, isManager: false),
        RewardDropTypes.ManagerCards => CardNames.Icon(CardRarity, isManager: true),
        RewardDropTypes.Strain => GameSettingsManager.FindStrain(StrainId)?.PlantImageSprite,
        RewardDropTypes.Crate or RewardDropTypes.Chest => CrateSkinsPrefab.FindIcon(RewardValue),
        _ when BoostSetting is { BoostType: ConsumableBoostType.InstantIncome } => AssetManager.FindSprite(income),
        _ => BoostSetting?.IconSprite,
    };
}
