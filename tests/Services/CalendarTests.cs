/*
 * Checks what Calendar.Date makes of the packaged design document at a given moment, and which
 * patterns Calendar.ReadPatterns turns down. Text returns the dated JSON and Served parses it into
 * settings, so a test can compare exact text or typed rows. The moment is an argument, so two
 * dates can be compared in one test.
 */
using System.Text;
using System.Text.Json;
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class CalendarTests : WorldTest
{
    private const long Day = 86_400;

    [Fact]
    public void EventsComeEveryFourDaysWithEveryPrizeAndKindInTurn()
    {
        GameSettings design = Served(TestGame.StartTime);
        long now = TestGame.StartTime.ToUnixTimeSeconds();
        EventSetting[] dated = Array.FindAll(design.Events, row => row.VenueId.Length > 0);

        Assert.Empty(DesignCheck.Run(design));
        Assert.True(dated[0].EndTimestamp < now - (90 * Day) && dated[^1].StartTimestamp > now + (31 * Day));
        // Three days on and one day off: an event that starts on day 0 ends on day 3, and the next
        // starts on day 4.
        Assert.All(dated.Zip(dated.Skip(1)), pair => Assert.Equal(
            (3 * Day, 4 * Day),
            (pair.First.EndTimestamp - pair.First.StartTimestamp, pair.Second.StartTimestamp - pair.First.StartTimestamp)));
        Assert.Equal(4, dated[..4].DistinctBy(row => (row.EventType, row.GoalType)).Count());
        // Both lists are sorted but not made distinct, so eight events in a row must award each
        // event strain exactly once.
        Assert.Equal(
            design.Strains.Where(strain => strain.IsEventStrain).Select(strain => strain.Key).Order(),
            dated[..8].Select(row =>
                design.EventRewards.Single(goal => goal.RewardGroup == row.EventRewardGroup && goal.AwardsStrain))
                .Select(goal => goal.Rewards[0].StrainId).Order());
    }

    [Fact]
    public void ARowNeverChangesAndTheDocumentOnlyOnceAWeek()
    {
        GameSettings first = Served(TestGame.StartTime);
        GameSettings later = Served(TestGame.StartTime.AddDays(100));
        EventSetting running = first.Events.Last(row => row.StartTimestamp <= TestGame.StartTime.ToUnixTimeSeconds());

        Assert.Equal(GameJson.Write(running), GameJson.Write(later.Events.Single(row => row.Key == running.Key)));
        Assert.NotEqual(first.SettingID, later.SettingID);
        // Six days apart must give identical text, so both moments have to fall in the same week.
        Assert.Equal(Text(TestGame.StartTime), Text(TestGame.StartTime.AddDays(6)));
    }

    /// <summary>
    /// An interval of zero, text in place of a number, and an unknown field beside two usable ones.
    /// </summary>
    [Theory]
    [InlineData(""" "EveryHours": 0, "LastsHours": 1 """)]
    [InlineData(""" "EveryHours": "often", "LastsHours": 1 """)]
    [InlineData(""" "EveryHours": 24, "LastsHours": 1, "Evry": 2 """)]
    public void APatternThatCannotBeFollowedIsRefused(string fields) => Assert.Throws<JsonException>(() =>
        Calendar.ReadPatterns($$"""{ "Sales": { "First": "2026-01-01T00:00:00Z", "DaysKept": 0, "Row": {}, {{fields}} } }"""));

    private static string Text(DateTimeOffset now) =>
        Encoding.UTF8.GetString(Calendar.Date(Encoding.UTF8.GetBytes(PackagedFiles.ReadText(GameConfigData.PackagedPath)!), now));

    private static GameSettings Served(DateTimeOffset now) => GameJson.Read<GameConfigData>(Text(now))!.Settings;
}
