/*
 * Checks the helpers that search and clear the children of scene objects, and the rounding to
 * multiples.
 */
namespace Greenstack.Tests;

public sealed class ObjectExtensionTests : WorldTest
{
    [Fact]
    public void SearchesTellLeavesFromBranchesAndActiveFromInactive()
    {
        SceneObject leaf = new("Icon");
        SceneObject panel = new("Panel") { Children = [leaf] };
        SceneObject root = World.Root.AddChild(new SceneObject("Screen") { Children = [panel, new("Off") { Active = false }] });
        // Panel has a child of its own, so the search by name passes it over and only finds
        // leaves.
        Assert.Null(root.GetChildByName("Panel"));
        Assert.Same(leaf, root.GetChildByName("Icon"));
        Assert.Same(panel, root.GetLastChild(includeInactive: false));
        Assert.Equal("Screen / Panel / Icon", leaf.GetHierarchyPath());
        // The inactive Off comes after the panel and counts as a sibling here, though GetLastChild
        // skipped it above.
        Assert.Equal((true, false), (leaf.IsLastSibling(), panel.IsLastSibling()));
    }

    /// <summary>
    /// Of the three children, the plain object always stays, and the inactive label stays too
    /// unless it is asked for.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void DestroyingByTypeSparesInactiveObjectsUnlessAsked(bool includeInactive, int left)
    {
        SceneObject root = World.Root.AddChild(new SceneObject());
        root.Holding(new Label(), new Label { Active = false }, new SceneObject());
        root.DestroyChildrenOfType<Label>(includeInactive);
        Step();
        Assert.Equal(left, root.Children.Count);
    }

    /// <summary>
    /// 25 lies midway between 20 and 30 and goes to 20, because 2 is even; 35 goes to 40 likewise.
    /// </summary>
    [Theory]
    [InlineData(25, 20)]
    [InlineData(35, 40)]
    [InlineData(26, 30)]
    public void HalvesRoundToTheEvenMultiple(int number, int expected) => Assert.Equal(expected, number.RoundToNearest(10));
}
