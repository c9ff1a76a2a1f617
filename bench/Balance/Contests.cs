namespace Greenstack.Balance;

/// <summary>Joins events and tournaments, and settles those that are over. The player must be in a town.</summary>
internal sealed class Contests(HeadlessGame game, Diary diary)
{
    /// <summary>No event is started with less time left than this.</summary>
    private const double ShortestEvent = 2 * HeadlessGame.Day;

    private static EventManager Events => EventManager.Instance;

    private static TournamentEventManager Tournaments => TournamentEventManager.Instance;

    public void Settle()
    {
        if (Events.EventWithUncollectedRewards is { } ended)
        {
            int cup = EventTrophyType.GetOrder(ended.HighestTrophyEarned);
            diary.Events.Add((ended.EventSetting!.Name, cup, ended.ClearedGoalCount, ended.CountryState.LifeTimeEarning));
            Events.CollectRewardsForEvent(ended);
            game.Pass(Effort.Screen + Effort.Crate);
        }

        if (Tournaments.TournamentWithUncollectedRewards is { } finished)
        {
            bool isAnswered = false;
            ApiRequest request = finished.CreateRequest(TournamentEventState.LeaderboardPath);
            request.callback = response => isAnswered = finished.UpdateLeaderboardFromServer(response);
            request.Send();
            game.PassUntil(() => isAnswered);
            diary.Tournaments.Add((finished.TournamentSetting!.GoalGroup, finished.PlayerRank, finished.PlayerScore));
            Tournaments.CollectRewardsForTournament(finished);
            game.Pass(Effort.Screen + Effort.Crate);
        }

        // In the game, the play scene does this.
        Tournaments.checkToAutoJoinAvailableTournament();
    }

    /// <summary>The cash record of the event that the player is in, or has just joined; null if there is none.</summary>
    public CountryState? JoinOrResumeEvent()
    {
        if (Events is { ActivePlayerEvent: null, IsPlayerEligible: true, FirstOpenEvent: { } open }
            && open.TimeRemaining > ShortestEvent)
        {
            game.Pass(Effort.Screen + Effort.Journey);
            if (open.EventType == EventTypes.PickStrains)
                Events.StartPickStrainsEvent(open.Key, PackBestSeeds(open).Seeds);
            else
                Events.StartAssignedStrainsEvent(open.Key);
            game.PassUntil(() => !TravelManager.Instance.IsTraveling);
        }

        return Events.ActivePlayerEvent is { HasEventEnded: false } joined ? joined.CountryState : null;
    }

    private SeedBag PackBestSeeds(EventSetting setting)
    {
        var bag = new SeedBag(setting.MaxSeeds);
        foreach (StrainState strain in StrainStateQuery.Instance.UnlockedStrains.OrderBy(each => -each.BaseProductionPPS))
            bag.Pack(strain.StrainSetting!);
        game.Pass(Effort.Tap * bag.Seeds.Count);
        return bag;
    }
}
