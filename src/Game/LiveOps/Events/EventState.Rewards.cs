namespace Greenstack.Game;

// The event's goals, and what they have earned.
public sealed partial class EventState
{
    /// <summary>The event's goals for this player: either the legendary ones or the ones that replace them.</summary>
    public EventRewardSetting[] Rewards => Array.FindAll(EventSetting?.Rewards ?? [], row => row.AppliesTo(LegendaryEligible));

    /// <summary>
    /// The first cash goal that the event's earnings haven't reached. This is asked with every sale, so it creates no list.
    /// </summary>
    public EventRewardSetting? NextCashGoalReward
    {
        get
        {
            string? group = EventSetting?.EventRewardGroup;
            double earned = CountryState.LifeTimeEarning;
            foreach (EventRewardSetting row in GameSettingsManager.Settings.EventRewards)
            {
                if (row.RewardGroup == group && row.GoalType == EventObjectiveGoalTypes.Cash
                    && row.AppliesTo(LegendaryEligible) && row.GoalTargetDouble > earned)
                    return row;
            }

            return null;
        }
    }

    public EventRewardSetting? EventAwardStrain => Array.Find(Rewards, row => row.AwardsStrain);

    public List<EventRewardGoalState> AllClearedGoals => RewardGoalState.FindAll(goal => goal.HasHitTargetValue);

    public int ClearedGoalCount => RewardGoalState.CountWhere(static goal => goal.HasHitTargetValue);

    /// <summary>One of <see cref="EventTrophyType"/>.</summary>
    public string HighestTrophyEarned => RewardGoalState
        .Where(goal => goal.HasEarnedTrophy)
        .Select(goal => goal.RewardSetting!.TrophyName)
        .Prepend(EventTrophyType.None)
        .MaxBy(EventTrophyType.GetOrder)!;

    public EventRewardGoalState? FindRewardGoalState(string? rewardKey)
    {
        foreach (EventRewardGoalState goal in RewardGoalState)
        {
            if (goal.RewardKey == rewardKey)
                return goal;
        }

        return null;
    }

    /// <summary>Null for a goal that is missing from the design data or that nothing can measure.</summary>
    public EventRewardGoalState? FindOrCreateRewardGoalState(string rewardKey)
    {
        if (FindRewardGoalState(rewardKey) is { } known)
            return known;
        var goal = EventRewardGoalState.CreateForSetting(this, GameSettingsManager.FindEventReward(rewardKey));
        if (goal is not null)
            RewardGoalState.Add(goal);
        return goal;
    }

    public bool HasCleared(EventRewardSetting reward) => FindRewardGoalState(reward.Key) is { HasHitTargetValue: true };

    /// <summary>The crate at the end: everything that the cleared goals give, with the look of the best trophy.</summary>
    public LootBoxSetting GetEarnedRewardsLootBox() => LootBoxSetting.FromRewards(
        Key,
        AllClearedGoals.SelectMany(goal => goal.RewardSetting?.Rewards ?? []),
        EventTrophyType.GetCrateType(HighestTrophyEarned));

    /// <summary>The deck, in the form that the analytics expect.</summary>
    public Dictionary<string, object> GetSelectedStrainStatsDictionary()
    {
        Dictionary<string, object> stats = new()
        {
            ["selected_seed_count"] = EventStrains.Values.Sum(strain => strain.EventSeedCount),
            ["selected_strain_count"] = EventStrains.Count,
        };
        ILookup<RarityLevels?, EventStrainState> packed = EventStrains.Values.ToLookup(strain => strain.StrainSetting?.Rarity);
        stats.AddByRarity("selected_{0}_count", rarity => packed[rarity].Count());
        stats.AddByRarity("selected_{0}_seeds", rarity => packed[rarity].Sum(strain => strain.EventSeedCount));
        return stats;
    }

    /// <summary>The deck and the player's progress, in the form that the analytics expect.</summary>
    public Dictionary<string, object> GetProgressStatsDictionary() => new(GetSelectedStrainStatsDictionary())
    {
        ["event_id"] = Key,
        ["event_pps"] = GameStateQuery.LocationHighestPPS(LocationState),
        ["event_prestige_level"] = LocationState.DisplayPrestigeLevel,
        ["event_session_count"] = EventSessionNumber,
        ["event_game_time"] = GameTimeSpentInEvent,
        ["event_gem_spend"] = GemsSpentInEvent,
        ["event_time_remain_at_join"] = EventTimeLeftWhenJoined,
        ["highest_trophy"] = HighestTrophyEarned,
        ["rewards_earned_count"] = ClearedGoalCount,
    };
}
