/*
 * Checks goals, events and tournaments against the kinds the game's processors know and the keys
 * other tables define. It reads locations, countries, strains, lootTables and, through CheckDrop,
 * boosts and crateNames, so the checks of places, collection and rewards must have run before.
 * CheckGoal serves both ordinary and tournament goals. CheckEvents first settles which location
 * hosts an event and then passes it to CheckGoalsFit, which compares the goals with its size.
 */
using System.Globalization;

namespace Greenstack.Game;

// Goals, events and tournaments.
public sealed partial class DesignCheck
{
    /// <summary>
    /// Taken from the processors themselves, so a kind of goal added there is accepted here without
    /// a change.
    /// </summary>
    private static readonly HashSet<string> GoalKinds = [.. GoalProcessors.Kinds];
    private static readonly HashSet<string> ObjectiveKinds = [.. EventRewardGoalManager.Kinds];
    private static readonly HashSet<string> EventKinds = [EventTypes.PickStrains, EventTypes.AssignedStrains];
    private static readonly HashSet<string> RewardTracks = [EventGoalTypes.Cash, EventGoalTypes.Objective];

    private static readonly HashSet<string> Currencies = [SpendCurrencyProcessor.Gem, SpendCurrencyProcessor.Tokin];
    private static readonly HashSet<string> Rarities = [BaseGoalProcessor.AnyTarget, .. Enum.GetNames<RarityLevels>()];
    /// <summary>
    /// Must stay below Rarities: static fields are initialised in the order they are written, and
    /// spreading a set that is still null would throw.
    /// </summary>
    private static readonly HashSet<string> RaritiesAndRoles = [.. Rarities, .. Enum.GetNames<ManagerRoles>()];

    private void CheckLiveOps()
    {
        Keys(settings.Goals, row => row.GoalId);
        foreach (GoalSetting goal in settings.Goals)
        {
            CheckGoal(goal);
            MayRefer(goal.LootTableId, lootTables, goal.GoalId);
        }

        CheckEvents();
        CheckTournaments();
    }

    private void CheckGoal(GoalSetting goal)
    {
        Refers(goal.GoalType, GoalKinds, goal.GoalId);
        // Picks the set that GoalTarget must come from. Null means that this kind of goal has no
        // list to check against, so its target passes unexamined.
        HashSet<string>? targets = goal.GoalType switch
        {
            GoalTypes.AdvisorCountry => countries,
            GoalTypes.AdvisorLocation or GoalTypes.AdvisorPrestige or GoalTypes.AdvisorRow => locations,
            GoalTypes.SpendCurrency => Currencies,
            GoalTypes.ActivatedManager => RaritiesAndRoles,
            GoalTypes.CollectStrainCard or GoalTypes.UpgradeStrain or GoalTypes.UnlockStrain
                or GoalTypes.CollectManagerCard or GoalTypes.UpgradeManager or GoalTypes.UnlockManager => Rarities,
            _ => null,
        };
        if (targets is not null)
            Refers(goal.GoalTarget, targets, goal.GoalId);
    }

    private void CheckEvents()
    {
        HashSet<string> rewardGroups = [.. settings.EventRewards.Select(row => row.RewardGroup)];
        HashSet<string> strainGroups = [.. settings.EventAssignedStrains.Select(row => row.EventKey)];
        Keys(settings.Events, row => row.Key);
        foreach (EventSetting liveEvent in settings.Events)
        {
            Require(EventManager.IsEventId(liveEvent.Key), liveEvent.Key, "Key must begin with \"event\"");
            // An event with a location of its own id is held there. Otherwise it borrows the place
            // named by VenueId, which must then be an event's place too and exist both as a
            // location and as a country.
            string venue = locations.Contains(liveEvent.Key) ? liveEvent.Key : liveEvent.VenueId;
            Require(EventManager.IsEventId(venue) && locations.Contains(venue) && countries.Contains(venue), liveEvent.Key,
                "needs a location and a country of the same id, or an event's as its VenueId");
            Above(liveEvent.StartTimestamp, liveEvent.EndTimestamp, liveEvent.Key);
            Refers(liveEvent.EventType, EventKinds, liveEvent.Key);
            Refers(liveEvent.GoalType, RewardTracks, liveEvent.Key);
            Refers(liveEvent.EventRewardGroup, rewardGroups, liveEvent.Key);
            // The strain group matters only for events that assign strains, so other types may
            // leave it unset.
            if (liveEvent.EventType == EventTypes.AssignedStrains)
                Refers(liveEvent.StrainGroupKey, strainGroups, liveEvent.Key);
            // The shop is null if the venue is unknown. That has been reported above, and
            // CheckGoalsFit then finds no limits to compare with.
            CheckGoalsFit(liveEvent, Array.Find(settings.LocationSettings, row => row.LocationId == venue));
        }

        foreach (EventAssignedStrain assigned in Table(settings.EventAssignedStrains))
            Refers(assigned.StrainId, strains, assigned.EventKey);
        Keys(settings.EventRewards, row => row.Key);
        foreach (EventRewardSetting goal in settings.EventRewards)
        {
            Refers(goal.GoalType, ObjectiveKinds, goal.Key);
            // AllMax is the one kind of goal that needs no numeric target.
            Require(double.TryParse(goal.GoalTarget, CultureInfo.InvariantCulture, out _)
                || goal.GoalType == EventObjectiveGoalTypes.AllMax, goal.Key, "GoalTarget must be a number");
            Array.ForEach(goal.Rewards, drop => CheckDrop(drop, goal.Key));
        }
    }

    private void CheckGoalsFit(EventSetting liveEvent, LocationGameSettings? shop)
    {
        foreach (EventRewardSetting goal in settings.EventRewards.Where(row => row.RewardGroup == liveEvent.EventRewardGroup))
        {
            // The most the venue can offer for this kind of goal, or null where there is no such
            // limit or the shop or its renovations aren't found.
            int? most = goal.GoalType switch
            {
                EventObjectiveGoalTypes.Row or EventObjectiveGoalTypes.RowLevel => shop?.Plots.Length,
                EventObjectiveGoalTypes.Room => shop?.PlotGroups.Length,
                EventObjectiveGoalTypes.Renovate => settings.LocationPrestige.GetValueOrDefault(shop?.LocationId ?? "")?.Count,
                _ => null,
            };
            // A shop with 3 plot groups makes a Room goal of 4 too much, while 3 still fits.
            // Comparing with null gives false, so goals without a limit pass, and so does a target
            // that isn't a number.
            bool isTooMuch = double.TryParse(goal.GoalTarget, CultureInfo.InvariantCulture, out double target) && target > most;
            Expect(!isTooMuch, liveEvent.Key, $"its shop is too small for the goal {goal.Key}");
        }
    }

    private void CheckTournaments()
    {
        HashSet<string> goalGroups = [.. settings.TournamentGoals.Select(row => row.TournamentGroupId)];
        HashSet<string> rewardGroups = [.. settings.TournamentRewards.Select(row => row.RewardGroup)];
        Keys(settings.Tournaments, row => row.Key);
        foreach (TournamentEventSetting tournament in settings.Tournaments)
        {
            Above(tournament.StartTimestamp, tournament.EndTimestamp, tournament.Key);
            Refers(tournament.GoalGroup, goalGroups, tournament.Key);
            Refers(tournament.RewardGroup, rewardGroups, tournament.Key);
        }

        Keys(settings.TournamentGoals, row => row.GoalId);
        Array.ForEach(settings.TournamentGoals, CheckGoal);
        // Tournament rewards have the same form as event rewards, so CheckDrop tests both.
        foreach (TournamentEventRewardSetting bracket in Table(settings.TournamentRewards))
            Array.ForEach(bracket.Rewards, drop => CheckDrop(drop, bracket.Key));
    }
}
