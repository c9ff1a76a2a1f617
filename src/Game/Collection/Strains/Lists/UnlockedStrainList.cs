namespace Greenstack.Game;

/// <summary>The strains that the player has found. Those with enough cards for a level come first.</summary>
public sealed class UnlockedStrainList : StrainCardList
{
    /// <summary>The collection uses the ordinary sort order, even at an event.</summary>
    public static bool IsDescending => (GameState.StrainSortOrder ??= StrainSortOptions.HighToLow) == StrainSortOptions.HighToLow;

    /// <summary>By rarity, then by base production.</summary>
    public static int StrainSettingRarityCompare(StrainSetting a, StrainSetting b) =>
        IsDescending ? Rank(b).CompareTo(Rank(a)) : Rank(a).CompareTo(Rank(b));

    public override IReadOnlyList<StrainSetting> GetDataItems() =>
    [
        .. StrainStateQuery.AllStrainSettings
            .Where(strain => GameState.FindStrainState(strain.Key) is { IsUnlocked: true })
            .OrderByDescending(strain => GameState.FindOrCreateStrainState(strain.Key).HasCardsForLevelUp)
            .ThenBy(strain => strain, Comparer<StrainSetting>.Create(StrainSettingRarityCompare)),
    ];

    private static (int Rarity, double Production) Rank(StrainSetting strain) =>
        (strain.GetRaritySortWeight, GameState.FindOrCreateStrainState(strain.Key).BaseProductionPPS);
}
