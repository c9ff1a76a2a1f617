namespace Greenstack.Balance;

internal static class Program
{
    private static int Main(string[] args)
    {
        bool staysHome = args.Contains("--stay");
        bool listsAll = args.Contains("--all");
        string[] rest = [.. args.Except(["--stay", "--all"])];
        double hours = 4;
        if (rest.Length > 1 || (rest is [string text] && !double.TryParse(text, out hours)))
        {
            Console.Error.WriteLine("Usage: Greenstack.Balance [hours] [--stay] [--all]");
            Console.Error.WriteLine("  --stay  never leave the first location");
            Console.Error.WriteLine("  --all   list every novelty, not only rooms, locations and renovations");
            return 2;
        }

        using var player = new HeadlessPlayer(staysHome);
        player.Play(TimeSpan.FromHours(hours));
        player.Diary.Print(Console.Out, listsAll);
        return 0;
    }
}
