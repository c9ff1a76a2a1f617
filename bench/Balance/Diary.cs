namespace Greenstack.Balance;

/// <summary>What happened when in a headless game.</summary>
internal sealed class Diary(HeadlessGame game)
{
    private const int SpellsListed = 5;

    private readonly List<Entry> novelties = [];
    private readonly HashSet<string> known = [];
    private readonly List<double> purchases = [];
    private readonly List<double> sittingStarts = [];
    private readonly List<(double Time, double Earned, double Shown)> incomes = [];
    private readonly Dictionary<ManagerRoles, double> secondsAsBottleneck = [];

    public Dictionary<Supply, Shortage> Shortages { get; } =
        Enum.GetValues<Supply>().ToDictionary(supply => supply, _ => new Shortage(game));

    /// <summary>The best cup of each event that has ended, from 0 for none to 4 for diamond.</summary>
    public List<(string Name, int Cup, int Goals, double Earned)> Events { get; } = [];

    public List<(string Name, int Rank, int Score)> Tournaments { get; } = [];

    /// <summary>What the player had at the end of each day.</summary>
    public List<string> Evenings { get; } = [];

    /// <summary>The strains and managers after the last day.</summary>
    public List<string> Collection { get; } = [];

    public int PurchasesInFirstMinute => purchases.Count(time => time <= 60);

    /// <summary>Besides those that a new player starts with.</summary>
    public int GemsEarned { get; set; }

    /// <summary>How many novelties were bought in each sitting.</summary>
    public IEnumerable<int> BoughtBySitting => sittingStarts.Zip([.. sittingStarts.Skip(1), double.MaxValue], (start, end) =>
        novelties.Count(entry => entry.IsBought && entry.Played >= start && entry.Played < end));

    public static string Clock(double seconds) => $"{(int)(seconds / 3600)}:{TimeSpan.FromSeconds(seconds):mm\\:ss}";

    public void NoteSitting() => sittingStarts.Add(game.Played);

    public void NotePurchase() => purchases.Add(game.Played);

    public void NoteBottleneck(ManagerRoles room, double seconds) =>
        secondsAsBottleneck[room] = secondsAsBottleneck.GetValueOrDefault(room) + seconds;

    /// <param name="shown">What the rate in the top bar promised for that time.</param>
    public void NoteIncome(double earned, double shown) => incomes.Add((game.Played, earned, shown));

    /// <summary>Notes something that was bought. After the first time it counts as a trifle.</summary>
    public void Note(string what, Novelty kind = Novelty.Trifle) =>
        novelties.Add(new Entry(game.Played, game.Now, what, known.Add(what) ? kind : Novelty.Trifle));

    /// <summary>A landmark that came out of a crate.</summary>
    public void NoteFind(string what) =>
        novelties.Add(new Entry(game.Played, game.Now, what, Novelty.Landmark) { IsBought = false });

    /// <summary>The cash earned in each full span of that many seconds, as a share of what the top bar promised.</summary>
    public IEnumerable<double> EarnedOfShown(double every) => incomes
        .GroupBy(income => (int)(income.Time / every))
        .Take((int)(game.Played / every))
        .Select(span => span.Sum(income => income.Earned) / span.Sum(income => income.Shown));

    public Entry? Find(string what) => novelties.Find(entry => entry.What == what);

    public double ShareAsBottleneck(ManagerRoles room) =>
        secondsAsBottleneck.GetValueOrDefault(room) / secondsAsBottleneck.Values.Sum();

    /// <summary>
    /// The longest stretch of play without a novelty, if it begins within the first <paramref name="within"/> seconds.
    /// </summary>
    public double LongestWait(double within) =>
        LongestGap([0, .. novelties.Select(entry => entry.Played), game.Played], within);

    /// <summary>
    /// The longest time without such a novelty, including absences, if it begins within the first <paramref name="days"/>.
    /// </summary>
    public double LongestTimeWithout(Novelty kind, double days = double.PositiveInfinity) =>
        LongestGap([.. novelties.Where(each => each.Is(kind)).Select(each => each.Time), game.Now], days * HeadlessGame.Day);

    public void Print(TextWriter to, bool listsAll)
    {
        foreach (Entry entry in novelties.Where(entry => listsAll || entry.Is(Novelty.Landmark)))
            to.WriteLine($"day {entry.Day,2} {Clock(entry.Played),9} played  {entry.What}");
        if (Evenings.Count > 0)
            PrintDays(to);

        to.WriteLine($"Purchases in the first minute: {PurchasesInFirstMinute}");
        to.WriteLine($"Longest wait for something new: {Clock(LongestWait(600))} in the first ten minutes, "
            + $"{Clock(LongestWait(3600))} in the first hour");
        to.WriteLine($"Bottleneck where the player stood: grow room {ShareAsBottleneck(ManagerRoles.GrowRoom):P0}, "
            + $"processing {ShareAsBottleneck(ManagerRoles.StockRoom):P0}, "
            + $"dispensary {ShareAsBottleneck(ManagerRoles.Dispensary):P0} of the time");
    }

    private void PrintDays(TextWriter to)
    {
        Evenings.ForEach(to.WriteLine);
        to.WriteLine($"Levels (and cards) at the end: {string.Join(", ", Collection)}");
        foreach ((string name, int cup, int goals, double earned) in Events)
            to.WriteLine($"{name}: {MonthReport.CupName(cup)}, {goals} goals, {earned:0.0e0} earned");
        foreach ((string name, int rank, int score) in Tournaments)
            to.WriteLine($"{name}: rank {rank} with {score} points");
        foreach ((Supply supply, Shortage shortage) in Shortages)
        {
            to.WriteLine($"{supply} short the longest: " + string.Join(", ", shortage.Spells.OrderBy(spell => -spell.Seconds)
                .Take(SpellsListed).Select(spell => $"{spell.Seconds / 3600:0.0} hours from day {DayOf(spell.Start)}")));
        }

        to.WriteLine($"Gems earned: {GemsEarned}");
        to.WriteLine($"Novelties bought, by sitting: {string.Join(' ', BoughtBySitting)}");
    }

    private static int DayOf(double time) => (int)(time / HeadlessGame.Day) + 1;

    private static double LongestGap(double[] times, double within) =>
        times.Zip(times.Skip(1)).Where(gap => gap.First < within).Max(gap => gap.Second - gap.First);

    /// <param name="Played">The seconds of play until then.</param>
    /// <param name="Time">Measured like <see cref="HeadlessGame.Now"/>.</param>
    public sealed record Entry(double Played, double Time, string What, Novelty Kind)
    {
        public bool IsBought { get; init; } = true;

        public int Day => DayOf(Time);

        public bool Is(Novelty kind) => (Kind & kind) != 0;
    }
}
