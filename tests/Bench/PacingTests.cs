using Greenstack.Balance;

namespace Greenstack.Tests;

/// <summary>The pace that the design tables are tuned to.</summary>
public sealed class PacingTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstHoursKeepTheirPace(bool staysHome)
    {
        using var player = new HeadlessPlayer(staysHome);
        player.Play(TimeSpan.FromHours(4));
        Diary diary = player.Diary;

        Assert.True(diary.PurchasesInFirstMinute >= 3);
        Assert.InRange(diary.LongestWait(within: 600), 0, 60);
        Assert.InRange(diary.LongestWait(within: 3600), 0, 300);
        Assert.InRange(diary.TimeOf("location 1: renovation 1") ?? 0, 2 * 3600, 4 * 3600);
        if (!staysHome)
            Assert.InRange(diary.TimeOf("location 2: unlocked") ?? 0, 20 * 60, 40 * 60);
        Assert.All(
            [ManagerRoles.GrowRoom, ManagerRoles.StockRoom, ManagerRoles.Dispensary],
            room => Assert.InRange(diary.ShareAsBottleneck(room), 0.1, 0.7));
    }
}
