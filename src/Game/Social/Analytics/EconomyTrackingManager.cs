/*
 * Sends three reports, on economy, strains and managers, each time a stored timer has run out.
 * OnStart launches a routine that looks at the timer at once and then every 30 seconds; when it
 * isn't running and the intro tutorial is done, the routine restarts it and calls
 * SendTrackingEvent. The Describe methods only read the game state and its queries, and
 * AddByRarity spreads a figure over one key per rarity.
 */
namespace Greenstack.Game;

/// <summary>
/// Reports the player's money, strains and managers at an interval from the design data, which also
/// runs down while the player is away.
/// </summary>
public sealed class EconomyTrackingManager : BaseComponent
{
    /// <summary>
    /// How often the timer is checked, not how often reports go out. A report can be late by about
    /// this much.
    /// </summary>
    private const float SecondsBetweenLooks = 30;

    public void SendTrackingEvent()
    {
        // AnalyticsManager adds the player's progress to each of these dictionaries, so each
        // report needs a fresh one.
        AnalyticsManager.Send("economy_track", DescribeEconomy());

        // In saves from before crates were counted by kind, all of them were strain crates.
        if (GameState.TotalStrainCratesOpened < 1)
            GameState.TotalStrainCratesOpened = GameState.TotalCratesOpened;
        // Must follow the correction above, since DescribeStrains reads the strain count: a save
        // with 12 crates opened and 0 strain crates then reports 12 for both.
        AnalyticsManager.Send("strain_track", DescribeStrains());
        AnalyticsManager.Send("manager_track", DescribeManagers());
    }

    protected override void OnStart() => StartRoutine(Wait_SendEconomyTracking());

    private static Dictionary<string, object> DescribeEconomy()
    {
        CountryState country = GameState.CurrentCountryState;
        return new()
        {
            ["highest_location"] = GameStateQuery.HighestUnlockedLocation,
            ["country_cash_balance"] = country.Cash,
            ["country_cash_balance_formatted"] = country.Cash.Readable(1),
            ["country_pps"] = country.ProfitPerSecond,
            ["country_pps_formatted"] = country.ProfitPerSecond.Readable(1),
            ["gem_balance"] = GameState.Gems,
            ["gems_spent"] = GameState.TotalGemsSpent,
            ["gems_purchased"] = GameState.TotalGemsPurchased,
        };
    }

    private static Dictionary<string, object> DescribeStrains()
    {
        var parameters = new Dictionary<string, object>
        {
            ["gems_spent"] = GameState.TotalGemsSpent,
            ["crates_opened"] = GameState.TotalCratesOpened,
            ["strain_crates_opened"] = GameState.TotalStrainCratesOpened,
            ["strains_unlocked"] = StrainStateQuery.TotalStrainsUnlocked,
        };
        // The pattern turns into one key per rarity, such as "highest_level_common".
        parameters.AddByRarity("highest_level_{0}", StrainStateQuery.GetHighestLevelByRarity);
        parameters.AddByRarity("{0}_ready_to_upgrade", StrainStateQuery.StrainsReadyToUpgradeByRarity);
        parameters["seeds_available"] = StrainStateQuery.TotalSeedsAvailable;
        parameters["max_seeds"] = StrainStateQuery.MaxSeedsAvailable;
        parameters.AddByRarity("{0}_cards_collected", rarity => GameState.StrainCardsCollected(rarity));
        parameters["strain_high_low_ratio"] = StrainStateQuery.HighestStrainToLowestPPSRatio;
        return parameters;
    }

    private static Dictionary<string, object> DescribeManagers()
    {
        // Strain figures come from static members, those of managers from this instance.
        ManagerStateQuery managers = ManagerStateQuery.Instance;
        var parameters = new Dictionary<string, object>
        {
            ["gems_spent"] = GameState.TotalGemsSpent,
            ["crates_opened"] = GameState.TotalCratesOpened,
            ["manager_crates_opened"] = GameState.TotalManagerCratesOpened,
            ["managers_unlocked"] = managers.TotalManagersUnlocked,
        };
        parameters.AddByRarity("highest_level_{0}", managers.GetHighestLevelByRarity);
        parameters.AddByRarity("{0}_ready_to_upgrade", managers.ManagersReadyToUpgradeByRarity);
        parameters.AddByRarity("{0}_cards_collected", rarity => GameState.ManagerCardsCollected(rarity));
        return parameters;
    }

    private IEnumerator<Wait> Wait_SendEconomyTracking()
    {
        while (true)
        {
            // A timer that was never set also counts as not running, so the first report goes out
            // at the first look after the tutorial.
            if (!TimerManager.IsTimerRunning(TimerIds.ECONOMY_TRACK_EVENT)
                && GameStateOrNull is { HasCompletedIntroTutorial: true })
            {
                // Restarted before sending, so the timer is already running should a report fail,
                // and the next look doesn't send again.
                TimerManager.SetTimeLeft(TimerIds.ECONOMY_TRACK_EVENT, DefaultSettings.EconomyTrackEventInterval);
                SendTrackingEvent();
            }

            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
