namespace Greenstack.Game;

// Goals, live events and tournaments.
public sealed partial class GameState
{
    /// <summary>Legendary event rewards are for players who have reached this country.</summary>
    private const string LegendaryCountryId = "2";
    [JsonAlias("evt")] public OrderedDictionary<string, EventState> AllEventState = [];

    /// <summary>The trophies, which outlive the records of their events.</summary>
    [JsonAlias("evcs")] public List<EventCompletedState> AllEventCompletedState = [];
    [JsonAlias("tevt")] public OrderedDictionary<string, TournamentEventState> AllTournamentState = [];
    [JsonAlias("ttpe")] public int TotalTournamentPointsEarned;
    [JsonAlias("itb")] public bool IsTournamentBanned;
    [JsonAlias("gss")] public List<GoalSlotState> GoalSlots = [];

    /// <summary>Slot 0 of each country, by country id.</summary>
    [JsonAlias("ags")] public Dictionary<string, GoalSlotState> AdvisorGoalSlots = [];
    [JsonAlias("cags")] public List<string> CompletedAdvisorGoals = [];
    [JsonAlias("gri")] public int GoalRewardIndex;
    [JsonAlias("tgf")] public int TotalGoalsFinished;
    [JsonAlias("tgrc")] public int TotalGoalRewardsClaimed;

    /// <summary>The running tournament that the player has joined, if any.</summary>
    public TournamentEventState? ActiveTournamentState
    {
        get
        {
            foreach ((_, TournamentEventState tournament) in AllTournamentState)
            {
                if (tournament is { HasJoinedTournament: true, HasCollectedRewards: false, IsLive: true })
                    return tournament;
            }

            return null;
        }
    }

    /// <summary>Whether an event that started now would offer the player its legendary rewards.</summary>
    public bool IsLegendaryEligible => FindOrCreateCountryState(LegendaryCountryId).IsUnlocked;

    public EventState? FindEventState(string? eventId) => Find(AllEventState, eventId);

    public EventState FindOrCreateEventState(string eventId) =>
        FindEventState(eventId) ?? FindOrAdd(AllEventState, eventId, id => new EventState(id)
        {
            LegendaryEligible = IsLegendaryEligible,
        });

    public TournamentEventState FindOrCreateTournamentState(string tournamentId) =>
        FindOrAdd(AllTournamentState, tournamentId, static id => new TournamentEventState(id));

    public EventCompletedState? FindEventCompletedState(string eventId) =>
        AllEventCompletedState.Find(trophy => trophy.Key == eventId);

    /// <summary>The first trophy of an event stays; a later one doesn't replace it.</summary>
    public EventCompletedState? FindOrCreateEventCompletedState(string eventId, string? rewardKey)
    {
        if (FindEventCompletedState(eventId) is { } known)
            return known;
        EventCompletedState? trophy = EventCompletedState.CreateForEventId(eventId, rewardKey);
        if (trophy is not null)
            AllEventCompletedState.Add(trophy);
        return trophy;
    }

    /// <summary>Slot 0 is the advisor's, and every country has its own.</summary>
    public GoalSlotState FindOrCreateGoalSlot(int slotId) => slotId == 0
        ? FindOrAdd(AdvisorGoalSlots, CurrentCountryId, static _ => new GoalSlotState())
        : FindOrAddSlot(GoalSlots, slotId);
}
