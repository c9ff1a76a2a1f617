/*
 * Checks the arrows that point to tables out of view which can be bought or upgraded. A tap on an
 * arrow scrolls the view to its target, and the arrow then rests for a while. The waits between
 * the checks are chosen around that rest.
 */
namespace Greenstack.Tests;

public sealed class ArrowCalloutTests : SpendingTest
{
    /// <summary>
    /// Intersect keeps the order of the banners, so the tests can also check which arrow comes
    /// first.
    /// </summary>
    private static List<string> Arrows =>
    [
        .. AlertBannerController.Required.AlertsBeingShown.Select(alert => alert.Name).Intersect(["Arrow up", "Arrow down"]),
    ];

    [Fact]
    public void TheUpArrowLeadsToATableThatCanBeBoughtAndThenRests()
    {
        PlantTables(1, 1);
        Game.Run(6, frame: 0.1);
        Assert.Empty(Arrows);

        Cash = Table(3).PlotSetting!.UnlockCost;
        Game.Run(0.5);
        Tap("Arrow up");
        Game.RunUntil(() => !ArrowCalloutController.Required.isScrolling);
        // The button must end up clear of the top and bottom 100 units, not merely on the screen.
        Assert.True(Screen.Bounds.Shrink(new Edges(0, 100)).Contains(Table(3).PBB.Button.ScreenRect.Center));
        Assert.True(Table(3).PBB.Button.IsTweening());

        // With the view moved back, the table is out of sight again, but the arrow must stay away
        // until its rest is over.
        View.Owner.Y = 0;
        Game.Run(4, frame: 0.1);
        Assert.Empty(Arrows);
        Game.Run(1.5, frame: 0.1);
        Assert.Equal(["Arrow up"], Arrows);

        ReplantingModeManager.Instance.IsReplanting = true;
        Game.Step();
        Assert.Empty(Arrows);
    }

    [Fact]
    public void TheDownArrowComesLastAndATapStopsItsScroll()
    {
        PlantTables([.. Enumerable.Repeat(50, 10)]);
        Cash = 1e60;
        LookAt(Table(5));
        Game.Run(6, frame: 0.1);
        Assert.Equal(["Arrow up", "Arrow down"], Arrows);

        // Every banner that comes up in play has its place, and the arrows are wide enough for their second picture.
        Assert.Empty(AlertBannerController.Required.AlertsHidden);
        IReadOnlyList<AlertPreset> banners = AlertBannerController.Required.AlertsBeingShown;
        Assert.True(banners[^1].Width > banners[0].Width);

        Tap("Arrow down");
        Assert.True(ArrowCalloutController.Required.isScrolling);
        // A touch anywhere during the scroll hands the view back to the player.
        Game.World.TapAt(Screen.Bounds.Center);

        Assert.False(ArrowCalloutController.Required.isScrolling);
    }
}
