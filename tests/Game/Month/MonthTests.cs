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
        HashSet<string> seen = [];
        Wander(seed, new AppSettings { SkipTutorial = seed % 2 == 0 }, seen, LiveAMonth);
        output.WriteLine($"Chance didn't lead to: {string.Join(' ', Unseen(seen))}");

        // What such a screen is handed fits a new player only, so each gets a game of its own.
        foreach (string screen in Unseen(seen))
            Wander(seed, new AppSettings { SkipTutorial = true }, seen, (_, wanderer) => wanderer.Visit(screen));
        Assert.Empty(Unseen(seen));
    }

    private static List<string> Unseen(HashSet<string> seen) =>
        [.. PopupController.GamePopups.Select(type => type.Name).Except(seen)];

    private static void Wander(int seed, AppSettings settings, HashSet<string> seen, Action<TestGame, Wanderer> play)
    {
        using var game = new TestGame(settings);
        var wanderer = new Wanderer(game, seed);
        try
        {
            play(game, wanderer);
        }
        catch (Exception failure)
        {
            throw new XunitException($"Seed {seed}, after:\n{wanderer.Trail}\n", failure);
        }

        seen.UnionWith(wanderer.ScreensSeen);
    }

    private static void LiveAMonth(TestGame game, Wanderer wanderer)
    {
        game.Services.ContentServer.FollowsCalendar = true;
        double end = TestGame.StartTime.AddDays(Days).ToUnixTimeSeconds();
        while (game.Services.Backend.Clock.Now < end)
        {
            wanderer.Play(MovesPerSitting);
            wanderer.GetOut();

            // Chance alone would hardly buy the second shop, without which there are no events and no tournaments.
            if (game.State.TutorialStepNumber > (int)BaseGameTutorialStepId.ManagerLocation)
                EventCheats.UnlockSecondShop();

            // So that absences and kills also fall into the middle of things.
            wanderer.Play(MovesPerSitting / 5);
            wanderer.Leave(TimeSpan.FromHours(11));
        }
    }
}
