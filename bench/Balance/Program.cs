/*
 * Picks a simulation by the first argument, runs it and prints the outcome. Names in ByDays lead
 * to aims that are measured and judged, names in ByHours to a plain diary of some hours of play.
 * The exit code is 0 when the aims are met or the hours are played, 1 when an aim is missed and 2
 * for arguments that don't fit.
 */
namespace Greenstack.Balance;

internal static class Program
{
    private const string Usage = """
        Usage: Greenstack.Balance [month|end|regular|keen|casual [SEED] | videos|novideos|plain|live [HOURS [SEED]]]
          month                  all aims of the first month, each with what was measured
          end                    the same for the regular player's whole game, with a summary of each week
          regular, keen, casual  one kind of player's month, with its diary
          videos                 the regular player for hours on end
          novideos               the same without any video
          plain                  also without boosts, managers and rewards but crates
          live                   the same in the first shop only, earning in the play scene
        """;

    private static readonly Habits[] ByDays = [Habits.Regular, Habits.Keen, Habits.Casual];

    /// <summary>
    /// The argument is compared with Name, so the regular habits are renamed here to be found as
    /// "videos".
    /// </summary>
    private static readonly Habits[] ByHours =
        [Habits.Regular with { Name = "videos" }, Habits.NoVideos, Habits.Plain, Habits.Live];

    private static int Main(string[] args)
    {
        string name = args.FirstOrDefault("month");
        // Text that isn't a number becomes 0, which the check below rejects together with negative
        // numbers.
        int[] numbers = [.. args.Skip(1).Select(text => int.TryParse(text, out int number) ? number : 0)];
        // A number left out counts as 1, so "live 3" plays 3 hours with seed 1.
        int Number(int place) => place < numbers.Length ? numbers[place] : 1;

        if (numbers.Any(number => number <= 0))
            return ShowUsage();
        if (name == "month" && numbers.Length <= 1)
            return Report(MeasureAll(seed: Number(0)));
        if (name == "end" && numbers.Length <= 1)
            return Report(EndReport.Measure(seed: Number(0), diaryTo: Console.Out));
        if (Array.Find(ByDays, kind => kind.Name == name) is { } daily && numbers.Length <= 1)
            return Report(MonthReport.Measure(daily, seed: Number(0), diaryTo: Console.Out));
        if (Array.Find(ByHours, kind => kind.Name == name) is { } hourly && numbers.Length <= 2)
            return PlayHours(hourly, hours: Number(0), seed: Number(1));
        return ShowUsage();
    }

    private static int ShowUsage()
    {
        Console.Error.WriteLine(Usage);
        return 2;
    }

    /// <summary>
    /// The kinds are played in parallel, but AsOrdered keeps their aims in the order of ByDays.
    /// What Measure reads through static accessors therefore has to belong to its own run.
    /// </summary>
    private static List<Aim> MeasureAll(int seed) =>
    [
        .. ByDays.AsParallel().AsOrdered().SelectMany(kind => MonthReport.Measure(kind, seed: seed)),
        MonthReport.MeasureWithoutVideos(seed),
    ];

    private static int Report(List<Aim> aims)
    {
        aims.ForEach(Console.WriteLine);
        // Evaluated after printing, so a missed aim doesn't cut the list short.
        return aims.TrueForAll(aim => aim.IsMet) ? 0 : 1;
    }

    private static int PlayHours(Habits habits, int hours, int seed)
    {
        using var player = new HeadlessPlayer(habits, seed);
        player.PlayOn(TimeSpan.FromHours(hours));
        player.Diary.Print(Console.Out, listsAll: true);
        // The shares set the cash that came in against ProfitPerSecond times the seconds passed,
        // as Visit notes them.
        if (habits.IsLive)
        {
            Console.WriteLine("Earned of what the top bar showed, by ten minutes: "
                + string.Join(' ', player.Diary.EarnedOfShown(every: 600).Select(share => $"{share:0.00}")));
        }

        return 0;
    }
}
