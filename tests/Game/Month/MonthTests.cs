using Xunit.Abstractions;
using Xunit.Sdk;

namespace Greenstack.Tests;

public sealed class MonthTests(ITestOutputHelper output)
{
    private const int Days = 30;
    private const int MovesPerSitting = 50;

    /// <summary>For a longer hunt, set the variable MONTH_SEEDS to a range such as "1-50".</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            int[] range = [.. (Environment.GetEnvironmentVariable("MONTH_SEEDS") ?? "1-2").Split('-').Select(int.Parse)];
            return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
        }
    }

    /// <summary>An odd seed is a new player's, who is led by the tutorials.</summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void AMonthOfRandomPlayAndMishapsVisitsEveryScreenAndBreaksNothing(int seed)
    {
        using var game = new TestGame(new AppSettings { SkipTutorial = seed % 2 == 0 });
        game.Services.ContentServer.FollowsCalendar = true;
        var wanderer = new Wanderer(game, seed);
        try
        {
            LiveAMonth(game, wanderer);
            VisitTheRest(wanderer);
        }
        catch (Exception failure)
        {
            throw new XunitException($"Seed {seed}, after:\n{wanderer.Trail}\n", failure);
        }

        Assert.Empty(Unseen(wanderer));
    }

    private static List<string> Unseen(Wanderer wanderer) =>
        [.. PopupController.GamePopups.Select(type => type.Name).Except(wanderer.ScreensSeen)];

    private static void LiveAMonth(TestGame game, Wanderer wanderer)
    {
        double end = TestGame.StartTime.AddDays(Days).ToUnixTimeSeconds();
        while (game.Services.Backend.Clock.Now < end)
        {
            wanderer.Play(MovesPerSitting);
            wanderer.GetOut();

            // So that absences and kills also fall into the middle of things.
            wanderer.Play(MovesPerSitting / 5);
            wanderer.Leave(TimeSpan.FromHours(11));
        }
    }

    private void VisitTheRest(Wanderer wanderer)
    {
        List<string> unseen = Unseen(wanderer);
        output.WriteLine($"Chance didn't lead to: {string.Join(' ', unseen)}");
        foreach (string screen in unseen)
        {
            wanderer.Visit(screen);
            wanderer.Restart(TimeSpan.FromMinutes(1));
        }
    }
}
