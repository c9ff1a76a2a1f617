using System.Buffers;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Greenstack.Engine;

/// <summary>
/// Brings a sheet to the drawing device: other threads read its sprites into pages, which the device then takes bit by bit.
/// </summary>
internal sealed class SheetLoad
{
    private const int BytesPerPixel = TexturePage.BytesPerPixel;

    /// <summary>
    /// Less than a millisecond's work. On a busy machine every yield costs the thread its turn, so small sprites don't.
    /// </summary>
    private const int BytesBetweenYields = 128 * 1024;

    /// <summary>Leaves cores for the game and for the graphics driver.</summary>
    private static readonly int MostThreads = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly bool isGrey;
    private readonly ParallelOptions sharing;
    private readonly Task reading;
    private int spritesDone;

    /// <param name="isUrgent">
    /// Whether the pictures are already missing on the screen. What is only loaded ahead gets a single thread.
    /// </param>
    public SheetLoad(SpriteIndex.Sheet sheet, TexturePage[] pages, bool isGrey, bool isUrgent)
    {
        Sheet = sheet;
        Pages = pages;
        this.isGrey = isGrey;
        sharing = new ParallelOptions { MaxDegreeOfParallelism = isUrgent ? MostThreads : 1 };
        reading = Task.Run(ReadPages);
    }

    public SpriteIndex.Sheet Sheet { get; }

    public TexturePage[] Pages { get; }

    public bool IsReading => !reading.IsCompleted;

    /// <summary>A page that has been read, but not yet taken by the device.</summary>
    public TexturePage? PageToUpload => IsReading ? null : Array.Find(Pages, static page => page.PendingBlock is not null);

    public bool IsOver => !IsReading && PageToUpload is null;

    public float Progress => Volatile.Read(ref spritesDone) / (Sheet.Places.Length + 1f);

    /// <summary>Rethrows what the reading threw.</summary>
    public void ThrowIfFailed() => reading.GetAwaiter().GetResult();

    /// <summary>Nobody wants the pages any more.</summary>
    public void Abandon() => reading.ContinueWith(
        _ => Array.ForEach(Pages, static page => page.Release()),
        CancellationToken.None,
        TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);

    /// <summary>The art has no pure grey, so these greys keep a hint of violet.</summary>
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

    private void ReadPages()
    {
        string path = PackagedFiles.Locate(Sheet.File) ?? throw new FileNotFoundException("The file is missing.");
        using SafeFileHandle file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        PixelBlock[] blocks = Array.ConvertAll(Pages, page => new PixelBlock(page.Width * page.Height * BytesPerPixel));
        ParallelLoopResult loop = Parallel.ForEach(Sheet.Places, sharing, (place, state) =>
        {
            if (!TryRead(file, place, blocks[place.Page].Bytes))
                state.Stop();
            Interlocked.Increment(ref spritesDone);
        });
        if (!loop.IsCompleted)
            throw new InvalidDataException("The file is damaged.");
        for (int i = 0; i < blocks.Length; i++)
            Pages[i].PendingBlock = blocks[i];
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

                // If the system has put this thread on the game's own core, the frame goes first.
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
