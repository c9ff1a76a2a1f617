using SkiaSharp;

namespace Greenstack.Baker;

/// <summary>Bakes the window's icons as 32-bit bitmaps, the one format that the window system's library reads.</summary>
internal sealed class IconStep : IBakeStep
{
    private const int FileHeaderSize = 14;
    private const int InfoHeaderSize = 108;
    private const int ChannelMasksFollow = 3;

    public string Name => "icons";

    public IReadOnlyList<string> Inputs { get; } = ["art/sprites/brand/icon-*.svg"];

    public void Bake(BakeJob job)
    {
        foreach (SourceFile file in job.Inputs)
        {
            using var picture = new SvgPicture(file);
            using SKBitmap bitmap = picture.Render(1);
            job.Write($"icons/{Path.GetFileNameWithoutExtension(file.Path)}.bmp", Encode(bitmap));
        }
    }

    private static byte[] Encode(SKBitmap bitmap)
    {
        const int PixelsStart = FileHeaderSize + InfoHeaderSize;
        byte[] bytes = new byte[PixelsStart + bitmap.ByteCount];
        using var writer = new BinaryWriter(new MemoryStream(bytes));
        writer.Write("BM"u8);
        foreach (int field in (int[])[bytes.Length, 0, PixelsStart, InfoHeaderSize, bitmap.Width, bitmap.Height])
            writer.Write(field);
        writer.Write((short)1);
        writer.Write((short)32);
        foreach (int field in (int[])[ChannelMasksFollow, bitmap.ByteCount, 0, 0, 0, 0, 0xFF << 16, 0xFF << 8, 0xFF, 0xFF << 24])
            writer.Write(field);

        writer.Seek(PixelsStart, SeekOrigin.Begin);
        foreach (SKColor pixel in bitmap.Pixels.Chunk(bitmap.Width).Reverse().SelectMany(row => row))
            writer.Write((uint)pixel);
        return bytes;
    }
}
