using Greenstack.Balance;

namespace Greenstack.Tests;

/// <summary>The pace that the design tables are tuned to.</summary>
public sealed class PacingTests
{
    private const int Minute = 60;
    private const int Hour = 3600;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstHoursKeepTheirPace(bool staysHome)
    {
        using var player = new HeadlessPlayer(staysHome ? PlayStyle.Stay : PlayStyle.Travel);
        player.Play(TimeSpan.FromHours(4));
        Diary diary = player.Diary;

        AssertLively(diary);
        Assert.InRange(diary.TimeOf("location 1: renovation 1") ?? 0, 2 * Hour, 4 * Hour);
        if (!staysHome)
            Assert.InRange(diary.TimeOf("location 2: unlocked") ?? 0, 20 * Minute, 40 * Minute);
    }

    [Fact]
    public void TheLiveShopKeepsThePaceAndEarnsWhatTheTopBarShows()
    {
        using var player = new HeadlessPlayer(PlayStyle.Live);
        player.Play(TimeSpan.FromHours(1));

        AssertLively(player.Diary);
        Assert.All(player.Diary.EarnedOfShown(every: 10 * Minute), share => Assert.InRange(share, 0.9, 1.1));
    }

    private static void AssertLively(Diary diary)
    {
        Assert.True(diary.PurchasesInFirstMinute >= 3);
        Assert.InRange(diary.LongestWait(within: 10 * Minute), 0, Minute);
        Assert.InRange(diary.LongestWait(within: Hour), 0, 5 * Minute);
        Assert.All(
            [ManagerRoles.GrowRoom, ManagerRoles.StockRoom, ManagerRoles.Dispensary],
            room => Assert.InRange(diary.ShareAsBottleneck(room), 0.1, 0.7));
    }
}
