namespace Greenstack.Game;

/// <summary>Chooses whose cards a daily deal sells.</summary>
public sealed class DailyDealCards : BaseNonComponent
{
    /// <summary>
    /// The key of a strain or manager of the deal's rarity that no other slot offers, best one that still lacks cards;
    /// failing that, any common one. Null when the player has reached none that can still rise.
    /// </summary>
    public static string? Pick(StoreDailyDealSetting deal, List<DailyDealSlotState> slots)
    {
        Candidate[] rising = [.. deal.RewardType == DailyDealRewardType.Card ? Strains() : Managers()];
        Candidate[] useful = Array.FindAll(rising, candidate =>
            string.Equals(candidate.Row.Rarity.ToString(), deal.RewardValue, StringComparison.OrdinalIgnoreCase)
            && !slots.Exists(slot => slot.AssignedOfferValue == candidate.Row.Key));
        Candidate? chosen = Array.FindAll(useful, candidate => !candidate.HasCards).Random()
            ?? useful.Random()
            ?? Array.FindAll(rising, candidate => candidate.Row.Rarity == RarityLevels.Common).Random();
        return chosen?.Row.Key;
    }

    // The records are the player's own, also when the deals rotate while an event's deck is in play.
    private static IEnumerable<Candidate> Strains() =>
        from row in GameSettingsManager.Settings.Strains
        where GameState.FindLocationState(row.LocationId) is { IsUnlocked: true }
        let record = GameState.FindOrCreateStrainState(row.Key, GameState.FirstLocationId)
        where !record.isMaxLevel
        select new Candidate(row, record.HasCardsForLevelUp);

    private static IEnumerable<Candidate> Managers() =>
        from row in GameSettingsManager.Settings.Managers
        where !row.IsEventManager && row.CountryState.IsUnlocked
        let record = GameState.FindOrCreateManagerState(row.Key, GameState.FirstLocationId)
        where !record.IsMaxLevel
        select new Candidate(row, record.HasCardsForLevelUp);

    private sealed record Candidate(CollectibleSetting Row, bool HasCards);
}
