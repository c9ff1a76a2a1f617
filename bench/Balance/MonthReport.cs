/*
 * Plays one simulated player through a number of days, or five hours without videos, and turns
 * what the diary and the live game state then show into a list of aims, met or missed. Keen and
 * casual players get short lists of their own, and any other habits get the full one. The helpers
 * look up diary entries by their exact wording, so a change to the notes written by Shop or Visit
 * has to be matched here. Times are in seconds.
 */
namespace Greenstack.Balance;

/// <summary>Lets a kind of player play, and compares the result with the aims for that kind.</summary>
internal static class MonthReport
{
    public const int Days = 30;

    /// <summary>
    /// Has to equal what Shop notes when PrestigeCount reaches 1 in location 1; otherwise the
    /// lookup finds nothing and the aim reads "never".
    /// </summary>
    private const string FirstRenovation = "location 1: renovation 1";
    /// <summary>
    /// The cup constants are positions in the array of CupName, so both have to change together.
    /// </summary>
    private const int Bronze = 1;
    private const int Silver = 2;
    private const int Diamond = 4;
    private const int UpperHalf = 25;
    private const int Podium = 3;
    private const double Minute = 60;
    private const double Hour = 3600;

    /// <param name="diaryTo">Gets the whole diary, if given.</param>
    public static List<Aim> Measure(Habits habits, int days = Days, int seed = 1, TextWriter? diaryTo = null)
    {
        using var player = new HeadlessPlayer(habits, seed);
        // Counted before the first day is played, because strains unlocked during play would
        // otherwise be taken for the starting ones.
        int strains = StrainStateQuery.Instance.TotalStrainsUnlocked;
        player.PlayDays(days);
        Diary diary = player.Diary;
        if (diaryTo is not null)
            diary.Print(diaryTo, listsAll: false);

        if (habits == Habits.Keen)
            return [.. KeenAims(diary)];
        if (habits == Habits.Casual)
            return [new("one sitting a day earns bronze in every event", Cups(diary), WorstCup(diary) >= Bronze)];
        // The helpers are lazy. Spreading them into a list runs them here, while the player still
        // exists and LiveState still holds its game.
        return [.. FirstHours(diary, strains), .. Progress(diary), .. Supplies(diary), .. Contests(diary)];
    }

    /// <summary>The tutorial ends with the first renovation, so that mustn't depend on videos or on a night away.</summary>
    public static Aim MeasureWithoutVideos(int seed)
    {
        using var player = new HeadlessPlayer(Habits.NoVideos, seed);
        // An hour more than the aim allows, so a renovation after 4.5 hours is reported with its
        // time instead of as "never".
        player.PlayOn(TimeSpan.FromHours(5));
        return PlayedUntil(player.Diary, FirstRenovation, "without videos or a break, a renovation within 4 hours", 0, 4 * Hour);
    }

    /// <summary>
    /// Takes 0 to 4; any other number throws.
    /// </summary>
    public static string CupName(int cup) => new[] { "none", "bronze", "silver", "gold", "diamond" }[cup];

    private static IEnumerable<Aim> FirstHours(Diary diary, int strains)
    {
        yield return PlayedUntil(diary, "location 2: unlocked", "location 2 after 20 to 40 minutes", 20 * Minute, 40 * Minute);
        yield return PlayedUntil(diary, FirstRenovation, "first renovation after 2 to 4 hours", 2 * Hour, 4 * Hour);
        int all = GameSettingsManager.Instance.Settings.Strains.Length;
        yield return new("few strains at the start (3 at most)", $"{strains} of {all}", strains <= 3);
    }

    private static IEnumerable<Aim> Progress(Diary diary)
    {
        yield return Opens(diary, "2", 2, 4);
        yield return Opens(diary, "3", 8, 14);
        yield return Opens(diary, "4", 15, 28) with { NeedsMonth = true };

        // Highest Order among the rows that aren't events, so a location added at the end of the
        // settings is picked up without a change here.
        LocationGameSettings lastRow = GameSettingsManager.Instance.Settings.LocationSettings
            .Where(row => !EventManager.IsEventId(row.LocationId)).MaxBy(row => row.Order)!;
        // Also works if the player never got there, since the state is then created.
        GrowLocationState last = LiveState.Required.FindOrCreateLocationState(lastRow.LocationId);
        yield return new(
            "the last location is not finished",
            $"{last.AssignedPlotCount} of {last.GrowRoom.MaxPlotIndex} tables, {last.PrestigeCount} renovations",
            !last.IsMaxPrestigeLevel)
        {
            NeedsMonth = true,
        };

        // Min throws on an empty list, so at least one sitting must have been played.
        int fewest = diary.BoughtBySitting.Min();
        yield return new(
            "every sitting has something worth buying",
            $"at least {fewest} milestones, tables or the like in the towns",
            fewest > 0)
        {
            NeedsMonth = true,
        };

        // Exactly 48 hours already misses the aim, 47 meets it.
        double gap = diary.LongestTimeWithout(Novelty.Landmark, days: 14);
        yield return new(
            "no two days of the first two weeks without a new strain, manager, room, place or renovation",
            $"{gap / Hour:0} hours at most",
            gap < 2 * HeadlessGame.Day);
    }

    /// <summary>
    /// "At times" means at least two spells, so a supply that was never short, or only once, misses
    /// the aim. A spell still running counts up to now, and with no spells the longest is 0.
    /// </summary>
    private static IEnumerable<Aim> Supplies(Diary diary) =>
        from shortage in diary.Shortages
        let spells = shortage.Value.Spells
        let longest = spells.Select(spell => spell.Seconds).DefaultIfEmpty().Max()
        select new Aim(
            $"{shortage.Key} short at times, never for more than a day",
            $"{spells.Count} times, {longest / Hour:0.0} hours at most",
            spells.Count > 1 && longest <= HeadlessGame.Day)
        {
            NeedsMonth = true,
        };

    /// <summary>
    /// Shares are compared by multiplying, which avoids dividing by zero. Two diamonds in five
    /// events pass (4 &lt; 5), two in four don't. Without events or tournaments the first two aims
    /// fail, but the podium aim passes, as 0 &lt;= 0.
    /// </summary>
    private static IEnumerable<Aim> Contests(Diary diary) =>
    [
        new("silver or better in every event, but mostly not the best cup", Cups(diary),
            WorstCup(diary) >= Silver && diary.Events.Count(each => each.Cup == Diamond) * 2 < diary.Events.Count),
        new("the upper half of 50 in most tournaments", Ranks(diary),
            diary.Tournaments.Count(each => each.Rank <= UpperHalf) * 2 > diary.Tournaments.Count),
        new("the podium in one tournament of five at most", $"{Podiums(diary)} of {diary.Tournaments.Count}",
            Podiums(diary) * 5 <= diary.Tournaments.Count)
        {
            NeedsMonth = true,
        },
    ];

    /// <summary>
    /// A single diamond or podium is enough, since these aims ask only whether it is possible.
    /// </summary>
    private static IEnumerable<Aim> KeenAims(Diary diary) =>
    [
        new("twice the play can win the best cup", Cups(diary), diary.Events.Exists(each => each.Cup == Diamond)),
        new("twice the play can win the podium", Ranks(diary), Podiums(diary) > 0),
    ];

    /// <summary>
    /// Both limits are included. An entry that isn't in the diary misses the aim whatever the
    /// limits are.
    /// </summary>
    private static Aim PlayedUntil(Diary diary, string what, string wanted, double least, double most) =>
        diary.Find(what) is { Played: var played }
            ? new(wanted, $"{Diary.Clock(played)} of play", played >= least && played <= most)
            : new(wanted, "never", false);

    private static Aim Opens(Diary diary, string countryId, int firstDay, int lastDay)
    {
        int? day = diary.Find($"country {countryId}")?.Day;
        string wanted = $"country {countryId} opens on day {firstDay} to {lastDay}";
        // A null day makes both comparisons false, so a country that never opened misses the aim.
        return new(wanted, day is null ? "never" : $"day {day}", day >= firstDay && day <= lastDay);
    }

    private static int Podiums(Diary diary) => diary.Tournaments.Count(each => each.Rank <= Podium);

    /// <summary>
    /// Gives 0, "none", when there were no events, so an aim that asks for a cup then fails.
    /// </summary>
    private static int WorstCup(Diary diary) => diary.Events.Select(each => each.Cup).DefaultIfEmpty().Min();

    private static string Cups(Diary diary) => string.Join(", ", diary.Events.Select(each => CupName(each.Cup)));

    private static string Ranks(Diary diary) => "ranks " + string.Join(", ", diary.Tournaments.Select(each => each.Rank));
}
