/*
 * Checks how list controllers fill, reuse and size their items, and how a toggle picks one child.
 * WordList turns each word into a 100 by 80 widget named after it, so the tests can read the
 * result of a Refresh from the names of the column's children. World and Step come from the
 * WorldTest base; a test steps only where layout or removal needs a frame.
 */
namespace Greenstack.Tests;

public sealed class ListTests : WorldTest
{
    [Fact]
    public void AListReusesItsItemsAndDropsTheSurplusAtOnceEvenWhileHidden()
    {
        var list = new WordList { Words = ["a", "b", "c"] };
        Column column = new Column { Active = false }.With(list);
        // No frame is stepped in this test, so both refreshes must finish their work within the
        // call, although the column is inactive.
        list.Refresh();
        Widget first = list.currentDisplayItems[0];

        list.Words = ["x", "y"];
        list.Refresh();

        Assert.Equal(["x", "y"], column.AllChildren().Select(item => item.Name));
        Assert.Same(first, list.currentDisplayItems[0]);
    }

    [Fact]
    public void AnItemThatRemovedItselfIsReplaced()
    {
        var list = new WordList { Words = ["a", "b"] };
        Column column = new Column().With(list);
        list.Refresh();

        list.currentDisplayItems[0].Destroy();
        list.Refresh();
        Step();

        Assert.Equal(["a", "b"], column.AllChildren().Select(item => item.Name));
    }

    [Fact]
    public void TheScrollIsResetWhenTheFrameHasBeenLaidOut()
    {
        var list = new WordList { Words = ["a", "b", "c", "d"], ResetScrollOnRefresh = true };
        ScrollView view = new ScrollView(new Column().With(list)).At(0, 0, 100, 100);
        World.Root.AddChild(new Canvas().Holding(view));

        list.Refresh();
        // Refresh alone can't move the scroll, as the new height isn't known before layout. Four
        // items of 80 make 320, and less the 100 of the view that leaves 220.
        Assert.Equal(0, view.Scroll.Y);
        Step();

        Assert.Equal(220, view.Scroll.Y);
    }

    [Theory]
    [InlineData(350, 400)]
    [InlineData(90, 50)]
    public void TheOrganizerCountsRowsUnlessNoItemFits(float width, float height)
    {
        var list = new WordList { Words = ["a", "b", "c", "d", "e", "f", "g"] };
        Widget content = new Widget().At(0, 0, width, 50).With(list);
        World.Root.AddChild(new Canvas().Holding(content));
        list.Refresh();

        // The items must exist before this call, which sizes by their number. At a width of 90 not
        // even one item of 100 fits, and the height stays at its initial 50.
        content.Add(new UIListControllerOrganizer(content, content)).ResizeRectByItemAmount();
        Step();

        Assert.Equal(height, content.Height);
    }

    [Theory]
    [InlineData("c", "c")]
    [InlineData("nobody", null)]
    public void AToggleShowsOnlyTheChildAskedFor(string asked, string? shown)
    {
        var parent = new SceneObject { Children = [new("a"), new("b"), new("c")] };
        TransformToggle toggle = parent.Add(new TransformToggle());

        toggle.Show(asked);

        // SingleOrDefault throws if several children are active, so this also proves that the
        // others were switched off.
        Assert.Equal(shown, parent.AllChildren().SingleOrDefault(child => child.Active)?.Name);
        Assert.Equal(shown, toggle.activeContentName);
    }

    private sealed class WordList() : UIListController<Widget, string>(() => new Widget().Sized(100, 80))
    {
        public string[] Words { get; set; } = [];

        public override IReadOnlyList<string> GetDataItems() => Words;

        public override void RefreshDisplayItem(Widget displayItem, string dataItem) => displayItem.Name = dataItem;
    }
}
