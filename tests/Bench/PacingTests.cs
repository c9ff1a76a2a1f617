using Greenstack.Balance;

namespace Greenstack.Tests;

/// <summary>The pace that the design tables are tuned to. The whole month is left to bench/Balance.</summary>
public sealed class PacingTests
{
    private const int Minute = 60;
    private const int Hour = 3600;

    [Fact]
    public void TheFirstHoursKeepTheirPace()
    {
        using var player = new HeadlessPlayer(Habits.Regular);
        player.PlayOn(TimeSpan.FromHours(4));
        Diary diary = player.Diary;

        AssertLively(diary);
        Assert.InRange(diary.Find("location 2: unlocked")?.Played ?? 0, 20 * Minute, 40 * Minute);
        Assert.InRange(diary.Find("location 1: renovation 1")?.Played ?? 0, 2 * Hour, 4 * Hour);
    }

    [Fact]
    public void TheLiveShopKeepsThePaceAndEarnsWhatTheTopBarShows()
    {
        using var player = new HeadlessPlayer(Habits.Live);
        player.PlayOn(TimeSpan.FromHours(1));

        AssertLively(player.Diary);
        Assert.All(player.Diary.EarnedOfShown(every: 10 * Minute), share => Assert.InRange(share, 0.9, 1.1));
    }

    [Theory]
    [InlineData("regular", 13)]
    [InlineData("keen", 8)]
    [InlineData("casual", 13)]
    public void EachKindOfPlayerMeetsTheAimsOfItsFirstDays(string kind, int days)
    {
        Habits habits = new[] { Habits.Regular, Habits.Keen, Habits.Casual }.Single(each => each.Name == kind);

        List<Aim> aims = MonthReport.Measure(habits, days).FindAll(aim => !aim.NeedsMonth);

        Assert.NotEmpty(aims);
        Assert.All(aims, aim => Assert.True(aim.IsMet, $"{aim}"));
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
