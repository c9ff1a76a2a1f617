namespace Greenstack.Services;

/// <summary>
/// The time of all local servers. It follows the device's clock, but never runs backwards: if the device's clock is set back,
/// it continues from the latest time that it has given. Any thread may ask it.
/// </summary>
public sealed class ServerClock(TimeProvider device, BackendStore store) : IMovableClock
{
    private const string Collection = "clock";
    private const string Key = "clock";

    /// <summary>
    /// A corrected clock may still be slightly off. A device that has caught up all but this share of its lag was corrected;
    /// otherwise time has merely passed.
    /// </summary>
    private const double ShareLeftWrong = 0.1;

    private readonly Lock gate = new();

    /// <summary>In epoch seconds.</summary>
    public double Now
    {
        get
        {
            lock (gate)
            {
                double time = (device.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds;
                double behind = Kept.Highest - time;
                if (behind > Kept.Lead || behind < Kept.Lead * ShareLeftWrong)
                    Kept.Lead = Math.Max(0, behind);
                Kept.Highest = time + Kept.Lead;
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

    /// <summary>Keeps the latest time for the next run. If the disk refuses, only that protection is lost.</summary>
    public void Remember()
    {
        try
        {
            lock (gate)
                store.Write(Collection, Key, Kept);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }

    private Memory Recall()
    {
        try
        {
            return store.Read<Memory>(Collection, Key) is { IsPlausible: true } kept ? kept : new Memory();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return new Memory();
        }
    }

    private sealed class Memory
    {
        /// <summary>1 January 2026, before the game's first build. A device whose battery was empty may say 1970.</summary>
        private const double Earliest = 1767225600;

        /// <summary>About three hundred years later.</summary>
        private const double Latest = 1e10;

        public double Highest { get; set; } = Earliest;

        /// <summary>By how much the device's clock is behind.</summary>
        public double Lead { get; set; }

        public double Offset { get; set; }

        internal bool IsPlausible => Lead < Latest && Highest + Offset is >= Earliest and < Latest;
    }
}
