namespace Greenstack.Tests;

public static class ArtDriver
{
    /// <summary>Takes the pixels as the drawing device does, until all the art that was asked for is there.</summary>
    public static void FinishLoading(this World world)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                world.Step(0);
                while (!catalog.IsReading && catalog.PageToUpload is { PendingBlock: { } pixels } page)
                {
                    page.DeviceTexture ??= new MemoryStream(pixels.Bytes.ToArray(), 0, pixels.Bytes.Length, false, true);
                    page.PendingBlock = null;
                }

                return !catalog.IsLoading;
            },
            TimeSpan.FromMinutes(1)));
    }
}
