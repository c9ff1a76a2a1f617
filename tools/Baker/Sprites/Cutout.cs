/*
 * Turns a rendered drawing into a compressed block of pixels that knows which part of the drawing
 * it covers. From renders, trims, adds the ring, works out the area and compresses, in that order.
 * Write and Read carry the result through the cache, where several cutouts follow each other in
 * one stream, so both must handle the same fields in the same order.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using Greenstack.Engine;
using SkiaSharp;

namespace Greenstack.Baker;

/// <summary>A sprite's pixels at one density: trimmed, surrounded with copies of their edge, and compressed.</summary>
/// <param name="Area">What the pixels inside the ring cover, in units from the pivot, y upwards.</param>
/// <param name="Width">In pixels and with the ring, like the height.</param>
internal sealed record Cutout(SpriteIndex.Sides Area, int Width, int Height, byte[] PackedPixels)
{
    private const int Ring = SpriteIndex.Ring;
    private const int BrotliQuality = 4;
    private const int BrotliWindow = 20;

    public static Cutout From(SvgPicture picture, int density)
    {
        using SKBitmap bitmap = picture.Render(density);
        // One uint is one pixel, as the bitmap has four bytes per pixel. Being premultiplied, a
        // fully transparent pixel is 0, which Trim relies on.
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        SKRectI kept = Trim(pixels, bitmap.Width, bitmap.Height);

        int width = kept.Width + (2 * Ring);
        int height = kept.Height + (2 * Ring);
        uint[] ringed = new uint[width * height];
        for (int y = 0; y < height; y++)
        {
            // Clamping repeats the outermost rows. If the ring were 2 and the kept height 10, rows
            // 0 to 2 would copy source row 0, and rows 11 to 13 source row 9.
            int sourceY = kept.Top + Math.Clamp(y - Ring, 0, kept.Height - 1);
            ReadOnlySpan<uint> source = pixels.Slice((sourceY * bitmap.Width) + kept.Left, kept.Width);
            Span<uint> row = ringed.AsSpan(y * width, width);
            row[..Ring].Fill(source[0]);
            source.CopyTo(row[Ring..]);
            row[^Ring..].Fill(source[^1]);
        }

        SKRect box = picture.ViewBox;
        // Dividing by the bitmap's real size allows for its rounding up: with a box from -10 to 10
        // on 40 pixels, column 5 lies at -7.5.
        float X(int column) => box.Left + (box.Width * column / bitmap.Width);
        float Y(int row) => -(box.Top + (box.Height * row / bitmap.Height));
        var area = new SpriteIndex.Sides(X(kept.Left), Y(kept.Top), X(kept.Right), Y(kept.Bottom));
        return new Cutout(area, width, height, Compress(MemoryMarshal.AsBytes(ringed.AsSpan())));
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so the last one reads the length first and then
    /// that many bytes.
    /// </summary>
    public static Cutout Read(BinaryReader reader) =>
        new(SpriteIndex.Sides.Read(reader), reader.ReadInt32(), reader.ReadInt32(), reader.ReadBytes(reader.ReadInt32()));

    public void Write(BinaryWriter writer)
    {
        Area.Write(writer);
        writer.Write(Width);
        writer.Write(Height);
        writer.Write(PackedPixels.Length);
        writer.Write(PackedPixels);
    }

    /// <summary>Keeps one transparent pixel around the drawing, so that the edges of a turned sprite stay smooth.</summary>
    private static SKRectI Trim(ReadOnlySpan<uint> pixels, int width, int height)
    {
        SKRectI drawn = SKRectI.Empty;
        for (int y = 0; y < height; y++)
        {
            ReadOnlySpan<uint> row = pixels.Slice(y * width, width);
            if (row.IndexOfAnyExcept(0u) is not (>= 0 and int first))
                continue;
            var line = new SKRectI(first, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1);
            // A union with the empty start value would stretch the result to the corner at (0, 0).
            drawn = drawn.IsEmpty ? line : SKRectI.Union(drawn, line);
        }

        // The intersection stops the margin at the bitmap's border. A blank drawing still keeps
        // the pixel at (0, 0), so From always has a source pixel to copy.
        return SKRectI.Intersect(SKRectI.Inflate(drawn, 1, 1), SKRectI.Create(width, height));
    }

    private static byte[] Compress(ReadOnlySpan<byte> bytes)
    {
        byte[] packed = new byte[BrotliEncoder.GetMaxCompressedLength(bytes.Length)];
        return BrotliEncoder.TryCompress(bytes, packed, out int length, BrotliQuality, BrotliWindow)
            ? packed[..length]
            : throw new InvalidOperationException("The pixels could not be compressed.");
    }
}
