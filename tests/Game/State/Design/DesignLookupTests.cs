/*
 * Pins down how the design tables are searched: which row wins at a boundary, what comes back when
 * no row fits, and whose milestones a location gets. Most tests ask a GameSettingsManager that the
 * constructor places in the test world, and some first replace its tables with a few rows of their
 * own. The curve and local config tests call static methods and need no tables from it.
 */
namespace Greenstack.Tests;

public sealed class DesignLookupTests : WorldTest
{
    private readonly GameSettingsManager design;

    /// <summary>
    /// xUnit builds the class anew for each case, so a test may change the manager's tables through
    /// this field.
    /// </summary>
    public DesignLookupTests() => World.Root.AddChildWith(design = new GameSettingsManager());

    /// <summary>
    /// At 10 the first two segments both cover x and the first wins: 5 + 2 * 10 = 25. At 11 only
    /// the exponential one fits, giving 2^11 = 2048, and at 13 the last gives 13^2 + 1 = 170.
    /// Outside the segments the last one is used on either side: 20^2 + 1 = 401 and 0^2 + 1 = 1.
    /// </summary>
    [Theory]
    [InlineData(10, 25)]
    [InlineData(11, 2048)]
    [InlineData(13, 170)]
    [InlineData(20, 401)]
    [InlineData(0, 1)]
    public void ACurveTakesTheFirstCoveringSegmentOrTheLast(int x, double expected) => Assert.Equal(expected, CurveValue.Eval(
    [
        new() { xMin = 1, xMax = 10, CurveType = CurveType.Linear, c = 5, m = 2 },
        new() { xMin = 10, xMax = 12, CurveType = CurveType.Exponential, c = 2, m = 1 },
        new() { xMin = 13, xMax = 14, CurveType = CurveType.ExpXtoMPlusC, c = 1, m = 2 },
    ], x));

    /// <summary>
    /// Exactly 60 seconds still costs as a minute and 61 falls into the next band. A time far
    /// beyond a week gets the week's row, not null.
    /// </summary>
    [Theory]
    [InlineData(0, "minute")]
    [InlineData(60, "minute")]
    [InlineData(61, "ten-minutes")]
    [InlineData(1e9, "week")]
    public void ATimeBandIncludesItsUpperLimit(double seconds, string band) =>
        Assert.Equal(band, design.FindTimeSkipCostBySeconds(seconds)?.Key);

    /// <summary>
    /// An unknown plot and a null key both give null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("l1p5", "l1g1")]
    [InlineData("l2p6", "l2g2")]
    [InlineData("l1p41", null)]
    [InlineData(null, null)]
    public void APlotBelongsToTheGroupThatCoversIt(string? plot, string? group) =>
        Assert.Equal(group, design.FindPlotGroupForPlot(plot)?.PlotGroupId);

    [Fact]
    public void ALocationsOwnMilestonesDisplaceTheSharedOnes()
    {
        CountrySetting country = design.Settings.Countries[0];
        // A row without a LocationId is shared. Location 2 has a row of its own, so it gets level
        // 7 alone and not 7 and 10 together.
        country.PlotMilestones = [new() { Level = 10 }, new() { LocationId = "2", Level = 7 }];

        Assert.Equal(10, Assert.Single(design.FindLocation("1")!.PlotMilestones).Level);
        Assert.Equal(7, Assert.Single(design.FindLocation("2")!.PlotMilestones).Level);
    }

    [Fact]
    public void AnEventHasTheMilestonesOfItsVenue()
    {
        // The event's key differs from its venue's id, so the milestones can only be found by way
        // of VenueId.
        design.Settings.Events = [new() { Key = "event-new", VenueId = "event-beach" }];
        design.Settings.Countries.First(country => country.Id == "event-beach").PlotMilestones =
            [new() { Level = 10 }, new() { LocationId = "event-beach", Level = 7 }];

        Assert.Equal(7, Assert.Single(design.FindLocation("event-new")!.PlotMilestones).Level);
    }

    [Fact]
    public void LookupsLeaveNoGarbage()
    {
        // The first round lets one-time allocations happen, such as caches being filled, so that
        // only the repeated cost is measured.
        LookUp();
        Assert.Equal(0, Garbage.Of(LookUp));

        void LookUp()
        {
            design.FindPlotGroupForPlot("l8p40");
            design.FindStrainLevel(2, "frost");
            design.FindStrainPropertyLevel(2, "frost");
            design.FindManagerLevel(2, "manager-02");
            design.FindManagerUpgradeLevel(2, "manager-02");
            design.FindManagersForCountry("1");
            design.FindLocationPrestige("1", 2);
            design.FindConsumableBoost("none");
            design.FindEvent("event-none");
            design.FindTimeSkipCostBySeconds(1e9);
            CurveValue.Eval("bottlingLevel_1", 80, -1);
        }
    }

    [Fact]
    public void LocalConfigValuesAreReadAsNumbersBooleansOrTexts()
    {
        // Only the first equals sign splits a line, and lines that start with # or have no sign
        // are skipped. "1e5" stays a text while -1.5 becomes a number.
        Assert.Equal(
            new Dictionary<string, object> { ["a"] = "x=y", ["b"] = -1.5, ["c"] = "1e5", ["d"] = true },
            LocalConfig.ParseString("a=x=y\r\n#z=1\nno sign\nb=-1.5\nc=1e5\nd=true"));
        Assert.Throws<FormatException>(() => LocalConfig.ParseString("a=1\na=2"));
    }
}
