/*
 * Checks the time that ServerClock derives from a device clock, which may be wrong, and from what
 * it stored earlier. SetClock plays the device, so each test dictates the readings, and a
 * BackendStore in a temporary folder holds the clock's memory.
 */
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class ServerClockTests
{
    private static readonly DateTimeOffset Start = new(2027, 3, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Numbers are seconds after Start. In the last row the device falls back from 90,000 to 3600
    /// and the time holds; the device then moves on by 28,800, which gives 118,800. In the third
    /// row the leap from -40,000,000 to 1400 adds nothing, but the next 100 seconds count.
    /// </summary>
    [Theory]
    [InlineData("goes on from its highest time", new[] { 5000, 1000, 1010 }, new[] { 5000, 5000, 5010 })]
    [InlineData("a flat battery, then set right", new[] { 5000, -40_000_000, -39_999_900, 5150 }, new[] { 5000, 5000, 5100, 5150 })]
    [InlineData("set right by hand, an hour behind", new[] { 5000, -40_000_000, 1400, 1500, 5100 }, new[] { 5000, 5000, 5000, 5100, 5100 })]
    [InlineData("a night under a clock that stays behind", new[] { 90_000, 3600, 32_400 }, new[] { 90_000, 90_000, 118_800 })]
    public void ItNeverRunsBackwardsAndFollowsADeviceThatIsRight(string what, int[] device, int[] expected)
    {
        using var folder = new TempFolder();
        var clock = new SetClock();
        List<double> inOneRun = [];
        List<double> withRestarts = [];
        var server = new ServerClock(clock, new BackendStore(folder.File("one")));
        foreach (int seconds in device)
        {
            clock.Time = Start.AddSeconds(seconds);
            inOneRun.Add(server.Now - Start.ToUnixTimeSeconds());
            // Begins anew for each reading with only what the last Remember stored, and must still
            // agree with the server that ran throughout.
            var restarted = new ServerClock(clock, new BackendStore(folder.File("many")));
            withRestarts.Add(restarted.Now - Start.ToUnixTimeSeconds());
            restarted.Remember();
        }

        Assert.True(expected.Select(seconds => (double)seconds).SequenceEqual(inOneRun), $"{what}: {string.Join(' ', inOneRun)}");
        Assert.Equal(inOneRun, withRestarts);
    }

    [Theory]
    [InlineData("{}", 1970)]
    [InlineData("""{"Offset":-5e9}""", 2027)]
    [InlineData("""{"Highest":1e300}""", 2027)]
    [InlineData("cut o", 2027)]
    public void AWrongDeviceClockOrADamagedFileGivesNoTimeBeforeTheGameExisted(string memory, int deviceYear)
    {
        using var folder = new TempFolder();
        var store = new BackendStore(folder.Path);
        store.Write("clock", "clock", memory);
        var device = new SetClock { Time = new(deviceYear, 1, 1, 0, 0, 0, TimeSpan.Zero) };

        double now = new ServerClock(device, store).Now;

        // A device in 1970 must still yield 2026, the earliest year accepted; one in 2027 keeps
        // its year despite the bad memory.
        Assert.Equal(Math.Max(2026, deviceYear), DateTimeOffset.FromUnixTimeSeconds((long)now).Year);
    }

    private sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Time { get; set; }

        public override DateTimeOffset GetUtcNow() => Time;
    }
}
