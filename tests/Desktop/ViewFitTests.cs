/*
 * Checks where ViewFit puts the first window on a display and the view inside a window.
 */
using Greenstack.Desktop;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

public sealed class ViewFitTests
{
    /// <summary>
    /// In the third case a height of 960 gives a width of 960 * 9 / 16 = 540, and centring gives
    /// (1920 - 540) / 2 = 690 and (1040 - 960) / 2 = 40.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 0, 0, 540, 960)]
    [InlineData(1080, 1920, 0, 0, 1080, 1920)]
    [InlineData(1920, 1040, 690, 40, 540, 960)]
    [InlineData(1366, 728, 494, 28, 378, 672)]
    public void TheFirstWindowFillsAPortraitDisplayAndLeavesRoomOnOthers(
        int across, int down, int x, int y, int width, int height) =>
        Assert.Equal(new Rectangle(x, y, width, height), ViewFit.FirstWindow(new Rectangle(0, 0, across, down)));

    /// <summary>
    /// At 1001 by 640 the height decides: 360 wide, with 320.5 beside it cut to 320. At 540 by 1200
    /// the width decides.
    /// </summary>
    [Theory]
    [InlineData(1001, 640, 320, 0, 360, 640)]
    [InlineData(540, 1200, 0, 120, 540, 960)]
    public void TheViewKeepsItsShapeInTheMiddleOfTheWindow(int across, int down, int x, int y, int width, int height) =>
        Assert.Equal(new Rectangle(x, y, width, height), new ViewFit(across, down).Area);
}
