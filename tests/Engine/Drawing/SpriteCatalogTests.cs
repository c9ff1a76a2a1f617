/*
 * Checks how SpriteCatalog finds sprites, loads their art and lets it go again. Get gives a sprite
 * with its measures at once; its pixels belong to an atlas page that loads later once EnablePixels
 * is called, and come without delay otherwise. A hold keeps art loaded, and stepping the world
 * moves loading, fading and freeing along. MemoryStreams take the place of textures on a graphics
 * device, so a test can read pixels from them and see by CanRead whether a texture has been freed.
 */
namespace Greenstack.Tests;

public sealed class SpriteCatalogTests : IDisposable
{
    /// <summary>
    /// Declared before the catalog because initialisers run in this order, and Current is to be
    /// read once the world exists.
    /// </summary>
    private readonly World world = new();
    private readonly SpriteCatalog catalog = SpriteCatalog.Current;

    public void Dispose() => world.Dispose();

    [Fact]
    public void MeasuresAndRegionsComeWithoutPixels()
    {
        Sprite alert = catalog.Get("ui/alert-big");
        Sprite room = catalog.Get("dispensary/room");

        Assert.Equal(new Edges(66, 31, 10, 31), alert.Slice);
        Assert.Equal(new Edges(68, 4, 12, 9), alert.Padding);
        // Bounds include the bleed, so it has to be taken off to get the visible size.
        Assert.Equal(new Vector2(78, 62), alert.Bounds.Shrink(alert.Bleed).Size);
        Assert.Equal(new Rect(-80, 66, 160, 37), catalog.Get("goods/crate-1-lid").Bounds);
        Assert.Null(room.Slice);
        // Both names lead to one and the same object, so its art is not kept twice.
        Assert.Same(catalog.Get("icons/cash"), catalog.Get("Icon-Cash"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AllIconsAndTheWhiteSpriteShareOnePage(float pixelsPerUnit)
    {
        // Set before the step, in which the catalog takes notice of the new density.
        Screen.PixelsPerUnit = pixelsPerUnit;
        world.Step(0.1);

        // Sprites on one page can be drawn in one batch; the close-ups are left out of this rule.
        Assert.All(
            catalog.Names.Where(name => name.Split('/')[0] is "icons" && !name.EndsWith("-close-up", StringComparison.Ordinal)),
            name => Assert.Same(RegionOf(Sprite.White).Page, RegionOf(catalog.Get(name)).Page));
    }

    /// <summary>
    /// With a view 960 units high, 2008 pixels make about 2.09 per unit and still get the art for
    /// 2, while 2160 make 2.25 and get the art for 3.
    /// </summary>
    [Theory]
    [InlineData(2008, 2)]
    [InlineData(2160, 3)]
    public void AWindowAsHighAsA4KDisplayGetsTheFineArtButTheFirstWindowThereDoesNot(int height, int pixelsPerUnit)
    {
        Screen.PixelsPerUnit = height / Screen.Height;
        world.Step(0.1);

        SpriteRegion room = RegionOf(catalog.Get("dispensary/room"));
        // The share of the page that the region covers, times the page's width, gives its width in
        // pixels; divided by its width in units, that is the density of the art.
        Assert.Equal(pixelsPerUnit, (room.UvMax.X - room.UvMin.X) * room.Page.Width / room.Area.Width, tolerance: 0.01);
    }

    [Fact]
    public void AMissingSpriteShowsAPlaceholderAndStaysMissing()
    {
        Sprite missing = catalog.Get("no/such");

        Assert.NotNull(RegionOf(missing).Page.PendingPixels);
        Assert.Same(missing, catalog.Get("no/such"));
        // Find admits that the sprite is missing, whereas Get hands out the placeholder.
        Assert.Null(catalog.Find("no/such"));
        // Asked for twice, the name is listed once.
        Assert.Equal(["no/such"], catalog.MissingNames);
    }

    [Fact]
    public void ReplacedArtPassesItsTexturesToItsSuccessorAndFreesTheRest()
    {
        catalog.EnablePixels();
        AtlasHold old = catalog.Hold("look-1", "brand/icon-32", "brand/logo");
        FinishLoading();
        // The streams are fetched now because the old art's pages can't be reached by name once it
        // has made way.
        MemoryStream room = TextureOf("dispensary/room");
        MemoryStream icon = TextureOf("brand/icon-32");
        MemoryStream logo = TextureOf("brand/logo");

        using AtlasHold next = catalog.Hold("look-2", "brand/logo");
        // Comes after the new hold, so that the logo, which both holds name, is not let go in
        // between.
        old.MakeWay();
        FinishLoading();

        // The very same stream now serves the new look's room, so the texture was handed on and
        // not made anew.
        Assert.Same(room, TextureOf("dispensary/room-2"));
        // The icon alone is freed: the room's texture was taken over and the logo is still held.
        Assert.Equal((true, false, true), (room.CanRead, icon.CanRead, logo.CanRead));
    }

    [Fact]
    public void AnUnusedAtlasIsFreedUnlessItIsHeldOrTheWindowIsHidden()
    {
        catalog.EnablePixels();
        Sprite sprite = catalog.Get("brand/icon-32");
        // Nothing is loaded yet, and asking for the region is what sets the loading off.
        Assert.Null(sprite.Region);
        FinishLoading();
        MemoryStream texture = TextureOf(sprite.Name);

        // Sixty seconds are enough to free unused art, as the last part shows, so only the hold
        // can have kept it here.
        using (catalog.Hold("brand/icon-32"))
            Pass(seconds: 60);
        Assert.True(texture.CanRead);

        // The hold is gone by now. What keeps the texture is that the window is out of sight.
        world.IsOutOfSight = true;
        Pass(seconds: 60);
        Assert.True(texture.CanRead);

        world.IsOutOfSight = false;
        Pass(seconds: 60);
        Assert.False(texture.CanRead);
        Assert.Null(sprite.Region);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACurtainShowsNothingUntilAllBehindItHasCome(bool isArtLate)
    {
        if (isArtLate)
        {
            catalog.EnablePixels();
            // Loads what is already wanted, so that only the things behind the curtain can be
            // late.
            FinishLoading();
        }

        world.Root.AddChild(new Canvas().Holding(new Curtain().Holding(new Label("a"), new Image("brand/icon-32"))));
        var list = new DrawList();

        world.Step(0.01, list);
        // The two quads are the letter and the picture. While the picture is missing, the letter
        // is kept back too.
        Assert.Equal(isArtLate ? 0 : 2, list.Quads.Length);

        FinishLoading();
        // The step is long enough for the fade to finish, hence plain white in both quads.
        world.Step(0.2, list);
        Assert.Equal([Color.White, Color.White], list.Quads.ToArray().Select(quad => quad.Color));
    }

    [Fact]
    public void APictureThatLoadsLateFadesIn()
    {
        catalog.EnablePixels();
        FinishLoading();
        world.Root.AddChild(new Canvas().Holding(new Image("brand/icon-32")));
        var list = new DrawList();
        world.Step(0.01, list);
        FinishLoading();

        world.Step(0.01, list);
        // At the first step after loading the picture is there, but still partly transparent.
        Assert.InRange(list.Quads[0].Color.A, 1, 200);

        // Fifteen steps of 0.02 seconds give the fade 0.3 seconds to finish.
        for (int frame = 0; frame < 15; frame++)
            world.Step(0.02, list);
        Assert.Equal(Color.White, list.Quads[0].Color);
    }

    [Fact]
    public void AHoldReportsWhenItsArtIsLoaded()
    {
        catalog.EnablePixels();
        using AtlasHold hold = catalog.Hold("boot", "look-2");
        Assert.False(hold.IsDone);
        // Progress must not reach 1 before IsDone, or a loading bar would look full too early.
        Assert.InRange(hold.Progress, 0, 0.999f);

        FinishLoading();

        Assert.True(hold.IsDone);
        Assert.Equal(1, hold.Progress);
        // Shows that holding a look loads the sprites that belong to it.
        Assert.NotNull(catalog.Get("growroom/wall-2").Region);
    }

    [Fact]
    public void ADenserWindowGetsFinerPixelsWithoutAGap()
    {
        catalog.EnablePixels();
        Sprite sprite = catalog.Get("brand/icon-32");
        using AtlasHold hold = catalog.Hold(sprite.Name);
        FinishLoading();
        MemoryStream coarse = TextureOf(sprite.Name);
        int coarseWidth = RegionOf(sprite).Page.Width;

        Screen.PixelsPerUnit = 3;
        // Stops between reading and uploading, when the finer pixels are in memory but not yet in
        // a texture. That is the moment in which a gap could show.
        Assert.True(SpinWait.SpinUntil(IsSomethingRead, TimeSpan.FromMinutes(1)));
        Assert.Same(coarse, TextureOf(sprite.Name));
        Assert.True(coarse.CanRead);
        FinishLoading();

        Assert.True(RegionOf(sprite).Page.Width > coarseWidth * 1.4);
        // The coarse texture is freed only after the finer one has replaced it.
        Assert.False(coarse.CanRead);
    }

    [Fact]
    public void AFillIsSolidBeyondItsEdgesSoThatTilesShowNoSeam()
    {
        catalog.EnablePixels();
        FinishLoading();
        SpriteRegion white = RegionOf(Sprite.White);
        // V grows downwards in a page while UvMin belongs to the sprite's lower edge, so the step
        // in V is negative. Subtracted from UvMin and added to UvMax, it lands half a pixel
        // outside the region.
        var halfPixel = new Vector2(0.5f / white.Page.Width, -0.5f / white.Page.Height);

        Assert.Equal(Color.White, PixelAt(white.Page, white.UvMin - halfPixel));
        Assert.Equal(Color.White, PixelAt(white.Page, white.UvMax + halfPixel));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.5f)]
    [InlineData(0.35f)]
    public void IconsAreDrawnFromTexturesThatFitTheirSizeOnTheScreen(float zoom)
    {
        var list = new DrawList();
        list.Begin(Affine.Identity);
        foreach (Sprite icon in new[] { catalog.Get("icons/gem"), catalog.Get("icons/gem").Grey })
        {
            // The icon is made smaller in two ways, here by the transform and below by the target
            // rectangle. Two icons drawn in two ways make the four quads.
            list.Add(icon, Affine.At(Screen.Bounds.Center, zoom: zoom), Color.White);
            list.Add(icon, Affine.At(Screen.Bounds.Center), Affine.At(Vector2.Zero, zoom: zoom).Apply(icon.Bounds), Color.White);
        }

        Assert.Equal(4, list.Quads.Length);
        foreach (Batch batch in list.Batches)
        {
            // Texture pixels across the quad, divided by its width on the screen. Below 1 the icon
            // would blur, and far above it would flicker.
            foreach (Quad quad in list.Quads.Slice(batch.First, batch.Count))
                Assert.InRange((quad.UvMax.X - quad.UvMin.X) * batch.Page.Width / quad.Place.AxisX.Length(), 1, 3);
        }
    }

    [Fact]
    public void AGreyLookKeepsTheMeasuresAndLosesTheColour()
    {
        catalog.EnablePixels();
        FinishLoading();
        Sprite button = catalog.Get("ui/btn-green");
        // Until the grey pixels are loaded, the grey look borrows the coloured region, so the
        // button doesn't vanish. Asking for it also starts the loading that the next line
        // finishes.
        Assert.Same(button.Region, button.Grey.Region);
        FinishLoading();

        Color green = MiddleOf(button);
        Color grey = MiddleOf(button.Grey);
        Assert.True(green.G > green.B + 80);
        // Green may fall up to 24 short of blue, so a slightly bluish grey passes.
        Assert.InRange(grey.G - grey.B, -24, 0);
        Assert.Equal((button.Bounds, button.Slice, green.A), (button.Grey.Bounds, button.Grey.Slice, grey.A));
    }

    private static SpriteRegion RegionOf(Sprite sprite) => Assert.IsType<SpriteRegion>(sprite.Region);

    private static Color MiddleOf(Sprite sprite)
    {
        SpriteRegion region = RegionOf(sprite);
        return PixelAt(region.Page, (region.UvMin + region.UvMax) / 2);
    }

    private static Color PixelAt(TexturePage page, Vector2 uv)
    {
        // Rows lie one after another, so the row number times the width plus the column gives the
        // pixel's index.
        int pixel = ((int)(uv.Y * page.Height) * page.Width) + (int)(uv.X * page.Width);
        // Gives the stream's own buffer, so looking at single pixels doesn't copy the whole page.
        byte[] pixels = Assert.IsType<MemoryStream>(page.DeviceTexture).GetBuffer();
        return new Color(BitConverter.ToUInt32(pixels, pixel * TexturePage.BytesPerPixel));
    }

    private MemoryStream TextureOf(string sprite) =>
        Assert.IsType<MemoryStream>(RegionOf(catalog.Get(sprite)).Page.DeviceTexture);

    /// <summary>
    /// Goes in steps of a tenth of a second, ten for a second, so the time passes over many frames
    /// as it does in play.
    /// </summary>
    private void Pass(int seconds)
    {
        for (int i = 0; i < seconds * 10; i++)
            world.Step(0.1);
    }

    private bool IsSomethingRead()
    {
        // A step of zero seconds lets the loading move on without any game time passing.
        world.Step(0);
        return catalog.PageToUpload is not null;
    }

    private void FinishLoading() => world.FinishLoading();
}
