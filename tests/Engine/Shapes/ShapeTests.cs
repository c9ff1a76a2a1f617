/*
 * Checks the geometry of colliders, paths and clipping groups with numbers that can be worked out
 * by hand. Each test adds components to the scene root, moves their owners and asks for world
 * positions, hits or draw batches. InGroup builds colliders with a known drawing order, and Sheet
 * draws one quad over the whole view to show which clip applies.
 */
namespace Greenstack.Tests;

public sealed class ShapeTests : WorldTest
{
    private const string Touchable = "Touchable";

    [Fact]
    public void ATurnedBoxHoldsOnlyItsOwnPoints()
    {
        BoxCollider box = World.Root.AddChildWith(new BoxCollider { Size = new Vector2(100, 10), Offset = new Vector2(50, 0) });
        box.Owner.Rotation = 45;
        // A box of 100 by 10 turned by 45 degrees is (100 + 10) / √2, about 77.8, wide.
        Assert.Equal(110 / MathF.Sqrt(2), box.WorldBounds.Width, 0.01f);
        // The offset makes the box run along the diagonal from the owner's position. (60, 60) lies
        // on that line. (60, 10) is within the bounds but about 35 away from the line, and the box
        // reaches only 5.
        Assert.True(box.Contains(new Vector2(60, 60)));
        Assert.False(box.Contains(new Vector2(60, 10)));
        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(box.Contains(box.RandomPointInside())));

        // At zoom 0 the box has no area, so even a point that was inside before must miss.
        box.Owner.Zoom = 0;
        Assert.False(box.Contains(new Vector2(60, 60)));
    }

    [Fact]
    public void TheColliderThatIsDrawnInFrontTakesThePoint()
    {
        // The order of the group counts before the order within it: 2 beats 1 despite the 99. The
        // third collider is in front of both but on another layer, so it is passed over.
        BoxCollider front = InGroup(groupOrder: 2, ownOrder: 0, Touchable);
        BoxCollider back = InGroup(groupOrder: 1, ownOrder: 99, Touchable);
        InGroup(groupOrder: 3, ownOrder: 0, "Floor");
        Assert.Same(front, BoxCollider.At(Vector2.Zero, Touchable));
        front.Owner.Active = false;
        Assert.Same(back, BoxCollider.At(Vector2.Zero, Touchable));
        // The collider is 10 wide around the origin and ends at 5, so 6 misses.
        Assert.Null(BoxCollider.At(new Vector2(6, 0), Touchable));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.05f, 5)]
    [InlineData(0.5f, 50)]
    [InlineData(7, 100)]
    public void APathIsWalkedByLengthHoweverItsAnchorsAreSpaced(float share, float x)
    {
        // The middle anchor sits at a tenth of the length. Half the path must still be x = 50, not
        // that anchor, and shares outside 0 to 1 stop at the ends.
        AnchorPath path = World.Root.AddChildWith(new AnchorPath(new Vector2(0, 0), new Vector2(10, 0), new Vector2(100, 0)));
        path.Owner.Y = 3;
        Assert.Equal(100, path.Length, 0.01f);
        Assert.Equal(0, Vector2.Distance(new Vector2(x, 3), path.PointAt(share)), 0.01f);
    }

    [Fact]
    public void AClippingGroupCutsOffItsMembersAndNothingElse()
    {
        var window = new Rect(10, 20, 30, 40);
        World.Root.AddChildWith(new ClippingGroup(window)).Owner.AddChildWith(new Sheet());
        World.Root.AddChildWith(new Sheet());
        var picture = new DrawList();
        World.Draw(picture);
        Assert.Equal([window, Screen.Bounds], picture.Batches.ToArray().Select(batch => batch.Clip));
    }

    private BoxCollider InGroup(int groupOrder, int ownOrder, string layer)
    {
        // The sorting group sits on a parent of its own, and the member carries a SpriteRenderer
        // beside the collider to give it an order inside the group.
        SceneObject member = World.Root.AddChildWith(new SortingGroup { Order = groupOrder }).Owner.AddChild(new SceneObject());
        member.Add(new SpriteRenderer { Order = ownOrder });
        return member.Add(new BoxCollider { Size = new Vector2(10), Layer = layer });
    }

    /// <summary>Fills the whole view.</summary>
    private sealed class Sheet : Renderer
    {
        private readonly TexturePage page = new("sheet", 1, 1);

        public override void Draw(DrawList list) =>
            list.Add(page, Affine.Identity, Screen.Bounds, Vector2.Zero, Vector2.One, Color.White);
    }
}
