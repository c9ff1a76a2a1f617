/*
 * Renders two drawings and encodes them as icon files: the large one as a BMP, both together as an
 * ICO. The headers are written by hand, and BinaryWriter's little-endian order is what both
 * formats expect. The size constants feed the offsets in those headers, so they must agree with
 * what is written.
 */
using SkiaSharp;

namespace Greenstack.Baker;

/// <summary>Bakes the icon of the window, and that of the program's file on Windows.</summary>
internal sealed class IconStep : IBakeStep
{
    private const string SmallIcon = "art/sprites/brand/icon-32.svg";
    private const string LargeIcon = "art/sprites/brand/icon-256.svg";
    private const int IcoHeaderSize = 6;
    private const int IcoEntrySize = 16;
    private const int BmpFileHeaderSize = 14;
    private const int BmpInfoHeaderSize = 108;
    private const int ChannelMasksFollow = 3;

    public string Name => "icons";

    public IReadOnlyList<string> Inputs { get; } = [SmallIcon, LargeIcon];

    public void Bake(BakeJob job)
    {
        using SKBitmap small = Render(job.Input(SmallIcon));
        using SKBitmap large = Render(job.Input(LargeIcon));
        job.Write("icons/window.bmp", EncodeBmp(large));
        job.Write("icons/program.ico", EncodeIco(small, large));
    }

    /// <summary>
    /// At density 1 the view box alone decides the size in pixels, whatever the file's name says.
    /// </summary>
    private static SKBitmap Render(SourceFile file)
    {
        using var picture = new SvgPicture(file);
        return picture.Render(1);
    }

    private static byte[] EncodeIco(params SKBitmap[] bitmaps)
    {
        var bytes = new MemoryStream();
        var pictures = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write([0, 0, 1, 0, (byte)bitmaps.Length, 0]);
        foreach (SKBitmap bitmap in bitmaps)
        {
            using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);

            // A side of 256 overflows to 0, which is how the format writes it.
            writer.Write([(byte)bitmap.Width, (byte)bitmap.Height, 0, 0, 1, 0, 32, 0]);
            writer.Write((int)png.Size);
            // Where this PNG will start in the finished file. With two bitmaps the first starts at
            // 6 + 2 * 16 = 38, and the second at 38 plus the first one's size.
            writer.Write(IcoHeaderSize + (bitmaps.Length * IcoEntrySize) + (int)pictures.Length);
            png.SaveTo(pictures);
        }

        // The PNGs wait in their own stream because all entries must come before them.
        pictures.WriteTo(bytes);
        return bytes.ToArray();
    }

    private static byte[] EncodeBmp(SKBitmap bitmap)
    {
        const int PixelsStart = BmpFileHeaderSize + BmpInfoHeaderSize;
        byte[] bytes = new byte[PixelsStart + bitmap.ByteCount];
        using var writer = new BinaryWriter(new MemoryStream(bytes));
        writer.Write("BM"u8);
        foreach (int field in (int[])[bytes.Length, 0, PixelsStart, BmpInfoHeaderSize, bitmap.Width, bitmap.Height])
            writer.Write(field);
        writer.Write((short)1);
        writer.Write((short)32);
        foreach (int field in (int[])[ChannelMasksFollow, bitmap.ByteCount, 0, 0, 0, 0, 0xFF << 16, 0xFF << 8, 0xFF, 0xFF << 24])
            writer.Write(field);

        // Skips the last 52 bytes of the header, which stay zero from the array's creation.
        writer.Seek(PixelsStart, SeekOrigin.Begin);
        // A positive height means that the bottom row comes first, hence the reversal. As a uint a
        // colour is 0xAARRGGBB, matching the masks above.
        foreach (SKColor pixel in bitmap.Pixels.Chunk(bitmap.Width).Reverse().SelectMany(row => row))
            writer.Write((uint)pixel);
        return bytes;
    }
}
