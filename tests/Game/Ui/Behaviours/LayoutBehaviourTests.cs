/*
 * Checks components that place, size or order objects by comparing coordinates with sums that can
 * be done by hand. Some tests let the world step so that the component updates itself, others call
 * Refresh or rely on the component being attached. Inactive children matter in several of them, as
 * they may or may not take up room.
 */
namespace Greenstack.Tests;

public sealed class LayoutBehaviourTests : WorldTest
{
    [Theory]
    [InlineData(true, new float[] { 0, -120, -180 }, 230)]
    [InlineData(false, new float[] { 0, -10, -70 }, 120)]
    public void RowsOfDifferentHeightsAreStacked(bool isFirstActive, float[] places, float height)
    {
        Widget[] rows = [.. new[] { 100, 50, 50 }.Select(tall => new Widget().At(0, 0, 10, tall))];
        rows[0].Active = isFirstActive;
        var layout = new VerticalLayoutVariableHeight { direction = VerticalLayoutVariableHeight.Direction.DOWN, spacing = 10 };
        Widget stack = World.Root.AddChild(new Widget().Holding(rows).With(layout));
        // The second row lies at 120: 100 for the first row and two spacings of 10. The third lies
        // 50 + 10 lower at 180, and its own 50 make 230. An inactive first row drops its height
        // and one spacing, 110 in all.
        Assert.Equal(places, rows.Select(row => row.AnchoredPosition.Y));
        Assert.Equal(height, stack.Height);
    }

    [Fact]
    public void AWidgetFollowsItsChildrenAsTheyComeAndGo()
    {
        Widget list =
            World.Root.AddChild(new Widget().With(new RectTSizeFromChildren { ResizeVertical = true, padding = new(0, 4) }));
        Step();
        // An empty list keeps its padding of 4. With children it is 20 + 30 + 4 = 54; the inactive
        // 99 does not count, and the width stays unset because only the vertical side is resized.
        Assert.Equal(4, list.Height);
        list.Holding(new Widget().Sized(20), new Widget().Sized(30), new Widget { Active = false }.Sized(99));
        Step();
        Assert.Equal((null, 54), (list.Width, list.Height));
    }

    [Theory]
    [InlineData(false, new float[] { 0, 2, 2 })]
    [InlineData(true, new float[] { 0, 2, 4 })]
    public void FixedSpacingSkipsInactiveChildrenUnlessAsked(bool includeInactive, float[] places)
    {
        var row = new SceneObject { Children = [new(), new() { Active = false }, new() { Y = 7 }] };
        row.Add(new TransformFixedSpacing { Spacing = new Vector2(2, 0), IncludeInactive = includeInactive }).Refresh();
        // Without includeInactive the hidden child is still placed at 2 but does not use up the
        // place, so the next one lands there too. The Y of 7 is kept, as only X is spaced.
        Assert.Equal(places, row.Children.Select(child => child.X));
        Assert.Equal(7, row.Children[2].Y);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AFittedColliderCoversTheSpritesAtAnyScale(float zoom)
    {
        FitColliderToChildren fitter = World.Root.AddChildWith(new FitColliderToChildren());
        (fitter.Owner.Position, fitter.Owner.Zoom) = (new Vector2(100, 100), zoom);
        foreach (float y in new[] { 0, 40 })
            fitter.Owner.AddChildWith(new SpriteRenderer(new Sprite("tile", new Rect(0, 0, 10, 10)))).Owner.Y = y;
        fitter.Refresh();
        BoxCollider box = fitter.Owner.GetOrAddComponent<BoxCollider>();
        // Sprites of 10 by 10 at 0 and 40 span 10 by 50. Zoom 2 must double that once, to 20 by
        // 100, and not twice.
        Assert.Equal(new Rect(100, 100, 10 * zoom, 50 * zoom), box.WorldBounds);

        fitter.Owner.DestroyChildrenImmediate();
        fitter.Refresh();
        Assert.Equal(default, box.LocalBounds);
    }

    /// <summary>
    /// The limit lies between 1080 / 1468, about 0.7357, and 1080 / 1469, about 0.7352.
    /// </summary>
    [Theory]
    [InlineData(1468, true)]
    [InlineData(1469, false)]
    public void AWideViewCountsAsATablet(float height, bool expected) =>
        Assert.Equal(expected, TabletResolution.IsTabletShape(new Vector2(1080, height)));

    [Fact]
    public void AnchorsAndFollowersKeepUpWithinTheFrame()
    {
        Camera camera = World.Root.AddChildWith(new Camera());
        camera.Owner.Add(new MainCamWidth(10));
        SceneObject corner = World.Root.AddChildWith(new ScreenPointAnchor { ViewportPosition = Vector2.One }).Owner;
        SceneObject follower =
            World.Root.AddChildWith(new TransformFollowTarget { Target = corner, Offset = Vector2.UnitY }).Owner;
        camera.Owner.TweenY(100, 0);
        // A single step has to carry the camera's move to the corner and from there to the
        // follower, so the order of updates matters. The corner lies 8.5 above the camera's 100,
        // the follower 1 higher.
        Step();
        Assert.Equal(108.5f, corner.Y, 0.001f);
        Assert.Equal(109.5f, follower.Y, 0.001f);

        corner.DestroyNow();
        Step();
        // With its target destroyed the follower stays where it was.
        Assert.Equal(109.5f, follower.Y, 0.001f);
    }

    [Fact]
    public void ALockedObjectReturnsToItsPlace()
    {
        SceneObject locked = new SceneObject().With(new GetSiblings { DefaultSiblings = 1 });
        // The locked object is added third, at index 2, and must end at its default index of 1.
        World.Root.AddChild(new SceneObject { Children = [new(), new(), locked], Components = [new LockHierarchy(locked)] });
        Step(3);
        Assert.Equal(1, locked.SiblingIndex);
    }
}
