using System.Text.Json;

namespace Greenstack.Services;

/// <summary>
/// The time of all local servers. It follows the device's clock, but never backwards: after that was set back it goes
/// on from the highest time that it has given. Any thread may ask it.
/// </summary>
public sealed class ServerClock(TimeProvider device, BackendStore store) : IMovableClock
{
    private const string Collection = "clock";
    private const string Key = "clock";

    private readonly Lock gate = new();

    /// <summary>In epoch seconds.</summary>
    public double Now
    {
        get
        {
            lock (gate)
            {
                double time = (device.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds + Kept.Lead;
                Kept.Lead += Math.Max(0, Kept.Highest - time);
                Kept.Highest = Math.Max(Kept.Highest, time);
                return Kept.Highest + Kept.Offset;
            }
        }
    }

    public TimeSpan Offset
    {
        get => TimeSpan.FromSeconds(Kept.Offset);
        set
        {
            Kept.Offset = value.TotalSeconds;
            Remember();
        }
    }

    private Memory Kept
    {
        get
        {
            lock (gate)
                return field ??= Recall();
        }
    }

    /// <summary>Keeps the highest time for the next run. A disk that refuses only costs that protection.</summary>
    public void Remember()
    {
        try
        {
            lock (gate)
                store.Write(Collection, Key, JsonSerializer.Serialize(Kept));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }

    private Memory Recall()
    {
        try
        {
            return JsonSerializer.Deserialize<Memory>(store.Read(Collection, Key) ?? "{}") is { IsPlausible: true } kept
                ? kept
                : new Memory();
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            return new Memory();
        }
    }

    private sealed class Memory
    {
        /// <summary>Some three hundred years.</summary>
        private const double MostSeconds = 1e10;

        public double Highest { get; set; }

        /// <summary>By how much the device's clock has been set back, all in all.</summary>
        public double Lead { get; set; }

        public double Offset { get; set; }

        internal bool IsPlausible => Math.Abs(Highest) + Math.Abs(Lead) + Math.Abs(Offset) < MostSeconds;
    }
}
