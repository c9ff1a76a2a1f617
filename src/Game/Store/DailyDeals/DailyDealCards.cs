namespace Greenstack.Game;

/// <summary>Chooses which cards a daily deal sells.</summary>
public sealed class DailyDealCards : BaseNonComponent
{
    /// <summary>
    /// The key of a strain or manager of the deal's rarity that no other slot offers, preferably one that lacks cards for its
    /// next level; failing that, any common one. Null if none that the player has reached needs cards.
    /// </summary>
    public static string? Pick(StoreDailyDealSetting deal, List<DailyDealSlotState> slots)
    {
        GameSettings design = GameSettingsManager.Settings;
        CollectibleSetting[] collection = deal.RewardType == DailyDealRewardType.Card ? design.Strains : design.Managers;
        CollectibleSetting[] needy = Array.FindAll(collection, row => row.IsHomeOpen && row.OwnRecord.NeedsCards);
        CollectibleSetting[] fitting = Array.FindAll(needy, row =>
            string.Equals(row.Rarity.ToString(), deal.RewardValue, StringComparison.OrdinalIgnoreCase)
            && !slots.Exists(slot => slot.AssignedOfferValue == row.Key));
        CollectibleSetting? chosen = Array.FindAll(fitting, row => !row.OwnRecord.HasCardsForLevelUp).Random()
            ?? fitting.Random()
            ?? Array.FindAll(needy, row => row.Rarity == RarityLevels.Common).Random();
        return chosen?.Key;
    }
}
