using System.Buffers;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Greenstack.Engine;

/// <summary>Reads a sheet's sprites into their pages, on other threads.</summary>
internal sealed class SheetLoad
{
    private const int BytesPerPixel = TexturePage.BytesPerPixel;

    /// <summary>Under a millisecond's work. On a busy machine every yield costs a turn, so small sprites make none.</summary>
    private const int BytesBetweenYields = 128 * 1024;

    /// <summary>Leaves cores for the game and for the graphics driver.</summary>
    private static readonly int MostThreads = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly bool isGrey;
    private readonly ParallelOptions sharing;
    private readonly Task<PixelBlock[]> work;
    private int spritesDone;

    /// <param name="isUrgent">Somebody is missing the pictures. What is only loaded ahead takes a single thread.</param>
    public SheetLoad(SpriteIndex.Sheet sheet, bool isGrey, bool isUrgent)
    {
        Sheet = sheet;
        this.isGrey = isGrey;
        sharing = new ParallelOptions { MaxDegreeOfParallelism = isUrgent ? MostThreads : 1 };
        work = Task.Run(ReadPages);
    }

    public SpriteIndex.Sheet Sheet { get; }

    public bool IsOver => work.IsCompleted;

    public float Progress => Volatile.Read(ref spritesDone) / (Sheet.Places.Length + 1f);

    /// <summary>The pixels of each page; throws what the reading threw.</summary>
    public PixelBlock[] WaitForPages() => work.GetAwaiter().GetResult();

    /// <summary>The art has no pure grey, so this one keeps a breath of violet.</summary>
    private static void Drain(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += BytesPerPixel)
        {
            int light = ((77 * pixels[i]) + (150 * pixels[i + 1]) + (29 * pixels[i + 2])) >> 8;
            pixels[i] = (byte)light;
            pixels[i + 1] = (byte)(light - (light / 64));
            pixels[i + 2] = (byte)Math.Min(pixels[i + 3], light + (pixels[i + 3] / 16));
        }
    }

    private PixelBlock[] ReadPages()
    {
        string path = PackagedFiles.Locate(Sheet.File) ?? throw new FileNotFoundException("The file is missing.");
        using SafeFileHandle file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        PixelBlock[] pages = Array.ConvertAll(Sheet.Pages, size => new PixelBlock(size.Width * size.Height * BytesPerPixel));
        ParallelLoopResult loop = Parallel.ForEach(Sheet.Places, sharing, (place, state) =>
        {
            if (!TryRead(file, place, pages[place.Page].Bytes))
                state.Stop();
            Interlocked.Increment(ref spritesDone);
        });
        return loop.IsCompleted ? pages : throw new InvalidDataException("The file is damaged.");
    }

    private bool TryRead(SafeFileHandle file, SpriteIndex.Place place, Span<byte> page)
    {
        byte[] buffer = ArrayPool<byte>.Shared.Rent(place.Length);
        var decoder = default(BrotliDecoder);
        try
        {
            ReadOnlySpan<byte> packed = buffer.AsSpan(0, RandomAccess.Read(file, buffer.AsSpan(0, place.Length), place.Offset));
            int pageWidth = Sheet.Pages[place.Page].Width;
            for (int y = place.Y; y < place.Y + place.Height; y++)
            {
                Span<byte> row = page.Slice(((y * pageWidth) + place.X) * BytesPerPixel, place.Width * BytesPerPixel);
                decoder.Decompress(packed, row, out int consumed, out int written);
                if (written < row.Length)
                    return false;
                packed = packed[consumed..];
                if (isGrey)
                    Drain(row);

                // Should the system have put this thread on the game's own core, the frame goes first.
                if ((y - place.Y + 1) % Math.Max(1, BytesBetweenYields / row.Length) == 0)
                    Thread.Yield();
            }

            return true;
        }
        catch (IOException)
        {
            return false;
        }
        finally
        {
            decoder.Dispose();
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }
}
