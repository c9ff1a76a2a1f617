namespace Greenstack.Engine;

/// <summary>A sheet of pixels that quads are cut from: a page of an atlas, of glyphs, or a loose picture.</summary>
public sealed class TexturePage(string name, int width, int height)
{
    public const int BytesPerPixel = 4;

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Premultiplied RGBA, top row first, that the device has not taken yet.</summary>
    public byte[]? PendingPixels { get; set; }

    /// <summary>The same for an atlas's page. The block is freed when the device, having taken it, sets this to null.</summary>
    public PixelBlock? PendingBlock
    {
        get;
        set
        {
            field?.Dispose();
            field = value;
            RowsTaken = 0;
        }
    }

    /// <summary>How many rows of <see cref="PendingBlock"/> the device has already.</summary>
    public int RowsTaken { get; set; }

    /// <summary>When set, the only rows in which <see cref="PendingPixels"/> differ from what the device has.</summary>
    public (int Top, int End)? ChangedRows { get; set; }

    /// <summary>The drawing device's own copy.</summary>
    public IDisposable? DeviceTexture { get; set; }

    /// <summary>Gives up the pixels, here and on the device.</summary>
    public void Release()
    {
        PendingPixels = null;
        PendingBlock = null;
        DeviceTexture?.Dispose();
        DeviceTexture = null;
    }

    /// <summary>Takes over the texture of a page of the same size.</summary>
    internal void TakeTextureFrom(List<TexturePage> spares)
    {
        if (DeviceTexture is not null)
            return;
        if (spares.Find(spare => spare.DeviceTexture is not null && spare.Width == Width && spare.Height == Height) is { } twin)
            (DeviceTexture, twin.DeviceTexture) = (twin.DeviceTexture, null);
    }
}
