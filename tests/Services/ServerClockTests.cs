using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class ServerClockTests
{
    [Fact]
    public void ItGoesOnFromItsHighestTimeWhenTheDevicesClockIsSetBackAlsoBetweenRuns()
    {
        using var folder = new TempFolder();
        var device = new SetClock { Seconds = 5000 };
        var clock = new ServerClock(device, new BackendStore(folder.Path));
        List<double> times = [];
        foreach (int seconds in (int[])[5000, 1000, 1010])
        {
            device.Seconds = seconds;
            times.Add(clock.Now);
        }

        clock.Remember();
        device.Seconds = 0;
        times.Add(new ServerClock(device, new BackendStore(folder.Path)).Now);

        Assert.Equal([5000, 5000, 5010, 5010], times);
    }

    private sealed class SetClock : TimeProvider
    {
        public int Seconds { get; set; }

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Seconds);
    }
}
