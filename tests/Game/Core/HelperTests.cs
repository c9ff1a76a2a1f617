/*
 * Covers small helpers that stand alone: weighted picks, link queries, colours and the opening of
 * web addresses.
 */
namespace Greenstack.Tests;

public class HelperTests : WorldTest
{
    [Fact]
    public void AWeightedPickFollowsTheWeights()
    {
        // A fixed seed makes the draws repeatable. Weights of 1 and 3 let about 3000 of the 4000
        // picks be 3, and the range allows 120 either way.
        Dice.Seed(7);
        int[] weights = [1, 0, 3];
        int[] picks = [.. Enumerable.Range(0, 4000).Select(_ => weights.WeightedRandom(weight => weight))];

        Assert.DoesNotContain(0, picks);
        Assert.InRange(picks.Count(pick => pick == 3), 2880, 3120);
        // When no item has any weight, the last one is picked.
        Assert.Equal(3, weights.WeightedRandom(_ => 0));
        Assert.Null(Array.Empty<string>().Random());
    }

    /// <summary>
    /// The first refBy wins, a plus is read as a space and %2B as a plus, a value with a second
    /// equals sign becomes empty, and the part after # is dropped.
    /// </summary>
    [Fact]
    public void ALinksQuerySurvivesWhateverIsInIt() => Assert.Equal(
        new Dictionary<string, string> { ["refBy"] = "abc d+", ["flag"] = "", [""] = "", ["a"] = "", ["b"] = "2" },
        QueryStringParser.ParseUrlParams("game://open?refBy=abc+d%2B&flag&&&a=1=2&refBy=second&b=2#top"));

    [Fact]
    public void ColoursGoToTextAndBack()
    {
        Assert.Equal("#80FF00", ColorHelper.ColorToHex(ColorHelper.HexToColor("#80ff00AA")));
        Assert.Throws<FormatException>(() => ColorHelper.HexToColor("#80ff0"));
        Assert.Throws<FormatException>(() => ColorHelper.HexToColor("80ffzz"));
    }

    [Theory]
    [InlineData("https://example.org/game", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/usr/bin/calc", false)]
    [InlineData("", false)]
    public void OnlyWebAddressesAreOpened(string address, bool isOpened)
    {
        var browser = new RecordingLinkOpener();
        World.Provide<ILinkOpener>(browser);

        Assert.Equal(isOpened, SystemBrowser.Open(address));
        Assert.Equal(isOpened, browser.Opened.Count > 0);
    }
}
