using Greenstack.Game;

namespace Greenstack.Tests;

public sealed class GalleryTests : IDisposable
{
    private const double Frame = 1.0 / 60;

    private readonly World world = new();
    private readonly DrawList picture = new() { SpriteLog = [] };

    public GalleryTests()
    {
        GalleryKey.Install();
        world.PressKey(Key.F1);
    }

    private static Gallery? Open => World.FindActive<Gallery>();

    public void Dispose() => world.Dispose();

    [Fact]
    public void TheKeyOpensItAgainAfterTheButtonClosedIt()
    {
        world.Tap("Close");
        Assert.Null(Open);

        world.PressKey(Key.F1);
        Assert.NotNull(Open);

        world.PressKey(Key.F1);
        Assert.Null(Open);
    }

    [Fact]
    public void EveryExhibitCanBeBuiltAndDrawn()
    {
        Gallery gallery = Assert.IsType<Gallery>(Open);
        gallery.Active = false;
        Canvas stand = world.Root.AddChild(new Canvas());
        foreach (Exhibit exhibit in gallery.Tabs.SelectMany(tab => tab.ListSections(gallery)).SelectMany(section => section.Exhibits))
        {
            Widget shown = stand.AddChild(exhibit.Build().Stretch(100));
            world.Step(Frame, picture);
            Assert.False(picture.Quads.IsEmpty, $"{exhibit.Name} shows nothing.");
            shown.DestroyNow();
        }

        Assert.Empty(SpriteCatalog.Current.MissingNames);
    }

    [Fact]
    public void OnlyRowsInSightExistAndTheLastCanBeReached()
    {
        world.Step(Frame);
        Gallery gallery = Assert.IsType<Gallery>(Open);
        IReadOnlyList<Exhibit> exhibits = gallery.Sections[0].Exhibits;

        gallery.FindAllBelow<ScrollView>().Single(view => view.Vertical).VerticalPosition = 0;
        world.Step(Frame);

        Assert.DoesNotContain(exhibits[0].Name, gallery.Texts());
        world.Tap(exhibits[^1].Name);
        Assert.Contains(exhibits[^1].Name, world.FindWidget("CloseUp").Texts());
    }

    [Fact]
    public void ASearchLooksThroughAllSectionsOfTheTab()
    {
        world.Tap("Search");
        InputState.Current.Type("LOGO");
        world.Step(Frame, picture);

        Assert.Contains(picture.SpriteLog ?? [], drawn => drawn.Sprite.Name == "brand/logo");
        Assert.DoesNotContain("icons/arrow", world.Root.Texts());
    }
}
