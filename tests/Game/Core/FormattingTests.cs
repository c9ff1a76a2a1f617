/*
 * Pins down how amounts, durations and versions are written and read back, mostly as tables of
 * input and expected text. Two tests also load or follow the rules of a language and of the build
 * number.
 */
namespace Greenstack.Tests;

public class FormattingTests : WorldTest
{
    /// <summary>
    /// Amounts below a thousand are written whole and keep the space before the missing suffix;
    /// negative ones show as 0. The suffix is chosen before rounding, so 999,999 becomes 1000 K and
    /// not 1 M.
    /// </summary>
    [Theory]
    [InlineData(-50, 2, "0 ")]
    [InlineData(0.5, 2, "0 ")]
    [InlineData(12.5, 2, "13 ")]
    [InlineData(999.99, 2, "1000 ")]
    [InlineData(1005, 2, "1.01 K")]
    [InlineData(1500, 2, "1.50 K")]
    [InlineData(999_999, 2, "1000 K")]
    [InlineData(2e6, 2, "2 M")]
    [InlineData(2e6, 1, "2.0 M")]
    [InlineData(1_234_567, 0, "1 M")]
    [InlineData(3e18, 2, "3 aa")]
    [InlineData(2e96, 2, "2 ba")]
    [InlineData(1.7e308, 2, "170 ds")]
    [InlineData(double.PositiveInfinity, 1, "NaN NaN")]
    [InlineData(double.NaN, 1, "NaN ")]
    public void Amounts(double value, int precision, string text) => Assert.Equal(text, value.Readable(precision));

    /// <summary>
    /// Unlike Readable, ToFigure rounds first: 999.6 would show as 1000, so it moves on to 1.0 K.
    /// </summary>
    [Theory]
    [InlineData(999.4, 1, "999")]
    [InlineData(999.6, 1, "1.0 K")]
    [InlineData(999_940_000, 1, "999.9 M")]
    [InlineData(999_960_000, 1, "1.0 B")]
    [InlineData(9.99999e95, 2, "1 ba")]
    public void AFigureThatRoundsUpToAThousandTakesTheNextSuffix(double value, int precision, string text) =>
        Assert.Equal(text, value.ToFigure(precision));

    /// <summary>
    /// An unknown suffix is ignored, a number with two points gives 0, and text without a leading
    /// number gives NaN.
    /// </summary>
    [Theory]
    [InlineData(" 1.5 K ", 1500)]
    [InlineData("3aa", 3e18)]
    [InlineData("12xyz", 12)]
    [InlineData("1.5.5k", 0)]
    [InlineData("k5", double.NaN)]
    public void AmountsAreReadBack(string text, double value) => Assert.Equal(value, NumberFormat.Parse(text));

    /// <summary>
    /// Parts that are zero are left out: 173,100 seconds are 2 days, 0 hours and 5 minutes, hence
    /// 2d 5m. A limit of 0 still shows one part. The digital form has no days, so its hours run
    /// past 24.
    /// </summary>
    [Theory]
    [InlineData(90_061, 4, "1d 1h 1m 1s", "1 day 1 hour 1 minute 1 second", "25:01:01")]
    [InlineData(173_100, 2, "2d 5m", "2 days 5 minutes", "48:05:00")]
    [InlineData(97_200, 0, "1d", "1 day", "27:00")]
    [InlineData(3605, 1, "1h", "1 hour", "1:00:05")]
    [InlineData(300, 4, "5m", "5 minutes", "05:00")]
    [InlineData(59.9, 4, "59s", "59 seconds", "59s")]
    [InlineData(0.5, 4, "0.5s", "0.5s", "")]
    [InlineData(-70, 4, "", "", "")]
    [InlineData(double.NaN, 4, "", "", "")]
    public void Durations(double seconds, int maxParts, string brief, string full, string digital)
    {
        TimeSpan t = seconds.ToDuration();
        Assert.Equal(
            (brief, full, digital), (t.ToReadableString(maxParts), t.ToReadableStringLong(maxParts), t.ToDigitalString()));
    }

    [Fact]
    public void FiguresFollowThePlayersLanguage()
    {
        LocalizationData.TryTake(LocalizationData.DefaultTextData(SupportedLanguage.French), SupportedLanguage.French);
        Assert.Equal("2j 3h", TimeSpan.FromHours(51).ToReadableString());

        var saving = new Booster { BoosterType = BoosterTypes.UpgradeCost, BoosterEffect = 0.2f };
        // French puts a no-break space before the percent sign, and a lower cost shows as a minus.
        Assert.Equal("-20\u00a0%", AbilityTexts.GetBoostValueLabel(saving, ManagerRoles.StockRoom));
    }

    /// <summary>
    /// The unit's case doesn't matter, a bare number means seconds, and unreadable text gives 0.
    /// </summary>
    [Theory]
    [InlineData("5m", 300)]
    [InlineData("2H", 7200)]
    [InlineData("1.5d", 129_600)]
    [InlineData("45", 45)]
    [InlineData("abc", 0)]
    public void ShortDurationsAreRead(string text, float seconds) =>
        Assert.Equal(seconds, TimeManager.SecondsFromShortTimeString(text));

    /// <summary>
    /// Major times 100 plus minor: 1.7.3 gives 107, with the third part dropped. A version that
    /// can't be parsed gives an empty text.
    /// </summary>
    [Theory]
    [InlineData("1.7.3", "107")]
    [InlineData("10.0", "1000")]
    [InlineData("1.0+abc", "")]
    public void TheDesignDataVersionFollowsTheBuilds(string version, string expected) =>
        Assert.Equal(expected, BuildInfoManager.ConfigLoadVersionOf(BuildInfoManager.ParseVersion(version)));
}
