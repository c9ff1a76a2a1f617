using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The leaderboard of one player among rivals who are derived from the seed of that player's entry.</summary>
internal sealed class SimulatedGroup(TournamentEntry entry)
{
    private const int TopRows = 3;
    private const int SurroundingRows = 5;
    private const int Portraits = 16;

    /// <summary>
    /// What the best rival scores in two days. Four sittings a day reach about half of that, and eight come close.
    /// </summary>
    private const double BestScore = 48_000;

    /// <summary>
    /// Each rival scores about this share of the one before, so a few minutes of play are enough to beat the last ones.
    /// </summary>
    private const double FallPerPlace = 0.9;

    private static readonly string[] Names =
    [
        "Marigold", "Big Fern", "Dr Sprout", "Clover Jo", "Old Thyme", "Nettle", "Sir Sage", "Mossy", "Juniper", "Basil B",
        "Lady Lupin", "Tumbleweed", "Pip", "Rootbeard", "Willow", "Captain Kale", "Dewdrop", "Bramble", "Auntie Aloe", "Twig",
        "Sunny Sorrel", "Hazel", "Mr Mulch", "Poppy", "Greenhorn", "Ivy League", "Chive", "Thistle", "Pot Luck", "Minty",
        "Barkley", "Petal Pusher", "Fennel", "Two Leaves", "Yarrow", "Compost King", "Daisy Chain", "Reed", "Night Bloom",
        "Acorn", "Trellis", "Saffron", "Slow Grow", "Bean Counter", "Heather", "Rain Barrel", "Sprig", "Miss Myrtle",
        "Late Frost",
    ];

    /// <summary>The snapshot that the game reads. It no longer changes once the tournament has ended.</summary>
    public JsonObject Leaderboard(double now)
    {
        // The sort is stable, so a player who only draws level with a rival stays behind them.
        var player = new Standing(entry.PlayerId, entry.Nickname, entry.Avatar, entry.Score, entry.ScoredAt);
        List<Standing> ranking =
            [.. Rivals(Math.Min(now, entry.End)).Append(player).OrderByDescending(standing => standing.Score)];
        int place = ranking.IndexOf(player);

        // The list below the podium doesn't repeat the podium.
        int firstAround = Math.Clamp(place - (SurroundingRows / 2), TopRows, ranking.Count - SurroundingRows);
        return new JsonObject
        {
            ["ts"] = (long)now,
            ["top"] = Rows(ranking, 0, TopRows),
            ["surrounding"] = Rows(ranking, firstAround, SurroundingRows),
            ["playerRank"] = place + 1,
            ["playerScore"] = entry.Score,
        };
    }

    private static JsonArray Rows(List<Standing> ranking, int first, int count) =>
    [
        .. Enumerable.Range(first, count).Select(place => new JsonObject
        {
            ["playerId"] = ranking[place].PlayerId,
            ["avatar"] = ranking[place].Avatar,
            ["name"] = ranking[place].Name,
            ["score"] = ranking[place].Score,
            ["rank"] = place + 1,
            ["updatedTs"] = ranking[place].ScoredAt,
        }),
    ];

    private IEnumerable<Standing> Rivals(double time)
    {
        var dice = new Random(entry.Seed);
        string[] names = [.. Names];
        dice.Shuffle(names);
        int firstPortrait = dice.Next(Portraits);
        foreach ((int i, string name) in names.Index())
        {
            // In turn, so that neighbours on the board don't wear the same face.
            string avatar = $"people/manager-{1 + ((firstPortrait + i) % Portraits):00}-portrait";
            var rival = new SimulatedRival(dice.Next(), BestScore * Math.Pow(FallPerPlace, i), entry.Start, entry.JoinedAt);
            (int score, long scoredAt) = rival.ScoreAt(time);
            yield return new Standing($"simulated-rival-{i + 1}", name, avatar, score, scoredAt);
        }
    }

    private sealed record Standing(string PlayerId, string Name, string Avatar, int Score, long ScoredAt);
}
