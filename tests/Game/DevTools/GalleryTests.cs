/*
 * Checks the gallery, a screen opened with F1 that shows the game's sprites and widgets as
 * exhibits in tabs and sections. The constructor installs the key and presses it, so each test
 * begins with the gallery open. Some tests work the gallery by taps and keys; others switch it
 * off, build its exhibits on a canvas of their own and inspect what is drawn into the shared
 * picture.
 */
namespace Greenstack.Tests;

public sealed class GalleryTests : WorldTest
{
    /// <summary>
    /// SpriteLog is given a list here because the search test reads the names of drawn sprites from
    /// it.
    /// </summary>
    private readonly DrawList picture = new() { SpriteLog = [] };

    public GalleryTests()
    {
        GalleryKey.Install();
        World.PressKey(Key.F1);
    }

    private static Gallery? Open => World.FindActive<Gallery>();

    [Fact]
    public void TheKeyOpensItAgainAfterTheButtonClosedIt()
    {
        World.Tap("Close");
        Assert.Null(Open);

        World.PressKey(Key.F1);
        Assert.NotNull(Open);

        World.PressKey(Key.F1);
        Assert.Null(Open);
    }

    [Fact]
    public void TheBackKeyClosesTheCloseUpThenTheGalleryAndIsKeptFromTheGame()
    {
        World.Tap("icons/arrow");

        // The first Escape closes only the close-up and the second the gallery. That second press
        // must also be used up, so the game's own input no longer sees the key go down.
        World.PressKey(Key.Escape);
        Assert.NotNull(Open);
        World.PressKey(Key.Escape);
        Assert.Null(Open);
        Assert.False(InputState.Current.WentDown(Key.Escape));
    }

    [Fact]
    public void EveryExhibitCanBeBuiltAndDrawn()
    {
        Gallery gallery = Assert.IsType<Gallery>(Open);
        // With the gallery left on, its own quads would fill the picture and an exhibit that draws
        // nothing would pass.
        gallery.Active = false;
        Canvas stand = World.Root.AddChild(new Canvas());
        IEnumerable<GallerySection> sections = gallery.Tabs.SelectMany(tab => tab.ListSections(gallery));
        foreach (Exhibit exhibit in sections.SelectMany(section => section.Exhibits))
        {
            Widget shown = stand.AddChild(exhibit.Build().Stretch(100));
            World.Step(FrameSeconds, picture);
            Assert.False(picture.Quads.IsEmpty, $"{exhibit.Name} shows nothing.");
            // The exhibit is removed before the next one is built, so that its quads can't count
            // for the next.
            shown.DestroyNow();
        }

        Assert.Empty(SpriteCatalog.Current.MissingNames);
    }

    /// <summary>
    /// An exhibit passes if its picture changes within 90 frames after a tap on its last button,
    /// whether through the tap or because it moves by itself. One without any button would throw at
    /// the index, so such pieces need a place in the list of exceptions.
    /// </summary>
    [Fact]
    public void EverySparePieceIsAtWorkOrAnswersATap()
    {
        string[] needingTheGameOrADrag =
        [
            nameof(ResizeCamButton), nameof(DeselectObjectButton), nameof(SettingsButtonController), nameof(LocLabel),
            nameof(UISheetLabel), nameof(ObjectList), nameof(ItemGrid),
        ];
        Gallery gallery = Assert.IsType<Gallery>(Open);
        IEnumerable<Exhibit> spares = gallery.Tabs.Single(tab => tab.Title == "Spares").ListSections(gallery)
            .SelectMany(section => section.Exhibits)
            .ExceptBy(needingTheGameOrADrag, exhibit => exhibit.Name);
        gallery.Active = false;
        Canvas stand = World.Root.AddChild(new Canvas());
        List<string> dead = [];
        foreach (Exhibit exhibit in spares)
        {
            Widget shown = stand.AddChild(exhibit.Build().Stretch(100));
            // Two seconds let opening animations settle before the picture to compare with is
            // taken.
            Advance(2);
            Quad[] before = Draw();
            World.Tap(shown.FindAllBelow<Button>()[^1]);
            // All stops at the first frame that differs, so only a dead exhibit costs the full 90
            // steps.
            if (Enumerable.Range(0, 90).All(_ => Draw().SequenceEqual(before)))
                dead.Add(exhibit.Name);
            shown.DestroyNow();
        }

        Assert.True(dead.Count == 0, string.Join(", ", dead));

        Quad[] Draw()
        {
            World.Step(FrameSeconds, picture);
            // The quads are copied, because the same draw list is filled again on the next step.
            return [.. picture.Quads];
        }
    }

    [Fact]
    public void OnlyRowsInSightExistAndTheLastCanBeReached()
    {
        Step();
        Gallery gallery = Assert.IsType<Gallery>(Open);
        IReadOnlyList<Exhibit> exhibits = gallery.Sections[0].Exhibits;

        // Position 0 is the bottom of the list: the first exhibit's row must be gone there and the
        // last one within reach of a tap.
        gallery.FindAllBelow<ScrollView>().Single(view => view.Vertical).VerticalPosition = 0;
        Step();

        Assert.DoesNotContain(exhibits[0].Name, gallery.Texts());
        World.Tap(exhibits[^1].Name);
        Assert.Contains(exhibits[^1].Name, World.FindWidget("CloseUp").Texts());
    }

    [Fact]
    public void ASearchLooksThroughAllSectionsOfTheTab()
    {
        World.Tap("Search");
        // Capitals are typed on purpose: brand/logo must be found whatever the case, while
        // icons/arrow, which other tests tap in the freshly opened gallery, must be filtered out.
        InputState.Current.Type("LOGO");
        World.Step(FrameSeconds, picture);

        Assert.Contains(picture.SpriteLog ?? [], drawn => drawn.Sprite.Name == "brand/logo");
        Assert.DoesNotContain("icons/arrow", World.Root.Texts());
    }
}
