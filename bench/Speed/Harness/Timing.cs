using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Greenstack.Bench;

/// <summary>Measures reliably even on a busy machine: rivals take turns, and the median of each counts.</summary>
internal static class Timing
{
    private const int ThreadClock = 3;

    /// <summary>Long enough for the runtime to have compiled its optimised code.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);

    /// <summary>
    /// The processor time that this thread has used, on which other work has little influence. Only Linux reports it.
    /// </summary>
    public static double ThreadMilliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            Span<long> time = stackalloc long[2];
            _ = ReadClock(ThreadClock, ref time[0]);
            return (time[0] * 1e3) + (time[1] / 1e6);
        }
    }

    /// <summary>The median milliseconds of one call of each action.</summary>
    public static (double Ours, double Rival) Race(int rounds, Action ours, Action rival)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < WarmUp;)
        {
            ours();
            rival();
        }

        return TakeTurns(rounds, () => Milliseconds(ours), () => Milliseconds(rival));
    }

    /// <summary>
    /// The milliseconds of an action's first call, and their median once it is warm; preparation isn't counted.
    /// </summary>
    public static (double First, double Median) FirstAndMedian(Action action, Action? prepare = null)
    {
        double Once()
        {
            prepare?.Invoke();
            return Milliseconds(action);
        }

        double first = Once();
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < WarmUp;)
            Once();
        return (first, Median(Enumerable.Range(0, 101).Select(_ => Once())));
    }

    /// <summary>The median of each of two measurements.</summary>
    public static (double Ours, double Rival) TakeTurns(int rounds, Func<double> ours, Func<double> rival)
    {
        (double Ours, double Rival)[] results = [.. Enumerable.Range(0, rounds).Select(_ => (ours(), rival()))];
        return (Median(results.Select(result => result.Ours)), Median(results.Select(result => result.Rival)));
    }

    /// <summary>The bytes that this thread allocates in that many calls, after as many again to warm up.</summary>
    public static long BytesAllocated(int calls, Action action)
    {
        for (int i = 0; i < calls; i++)
            action();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < calls; i++)
            action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }

    /// <summary>Fills in seconds and nanoseconds.</summary>
    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, ref long time);

    private static double Milliseconds(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
