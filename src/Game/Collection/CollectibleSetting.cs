namespace Greenstack.Game;

/// <summary>What the design rows of strains and managers have in common.</summary>
public abstract class CollectibleSetting : BaseNonComponent
{
    public string Key = "";
    public RarityLevels Rarity;

    /// <summary>The level that new players start with; 0 is locked.</summary>
    public int StartLevel;

    /// <summary>The player has opened the place that it belongs to, so crates may hold its cards.</summary>
    public abstract bool IsHomeOpen { get; }

    /// <summary>The player's own record, even while an event's deck is in use.</summary>
    public abstract CollectibleState OwnRecord { get; }

    public static string RarityLevelToLocString(RarityLevels rarity) => rarity switch
    {
        RarityLevels.Common => "label-common",
        RarityLevels.Rare => "label-rare",
        RarityLevels.Epic => "label-epic",
        RarityLevels.Legendary => "label-legendary",
        _ => "label-missing",
    };

    /// <summary>For managers and boosts. Strains are feminine in languages where words have a gender.</summary>
    public static string RarityLevelToMasculineLocString(RarityLevels rarity) => $"{RarityLevelToLocString(rarity)}-masculine";
}
