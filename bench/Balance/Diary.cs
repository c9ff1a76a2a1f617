namespace Greenstack.Balance;

/// <summary>What happened when in a headless game. A novelty is any purchase but a plain level.</summary>
internal sealed class Diary
{
    private readonly List<Entry> novelties = [];
    private readonly List<double> purchases = [];
    private readonly List<(double Time, double Earned, double Shown)> incomes = [];
    private readonly Dictionary<ManagerRoles, double> secondsAsBottleneck = [];
    private ManagerRoles? bottleneck;
    private int bottleneckChanges;

    public double Now { get; private set; }

    public int PurchasesInFirstMinute => purchases.Count(time => time <= 60);

    public void Pass(double seconds, ManagerRoles slowest)
    {
        Now += seconds;
        secondsAsBottleneck[slowest] = secondsAsBottleneck.GetValueOrDefault(slowest) + seconds;
        if (slowest != (bottleneck ?? slowest))
            bottleneckChanges++;
        bottleneck = slowest;
    }

    /// <param name="shown">What the rate in the top bar promised for the same time.</param>
    public void NoteIncome(double earned, double shown) => incomes.Add((Now, earned, shown));

    /// <summary>The cash earned in each whole span of so many seconds, as a share of what the top bar promised.</summary>
    public IEnumerable<double> EarnedOfShown(double every) => incomes
        .GroupBy(income => (int)(income.Time / every))
        .Take((int)(Now / every))
        .Select(span => span.Sum(income => income.Earned) / span.Sum(income => income.Shown));

    public void NotePurchase() => purchases.Add(Now);

    public void Note(string what, double income, bool isLandmark) => novelties.Add(new Entry(Now, what, income, isLandmark));

    public double? TimeOf(string what) => novelties.Find(entry => entry.What == what)?.Time;

    public double ShareAsBottleneck(ManagerRoles room) => secondsAsBottleneck.GetValueOrDefault(room) / Now;

    /// <summary>The longest wait for a novelty that begins within the first so many seconds.</summary>
    public double LongestWait(double within)
    {
        double[] times = [0, .. novelties.Select(entry => entry.Time), Now];
        return times.Zip(times.Skip(1)).Where(wait => wait.First < within).Max(wait => wait.Second - wait.First);
    }

    public void Print(TextWriter to, bool listsAll)
    {
        foreach (Entry entry in novelties.Where(entry => listsAll || entry.IsLandmark))
            to.WriteLine($"{Clock(entry.Time),9}  {entry.What,-44}{EngineExtensions.Readable(entry.Income, 1),10}/s");

        to.WriteLine();
        to.WriteLine($"Purchases in the first minute: {PurchasesInFirstMinute}");
        to.WriteLine($"Longest wait for something new: {Clock(LongestWait(600))} in the first ten minutes, "
            + $"{Clock(LongestWait(3600))} in the first hour, {Clock(LongestWait(Now))} in all {Clock(Now)}");
        to.WriteLine($"Bottleneck of the first location: grow room {ShareAsBottleneck(ManagerRoles.GrowRoom):P0}, "
            + $"processing {ShareAsBottleneck(ManagerRoles.StockRoom):P0}, "
            + $"dispensary {ShareAsBottleneck(ManagerRoles.Dispensary):P0} of the time; it moved {bottleneckChanges} times");
    }

    public void PrintIncome(TextWriter to) => to.WriteLine("Earned of what the top bar showed, by ten minutes: "
        + string.Join(' ', EarnedOfShown(every: 600).Select(share => $"{share:0.00}")));

    private static string Clock(double seconds) => $"{(int)(seconds / 3600)}:{TimeSpan.FromSeconds(seconds):mm\\:ss}";

    private sealed record Entry(double Time, string What, double Income, bool IsLandmark);
}
