/*
 * Checks that SleepWatch tells a sleeping computer from a slow frame by the clock alone.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class SleepWatchTests
{
    [Fact]
    public void OnlyALongJumpForwardCountsAsSleepAndIsReportedOnce()
    {
        var watch = new SleepWatch();
        // Three seconds are too short, the jump to 3600 counts, the next 0.02 seconds don't repeat
        // it, and going back to 100 is no sleep.
        double[] seconds = [0, 3, 3600, 3600.02, 100];

        bool[] answers = Array.ConvertAll(seconds, now => watch.HasSlept(DateTime.UnixEpoch.AddSeconds(now)));

        Assert.Equal([false, false, true, false, false], answers);
    }
}
