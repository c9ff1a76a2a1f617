/*
 * Answers the join, score and leaderboard calls by computing the board anew from one stored entry
 * per event and player. Each call first passes Misbehave, whose reply, if there is one, replaces
 * the handler's. Join creates the entry and returns its group id; Score and Leaderboard must send
 * that id back, which FindInGroup checks. Boards come from Standings, which stores nothing.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// The tournament endpoints. Every player gets a group of their own, filled with simulated rivals. Only the player's entry is
/// stored. It determines the rivals, and the server's time determines their scores.
/// </summary>
/// <param name="content">Knows when each tournament runs.</param>
public sealed class TournamentService(BackendStore store, PlayerDirectory players, LocalContentServer content)
{
    private const string Collection = "tournaments";

    public TournamentFault Fault { get; set; }

    public TournamentService MapOn(LocalBackend backend)
    {
        backend.Map("players/tournament/autoJoin", call => Misbehave(isJoin: true) ?? Join(call));
        backend.Map("players/tournament/score", call => Misbehave(isJoin: false) ?? Score(call));
        backend.Map("players/tournament/leaderboard", call => Misbehave(isJoin: false) ?? Leaderboard(call));
        return this;
    }

    /// <summary>
    /// The chosen index is cast to the enum, so the labels must keep the order of TournamentFault.
    /// </summary>
    public void Install() => Switchboard.Current.AddChoice(
        "Tournaments", ["Work", "Refuse", "Ban", "Time out"], () => (int)Fault, chosen => Fault = (TournamentFault)chosen);

    private static JsonObject Refusal(string error, string message) => new() { ["error"] = error, ["message"] = message };

    private static JsonObject NoSuchGroup() => Refusal("not_joined", "You are not in this tournament.");

    private static JsonObject Standings(TournamentEntry entry, double now) =>
        new() { ["leaderboard"] = new SimulatedGroup(entry).Leaderboard(now) };

    /// <summary>
    /// TournamentEntry.For digests this same text into the seed. Changing only one of the two would
    /// separate stored entries from their groups.
    /// </summary>
    private static string KeyOf(BackendCall call) => $"{call.Required("eventId")} {call.PlayerId}";

    /// <summary>
    /// Null lets the call through. A ban has two forms: an error for a join, a flag for the other
    /// calls.
    /// </summary>
    private JsonObject? Misbehave(bool isJoin) => Fault switch
    {
        TournamentFault.Refuse => Refusal("closed", "Tournaments are closed for now."),
        TournamentFault.Ban when isJoin => Refusal("banned", "You can't take part in tournaments."),
        TournamentFault.Ban => new JsonObject { ["banned"] = true },
        TournamentFault.TimeOut => throw new NoAnswerException(),
        _ => null,
    };

    /// <summary>Joining again returns the same group, since the game asks again when a reply gets lost.</summary>
    private JsonObject Join(BackendCall call)
    {
        TournamentEntry? entry = Find(call);
        // The dates are checked only for a new entry, so somebody who has joined still gets their
        // board after the end.
        if (entry is null)
        {
            entry = MakeEntry(call);
            if (entry is null || call.Now < entry.Start || call.Now > entry.End)
                return Refusal("not_live", "This tournament isn't running.");
            Save(call, entry);
        }

        JsonObject reply = Standings(entry, call.Now);
        reply["groupId"] = entry.GroupId;
        reply["nickname"] = entry.Nickname;
        return reply;
    }

    private JsonObject Score(BackendCall call)
    {
        if (!int.TryParse(call.Required("points"), CultureInfo.InvariantCulture, out int points) || points <= 0)
            throw new BadCallException("The points must be a whole number above 0.");
        if (FindInGroup(call) is not { } entry)
            return NoSuchGroup();
        // The last second still counts, as it does for joining.
        if (call.Now > entry.End)
            return Refusal("ended", "This tournament is over.");

        // Added as long, then capped: 2,147,483,000 plus 1,000 gives 2,147,483,647 instead of
        // wrapping to a negative score.
        entry = entry with { Score = int.CreateSaturating((long)entry.Score + points), ScoredAt = (long)call.Now };
        Save(call, entry);
        return Standings(entry, call.Now);
    }

    private JsonObject Leaderboard(BackendCall call) =>
        FindInGroup(call) is { } entry ? Standings(entry, call.Now) : NoSuchGroup();

    /// <summary>Only players who have joined know the group's id, so they get a new entry if theirs was lost.</summary>
    private TournamentEntry? FindInGroup(BackendCall call) =>
        (Find(call) ?? MakeEntry(call)) is { } entry && entry.GroupId == call.Required("leaderboardId") ? entry : null;

    private TournamentEntry? Find(BackendCall call) => store.Read<TournamentEntry>(Collection, KeyOf(call));

    /// <summary>
    /// Null if the content has no dates for the event. The caller decides whether to save the
    /// entry. One that replaces a lost entry has the same seed, and so the same group id, but
    /// starts at score 0 with a new joining time.
    /// </summary>
    private TournamentEntry? MakeEntry(BackendCall call) =>
        content.FindDates("Tournaments", call.Required("eventId")) is { } dates
            ? TournamentEntry.For(call, players.Caller(call), dates.Start, dates.End)
            : null;

    private void Save(BackendCall call, TournamentEntry entry) => store.Write(Collection, KeyOf(call), entry);
}
