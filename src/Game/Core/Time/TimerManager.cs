using System.Runtime.InteropServices;

namespace Greenstack.Game;

/// <summary>
/// The named countdowns of the player's state. The economy step counts them down, so they also run while the player is away. A
/// finished timer stays and continues below 0, because its owner may want to know by how much it is over.
/// </summary>
public sealed class TimerManager : BaseGameManager<TimerManager>
{
    private const double LongestOneGemSkip = 60;

    /// <summary>Seconds left by key. Before a state exists, this is an empty dictionary that isn't kept.</summary>
    public Dictionary<string, double> CountdownTimers => GameStateOrNull is { } state ? state.CountdownTimers ??= [] : [];

    /// <summary>The seconds left of the timer that ends next, or -1 if none is running.</summary>
    public double TimeUntilNextTimerFinishes
    {
        get
        {
            double next = -1;
            foreach ((_, double left) in CountdownTimers)
            {
                if (left > 0 && (next < 0 || left < next))
                    next = left;
            }

            return next;
        }
    }

    public bool HasTimer(string key) => CountdownTimers.ContainsKey(key);

    /// <param name="defaultValue">Returned for a timer that doesn't exist.</param>
    public bool HasFinished(string key, bool defaultValue) =>
        CountdownTimers.TryGetValue(key, out double left) ? left <= 0 : defaultValue;

    public bool IsTimerRunning(string key) => !HasFinished(key, defaultValue: true);

    public double GetTimeLeft(string key, double defaultValue = 0) =>
        CountdownTimers.TryGetValue(key, out double left) ? left : defaultValue;

    public string GetTimeLeftFormatted(string key, int maxParts = 4) => GetTimeLeft(key).ToDuration().ToReadableString(maxParts);

    public void SetTimeLeft(string key, double seconds) => CountdownTimers[key] = seconds;

    public void RemoveTimer(string key) => CountdownTimers.Remove(key);

    public void AdvanceTimers(double seconds)
    {
        Dictionary<string, double> timers = CountdownTimers;
        foreach ((string key, _) in timers)
            CollectionsMarshal.GetValueRefOrNullRef(timers, key) -= seconds;
    }

    /// <summary>What it costs to skip a wait, in gems: interpolated in the design data's band for it, and at least 1.</summary>
    public int GemCostToSkip(double seconds)
    {
        if (seconds <= LongestOneGemSkip || GameSettingsManager.FindTimeSkipCostBySeconds(seconds) is not { } band)
            return 1;
        double width = band.MaxSeconds - band.MinSeconds;
        double cost = width > 0
            ? band.MinGemTarget + ((seconds - band.MinSeconds) * (band.MaxGemTarget - band.MinGemTarget) / width)
            : band.MaxGemTarget;
        return (int)MathF.Ceiling(MathF.Max((float)cost, 1));
    }
}
