/*
 * Plays one seeded game with the regular habits, day by day, until nothing is left to plant or
 * renovate or the day limit is reached, and then judges the run. The counts of tables and
 * renovations are recomputed from the live game at each use, so Measure builds its aims before the
 * player is disposed. Stuck towns are gathered after each day in the loop, while shortages and the
 * gaps between novelties are read from the player's diary at the end.
 */
namespace Greenstack.Balance;

/// <summary>Lets the regular player go on until the last table is planted and the last shop renovated.</summary>
internal static class EndReport
{
    private const int EarliestEnd = 60;
    private const int LatestEnd = 120;
    private const int DaysOfWeek = 7;
    private const int DaysOfMonth = 30;

    private static GameState State => LiveState.Required;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    private static GrowLocationState[] Towns =>
        [.. State.AllNonEventLocationState.Where(town => town.IsUnlocked).OrderBy(town => town.LocationSetting?.Order)];

    private static int TablesPlanted => Towns.Sum(town => town.AssignedPlotCount);

    /// <summary>
    /// Counts locked towns too, whereas TablesPlanted sums only the unlocked ones, so the two can't
    /// match while a town with tables is still locked.
    /// </summary>
    private static int TablesInAll => TownRows.Sum(row => row.Plots.Length);

    private static int RenovationsMade => Towns.Sum(town => town.PrestigeCount);

    /// <summary>
    /// Each town counts for one less than its maximum: maxima of 4 and 3 make 3 + 2 = 5
    /// renovations.
    /// </summary>
    private static int RenovationsInAll =>
        TownRows.Sum(row => GameSettingsManager.Instance.GetMaxPrestigeCount(row.LocationId) - 1);

    private static IEnumerable<LocationGameSettings> TownRows =>
        Design.LocationSettings.Where(row => !EventManager.IsEventId(row.LocationId));

    private static bool IsFinished => TablesPlanted == TablesInAll && RenovationsMade == RenovationsInAll;

    /// <param name="diaryTo">Gets a summary of each week.</param>
    public static List<Aim> Measure(int seed, TextWriter diaryTo)
    {
        using var player = new HeadlessPlayer(Habits.Regular, seed);
        player.PlayFirstEvening();
        List<string> stuck = [];
        // The first evening is day 1. PlayDay takes the days since then, so PlayDay(1) plays day
        // 2, and after the increment this number agrees with the days in the diary.
        int day = 1;
        while (day < LatestEnd && !IsFinished)
        {
            player.PlayDay(day++);
            stuck.AddRange(Towns.Where(IsStuck).Select(town => $"{town.Name} on day {day}"));
            // A run that reaches the limit of 120 unfinished has its last summary on day 119, the
            // last multiple of 7.
            if (day % DaysOfWeek == 0 || IsFinished)
                WriteWeek(diaryTo, day);
        }

        // Measured on the game's clock, so absences count. The first gap begins at the first
        // advance, not at the start of the game, and the last one ends now.
        double gap = player.Diary.LongestTimeWithout(Novelty.Advance) / HeadlessGame.Day;
        int[] shortages = CountByMonth(player.Diary.Shortages[Supply.Elixir], day);
        return
        [
            new($"the last table and the last renovation on day {EarliestEnd} to {LatestEnd}",
                $"{TablesPlanted} of {TablesInAll} tables and {RenovationsMade} of {RenovationsInAll} renovations on day {day}",
                IsFinished && day >= EarliestEnd),
            new("no town's slowest room at its top level while tables are left",
                stuck.Count == 0 ? "none" : $"{stuck.Count} evenings, first {stuck[0]}", stuck.Count == 0),
            new("no week without a new table or renovation or a level of a strain or manager",
                $"{gap:0.0} days at most", gap < DaysOfWeek),
            new("Elixir short at times in every month",
                $"{string.Join(", ", shortages)} times", shortages.All(count => count > 1)),
            .. Worth.Aims(),
        ];
    }

    /// <summary>
    /// How many times something ran short in each month. If less than half a month is left at the end, it
    /// is added to the one before.
    /// </summary>
    private static int[] CountByMonth(Shortage shortage, int days)
    {
        // 100 days make 3 months, and a spell that starts on day 95 is counted in the third.
        // Math.Round takes ties to the even number, so 75 days make 2 months but 105 make 4.
        int[] counts = new int[Math.Max(1, (int)Math.Round((double)days / DaysOfMonth))];
        foreach (Shortage.Spell spell in shortage.Spells)
            counts[Math.Min((int)(spell.Start / HeadlessGame.Day) / DaysOfMonth, counts.Length - 1)]++;
        return counts;
    }

    /// <summary>The next table would only lengthen the cart's trip, or bring buds that nobody can sell.</summary>
    private static bool IsStuck(GrowLocationState town) =>
        town.AssignedPlotCount < town.LocationSetting?.Plots.Length && SlowestRoom(town) is { MaxLevelReached: true };

    /// <summary>
    /// Null when the grow room is the slowest, since another table still helps there; the town then
    /// isn't stuck, and Level marks neither room.
    /// </summary>
    private static StateWithLevelMilestones? SlowestRoom(GrowLocationState town) => RoomRates.BaseOf(town).Slowest switch
    {
        ManagerRoles.StockRoom => town.ProcessingRoom,
        ManagerRoles.Dispensary => town.Dispensary,
        _ => null,
    };

    private static void WriteWeek(TextWriter to, int day)
    {
        StrainStateQuery strains = StrainStateQuery.Instance;
        to.WriteLine($"day {day,3}: {TablesPlanted} tables, {RenovationsMade} renovations, "
            + $"{strains.TotalSeedsAvailable} of {strains.MaxSeedsAvailable} seeds free, "
            + $"{LevelsLeft(Design.Strains)} strain and {LevelsLeft(Design.Managers)} manager levels left, "
            + $"{State.Tokins} Elixir, {State.Gems} gems");
        // OfType drops the slots that hold no goal.
        to.WriteLine("         goals: " + string.Join(", ", State.GoalSlots.Select(slot => slot.GoalState).OfType<GoalState>()
            .Select(goal => $"{goal.GoalId} {goal.ProgressText}")));
        foreach (GrowLocationState town in Towns)
        {
            to.WriteLine($"         {town.Name,-14}{town.AssignedPlotCount,3} tables, {town.PrestigeCount} renovations; "
                + $"{Level(town, town.ProcessingRoom, "processing")}, {Level(town, town.Dispensary, "dispensary")}");
        }
    }

    private static int LevelsLeft(CollectibleSetting[] collection) => collection.Sum(row => row.OwnRecord.LevelsLeft);

    private static string Level(GrowLocationState town, StateWithLevelMilestones room, string name) =>
        $"{name} {room.Level} of {room.MilestoneSettings[^1].Level}{(SlowestRoom(town) == room ? " (slowest)" : "")}";
}
