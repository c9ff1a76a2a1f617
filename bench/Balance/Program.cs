namespace Greenstack.Balance;

internal static class Program
{
    private const string Usage = """
        Usage: Greenstack.Balance [month [SEED] | regular|keen|casual [SEED] | plain|live [HOURS]]
          month                  the aims for all three kinds of player, each with what was measured
          regular, keen, casual  one kind's month, with its diary
          plain                  hours on end without videos, boosts, managers and rewards but crates
          live                   the same in the first shop only, earning in the play scene
        """;

    private static int Main(string[] args)
    {
        Habits[] monthly = [Habits.Regular, Habits.Keen, Habits.Casual];
        string name = args.FirstOrDefault("month");
        Habits? habits = monthly.Concat([Habits.Plain, Habits.Live]).FirstOrDefault(kind => kind.Name == name);
        int number = 1;
        if ((habits is null && name != "month") || args.Length > 2 || (args is [_, var text] && !int.TryParse(text, out number)))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        if (habits is { UsesExtras: false })
        {
            PlayHours(habits, number);
            return 0;
        }

        Aim[] aims = habits is null
            ? [.. monthly.AsParallel().AsOrdered().SelectMany(kind => MonthReport.Measure(kind, seed: number))]
            : [.. MonthReport.Measure(habits, seed: number, diaryTo: Console.Out)];
        Array.ForEach(aims, Console.WriteLine);
        return aims.All(aim => aim.IsMet) ? 0 : 1;
    }

    private static void PlayHours(Habits habits, int hours)
    {
        using var player = new HeadlessPlayer(habits);
        player.PlayOn(TimeSpan.FromHours(hours));
        player.Diary.Print(Console.Out, listsAll: true);
        if (habits.IsLive)
        {
            Console.WriteLine("Earned of what the top bar showed, by ten minutes: "
                + string.Join(' ', player.Diary.EarnedOfShown(every: 600).Select(share => $"{share:0.00}")));
        }
    }
}
