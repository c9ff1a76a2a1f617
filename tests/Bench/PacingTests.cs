using Greenstack.Balance;

namespace Greenstack.Tests;

/// <summary>
/// The pace that the design tables are tuned to. The whole month is left to bench/Balance. A single game depends on its crates,
/// and so on the order in which the dice are rolled, so each test plays a few games side by side and judges the middle one.
/// </summary>
public sealed class PacingTests
{
    private const int Minute = 60;
    private const int Hour = 3600;

    private static readonly int[] Seeds = [1, 2, 3];

    [Fact]
    public void TheFirstHoursKeepTheirPace()
    {
        Diary[] games = Play(Habits.Regular, hours: 4);

        AssertLively(games);
        Assert.InRange(Median(games, game => PlayedUntil(game, "location 2: unlocked")), 20 * Minute, 40 * Minute);
        Assert.InRange(Median(games, game => PlayedUntil(game, "location 1: renovation 1")), 2 * Hour, 4 * Hour);
    }

    [Fact]
    public void TheLiveShopKeepsThePaceAndEarnsWhatTheTopBarShows()
    {
        Diary[] games = Play(Habits.Live, hours: 1);

        AssertLively(games);

        // A growing shop never earns much less than is shown, but more while its cart is too small and turns back early.
        Assert.InRange(Median(games, game => game.EarnedOfShown(every: 10 * Minute).Min()), 0.9, 1.1);
        Assert.InRange(Median(games, game => game.EarnedOfShown(every: 10 * Minute).Max()), 0.9, 1.3);
        Assert.InRange(Median(games, game => game.EarnedOfShown(every: 10 * Minute).Average()), 0.9, 1.15);
    }

    [Theory]
    [InlineData("regular", 13)]
    [InlineData("keen", 8)]
    [InlineData("casual", 13)]
    public void EachKindOfPlayerMeetsTheAimsOfItsFirstDays(string kind, int days)
    {
        Habits habits = new[] { Habits.Regular, Habits.Keen, Habits.Casual }.Single(each => each.Name == kind);

        List<Aim>[] games = WithEachSeed(seed => MonthReport.Measure(habits, days, seed));

        AssertMetInMostGames(games.SelectMany(aims => aims).Where(aim => !aim.NeedsMonth));
    }

    [Fact]
    public void APlayerWithoutVideosRenovatesToo() => AssertMetInMostGames(WithEachSeed(MonthReport.MeasureWithoutVideos));

    private static void AssertMetInMostGames(IEnumerable<Aim> aims)
    {
        Assert.NotEmpty(aims);
        Assert.All(aims.GroupBy(aim => aim.Wanted), games =>
            Assert.True(games.Count(aim => aim.IsMet) * 2 > Seeds.Length, string.Join('\n', games)));
    }

    private static Diary[] Play(Habits habits, int hours) => WithEachSeed(seed =>
    {
        using var player = new HeadlessPlayer(habits, seed);
        player.PlayOn(TimeSpan.FromHours(hours));
        return player.Diary;
    });

    // Each game gets its own thread, since a world belongs to its thread.
    private static T[] WithEachSeed<T>(Func<int, T> play) => Task.WhenAll(
        Seeds.Select(seed => Task.Factory.StartNew(() => play(seed), TaskCreationOptions.LongRunning))).Result;

    private static double Median(Diary[] games, Func<Diary, double> measure) =>
        games.Select(measure).Order().ElementAt(games.Length / 2);

    private static double PlayedUntil(Diary game, string what) => game.Find(what)?.Played ?? double.PositiveInfinity;

    private static void AssertLively(Diary[] games)
    {
        Assert.True(Median(games, game => game.PurchasesInFirstMinute) >= 3);
        Assert.InRange(Median(games, game => game.LongestWait(within: 10 * Minute)), 0, Minute);
        Assert.InRange(Median(games, game => game.LongestWait(within: Hour)), 0, 5 * Minute);
        Assert.All(
            [ManagerRoles.GrowRoom, ManagerRoles.StockRoom, ManagerRoles.Dispensary],
            room => Assert.InRange(Median(games, game => game.ShareAsBottleneck(room)), 0.1, 0.7));
    }
}
