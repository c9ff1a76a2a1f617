/*
 * Checks the order in which World.Draw draws sprites and which of them it leaves out. The tests
 * build a small tree of named sprites, draw it into a DrawList that keeps a log, and compare the
 * names in the order of drawing.
 */
namespace Greenstack.Tests;

public class DrawOrderTests : WorldTest
{
    [Fact]
    public void DrawingFollowsLayerThenOrderThenTreeAndKeepsGroupsTogether()
    {
        // To the outside the group counts as a whole with order 1; the 99 and -99 only sort its
        // children among themselves.
        SceneObject group = World.Root.AddChild(new SceneObject
        {
            Components = [new SortingGroup { Order = 1 }],
            Children = [Thing("inner top", order: 99), Thing("inner", order: -99)],
        });
        // The layer outweighs the order, so this comes last in spite of its -5.
        World.Root.AddChild(Thing("foreground", order: -5, SortingLayer.Foreground));
        World.Root.AddChild(Thing("over the group", order: 2));
        World.Root.AddChild(Thing("first"));
        SceneObject second = World.Root.AddChild(Thing("second"));
        Assert.Equal(["first", "second", "inner", "inner top", "over the group", "foreground"], Drawn());

        // With equal layer and order the place in the tree decides, so this swaps first and
        // second.
        second.SetSiblingIndex(0);
        // Outside the group its 99 counts against all the others, which puts it after the 2 but
        // still before the foreground layer.
        group.Children[0].SetParent(World.Root);

        Assert.Equal(["second", "first", "inner", "over the group", "inner top", "foreground"], Drawn());
    }

    [Fact]
    public void OnlyWhatTheCameraSeesIsDrawn()
    {
        Camera camera = World.Root.AddChildWith(new Camera());
        World.Root.AddChild(Thing("ground"));
        World.Root.AddChild(Thing("roof")).Y = 2000;
        Assert.Equal(["ground"], Drawn());

        // Now the roof is 400 units from the camera and the ground 1600, so they change roles.
        camera.Owner.Y = 1600;

        Assert.Equal(["roof"], Drawn());
    }

    private static SceneObject Thing(string name, int order = 0, SortingLayer layer = SortingLayer.Default) => new(name)
    {
        Components = [new SpriteRenderer(new Sprite(name, new Rect(0, 0, 10, 10))) { Order = order, Layer = layer }],
    };

    private IEnumerable<string> Drawn()
    {
        // The log has to be set before drawing, which fills it.
        var list = new DrawList { SpriteLog = [] };
        World.Draw(list);
        return list.SpriteLog.Select(entry => entry.Sprite.Name);
    }
}
