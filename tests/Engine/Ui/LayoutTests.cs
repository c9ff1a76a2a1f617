/*
 * Checks the places and sizes that containers give their children, with sums that can be done by
 * hand. Show puts a widget on a canvas and runs a step, which has to happen before sizes are read.
 * Positions are given from the upper left, whereas ScreenRect counts upwards from the bottom of a
 * screen 960 high.
 */
namespace Greenstack.Tests;

public sealed class LayoutTests : WorldTest
{
    [Fact]
    public void PlacesAreMeasuredFromTheUpperLeft()
    {
        Widget corner = Box(40, 20).At(10, 30);
        Widget pinned = Box(40, 20).Pin(Anchor.BottomRight, -5, -6);
        Widget stretched = new Widget().Stretch(new Edges(1, 2, 3, 4));
        Show(new Widget { Children = [corner, pinned, stretched] }.At(100, 60, 200, 100));

        // The top edge is 60 + 30 = 90 below the top of the screen and the box is 20 high, so its
        // bottom is at 960 - 110 = 850.
        Assert.Equal(new Rect(110, 850, 40, 20), corner.ScreenRect);
        Assert.Equal(new Rect(255, 806, 40, 20), pinned.ScreenRect);
        // The edges are left, top, right and bottom: the width is 200 - 1 - 3 and the height 100 -
        // 2 - 4.
        Assert.Equal(new Rect(101, 804, 196, 94), stretched.ScreenRect);
    }

    [Fact]
    public void AColumnFollowsItsActiveFlowingChildren()
    {
        bool isShown = true;
        Widget last = Box(50, 30);
        Column column = Show(new Column
        {
            Gap = 10,
            Padding = 5,
            Children = [Box(100, 20), Box(200, 40).ShownWhen(() => isShown), Box(500, 500).At(0, 0), last],
        }.At(0, 0));
        // The width is 200 plus twice the padding. The height is 20 + 40 + 30, two gaps and the
        // padding, 120 in all. The box placed with At does not count.
        Assert.Equal(new Vector2(210, 120), column.Size);

        isShown = false;
        Step();
        // The hidden child takes its gap along: 20 + 30 + 10 + 10 = 70. The last box is centred at
        // (110 - 50) / 2 = 30.
        Assert.Equal(new Vector2(110, 70), column.Size);
        Assert.Equal(new Rect(30, 895, 50, 30), last.ScreenRect);
    }

    [Fact]
    public void FlexibleChildrenShareWhatIsLeft()
    {
        Widget one = new Widget().Flexible();
        Widget three = new Widget().Flexible(3);
        Show(new Row { Gap = 10, Children = [Box(80, 20), one, three] }.At(0, 0).Wide(300));

        // 300 - 80 - 2 * 10 leaves 200, shared one to three as 50 and 150.
        Assert.Equal((90, 50), (one.ScreenRect.Left, one.Size.X));
        Assert.Equal((150, 150), (three.ScreenRect.Left, three.Size.X));
    }

    [Fact]
    public void AListShrinksToFitAWindowOfMaximumHeight()
    {
        var list = new ScrollView(Box(100, 900));
        var head = new Row { Children = [Box(50, 50), new Spacer()] };
        Show(new Column { MaxHeight = 300, Children = [head, new Widget { Children = [list] }, Box(100, 50)] }.At(0, 0));

        // The two fixed rows leave 300 - 50 - 50 = 200 for the list, so 700 of its 900 can be
        // scrolled. Content hidden by scrolling does not count as an overflow.
        Assert.Equal(200, list.Size.Y, 0.01);
        Assert.Equal(700, list.Range.Y, 0.01);
        Assert.Empty(World.Root.FindOverflows());
    }

    [Fact]
    public void AGridCentresItsLastRow()
    {
        Widget last = new();
        Grid grid = Show(new Grid
        {
            CellSize = new Vector2(100, 50),
            Gap = new Vector2(10, 20),
            Justify = Alignment.Center,
            Children = [new Widget(), new Widget(), last],
        }.At(0, 0));

        // Two columns and two rows with their gaps. The single cell of the last row starts at (210
        // - 100) / 2 = 55.
        Assert.Equal(new Vector2(210, 120), grid.Size);
        Assert.Equal(new Rect(55, 840, 100, 50), last.ScreenRect);
    }

    [Fact]
    public void AnAnimatedShiftSurvivesALayout()
    {
        Widget first = Box(10, 10);
        Widget second = Box(10, 10);
        Show(new Row { Children = [first, second] }.At(0, 0));

        // Moves the widget away from its laid-out place. The wider neighbour then forces a new
        // layout, which puts it at 30 and must keep the 7.
        second.X += 7;
        first.Width = 30;
        Step();

        Assert.Equal(37, second.ScreenRect.Left);
    }

    [Fact]
    public void TheOverflowCheckNamesWhatSticksOut()
    {
        // Two boxes of 60 need 120 in a row of 100, so only the second one crosses the edge.
        Show(new Row { Children = [Box(60, 10), Box(60, 10).Named("Wide")] }.At(0, 0, 100, 10));

        Assert.Contains("Wide", Assert.Single(World.Root.FindOverflows()));
    }

    private static Widget Box(float width, float height) => new Widget().Sized(width, height);

    private T Show<T>(T widget)
        where T : Widget
    {
        World.Root.AddChild(new Canvas { Children = [widget] });
        Step();
        return widget;
    }
}
