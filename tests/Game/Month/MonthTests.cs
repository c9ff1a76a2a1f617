using Xunit.Abstractions;
using Xunit.Sdk;

namespace Greenstack.Tests;

/// <summary>A month of random play and mishaps. Each kind of player has a class, so that the two run side by side.</summary>
public static class MonthTests
{
    private const int Days = 30;
    private const int MovesPerSitting = 50;

    /// <summary>For a longer hunt, set the variable MONTH_SEEDS to a range such as "1-50".</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            int[] range = [.. (Environment.GetEnvironmentVariable("MONTH_SEEDS") ?? "1").Split('-').Select(int.Parse)];
            return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
        }
    }

    private static void Wander(int seed, AppSettings settings, ITestOutputHelper output)
    {
        using var game = new TestGame(settings);
        var wanderer = new Wanderer(game, seed);
        try
        {
            LiveAMonth(game, wanderer, output);
        }
        catch (Exception failure)
        {
            throw new XunitException($"Seed {seed}, after:\n{wanderer.Trail}\n", failure);
        }

        string[] unseen = [.. PopupController.GamePopups.Select(type => type.Name).Except(wanderer.ScreensSeen)];
        Assert.True(unseen.Length == 0, $"Never seen: {string.Join(", ", unseen)}. {nameof(Doors)} lacks a way that works.");
    }

    private static void LiveAMonth(TestGame game, Wanderer wanderer, ITestOutputHelper output)
    {
        var doors = new Doors(game, wanderer);
        game.Services.ContentServer.FollowsCalendar = true;
        double end = TestGame.StartTime.AddDays(Days).ToUnixTimeSeconds();
        while (game.Services.Backend.Clock.Now < end)
        {
            wanderer.GetOut();

            // By chance alone, players would hardly ever buy the second shop, without which there are no events or tournaments.
            if (game.State.TutorialStepNumber > (int)BaseGameTutorialStepId.ManagerLocation)
                EventCheats.UnlockSecondShop();
            foreach (string screen in doors.SeekTheUnseen())
                output.WriteLine($"Led on {TimeManager.NowDateTime:MMM d} to {screen}");
            doors.GoAnyWay();

            wanderer.Play(MovesPerSitting);
            wanderer.GetOut();

            // So that absences and kills also happen in the middle of things.
            wanderer.Play(MovesPerSitting / 5);
            wanderer.Leave(TimeSpan.FromHours(11));
        }

        output.WriteLine($"Ended with {game.State.Belongings()}");
    }

    public sealed class NewPlayer(ITestOutputHelper output)
    {
        [Theory]
        [MemberData(nameof(Seeds), MemberType = typeof(MonthTests))]
        public void VisitsEveryScreenAndBreaksNothing(int seed) => Wander(seed, new AppSettings(), output);
    }

    public sealed class PastTheTutorial(ITestOutputHelper output)
    {
        [Theory]
        [MemberData(nameof(Seeds), MemberType = typeof(MonthTests))]
        public void VisitsEveryScreenAndBreaksNothing(int seed) => Wander(seed, new AppSettings { SkipTutorial = true }, output);
    }
}
