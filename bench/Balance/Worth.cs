/*
 * Checks two rules of the game's economy against its settings. Aims prices prizes with InGems and
 * boosts with HoursForGem, then yields the figures and the outcome. The settings are read only
 * while the caller enumerates.
 */
namespace Greenstack.Balance;

/// <summary>Whether the rarer rewards are worth it: prizes in gems, at the store's prices, and gems in hours of income.</summary>
internal static class Worth
{
    private const int TenthPlace = 10;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    public static IEnumerable<Aim> Aims()
    {
        // The poorest reward track is set against the richest tenth place.
        double cup = Design.EventRewards.Where(row => !row.RequiresNoLegendary).GroupBy(row => row.RewardGroup)
            .Min(track => track.Sum(row => InGems(row.Rewards)));
        double place = Design.TournamentRewards.Where(row => row.RankMax == TenthPlace).Max(row => InGems(row.Rewards));
        yield return new("the best cup of any event pays more than a tournament's tenth place",
            $"the worth of {cup:0} gems against {place:0}", cup > place);

        ILookup<bool, double> hoursForGem = Design.ConsumableBoosts
            .Where(boost => boost.IsForSale)
            .ToLookup(boost => boost.BoostType == ConsumableBoostType.InstantIncome, HoursForGem);
        (double atOnce, double least, double most) =
            (hoursForGem[true].Min(), hoursForGem[false].Min(), hoursForGem[false].Max());
        // With boosts at 1.00 to 1.20 hours a gem, instant income must give at least 1.20 and less
        // than 1.50.
        yield return new("a gem buys no less income at once than by a boost, but not even a half more",
            $"{atOnce:0.00} hours at least against {least:0.00} to {most:0.00}", atOnce >= most && atOnce < least * 1.5);
    }

    /// <summary>
    /// Only income above the normal rate counts: 36,000 seconds at triple income for 5 gems give 10
    /// / 5 * 2 = 4.
    /// </summary>
    private static double HoursForGem(ConsumableBoostSetting boost) =>
        boost.Duration / 3600 / boost.GemCost * (boost.BoostType == ConsumableBoostType.InstantIncome ? 1 : boost.Multiplier - 1);

    /// <summary>
    /// At 40 and 60 buds a gem, 500 buds are worth 10 gems. Types not named here are priced as
    /// cards.
    /// </summary>
    private static double InGems(IEnumerable<BaseRewardDropSetting> rewards) => rewards.Sum(reward => reward.RewardType switch
    {
        RewardDropTypes.Gems => reward.RewardValueInt,
        RewardDropTypes.Buds =>
            reward.RewardValueInt / Design.StoreBudOffers.Average(offer => (double)offer.Buds / offer.GemCost),
        RewardDropTypes.Boost => reward.BoostSetting?.GemCost ?? 0,
        _ => reward.CardCount * GameSettingsManager.Instance.FindGemCostForStrainCard(
            Design.Strains.First(strain => strain.Rarity == reward.CardRarity)),
    });
}
