namespace Greenstack.Balance;

internal static class Program
{
    private static int Main(string[] args)
    {
        PlayStyle style = args.Contains("--live") ? PlayStyle.Live
            : args.Contains("--stay") ? PlayStyle.Stay
            : args.Contains("--event") ? PlayStyle.Event
            : PlayStyle.Travel;
        bool listsAll = args.Contains("--all");
        string[] rest = [.. args.Except(["--stay", "--live", "--event", "--all"])];
        double hours = 4;
        if (rest.Length > 1 || (rest is [string text] && !double.TryParse(text, out hours)))
        {
            Console.Error.WriteLine("Usage: Greenstack.Balance [hours] [--stay | --live | --event] [--all]");
            Console.Error.WriteLine("  --stay  never leave the first location");
            Console.Error.WriteLine("  --live  stay, hire nobody, never renovate, and earn in the play scene");
            Console.Error.WriteLine("  --event play the beach event, and list when its goals are reached");
            Console.Error.WriteLine("  --all   list every novelty, not only rooms, locations and renovations");
            return 2;
        }

        using var player = new HeadlessPlayer(style);
        player.Play(TimeSpan.FromHours(hours));
        player.Diary.Print(Console.Out, listsAll);
        if (style == PlayStyle.Live)
            player.Diary.PrintIncome(Console.Out);
        Console.WriteLine(player.Belongings());
        return 0;
    }
}
