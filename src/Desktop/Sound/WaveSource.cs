/*
 * Turns the bytes of a WAV file into float samples for a stereo output. The constructor checks the
 * format chunk and keeps a view of the data chunk, both found by walking the chunks from the start
 * of the file. Read then converts from the current position onwards, and Rewind sets that position
 * back to zero. The position belongs to each instance, while the bytes are only read.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>Reads a WAV file of 16-bit samples, in place: all voices of an effect share its bytes.</summary>
internal sealed class WaveSource : ISampleSource
{
    private const int FileHeadSize = 12;
    private const int ChunkHeadSize = 8;

    private readonly ReadOnlyMemory<byte> data;
    private readonly bool isMono;
    private int position;

    public WaveSource(byte[] file)
    {
        ReadOnlySpan<short> format = MemoryMarshal.Cast<byte, short>(FindChunk(file, "fmt "u8).Span);
        // The rate is a 32-bit number seen here as two shorts, low half first, so the high half
        // must be 0.
        if (format is not [1, (1 or 2) and var channels, unchecked((short)SoundMixer.SampleRate), 0, _, _, _, 16, ..])
            throw new InvalidDataException($"It must be mono or stereo of 16 bits at {SoundMixer.SampleRate} Hz.");
        isMono = channels == 1;
        data = FindChunk(file, "data"u8);
    }

    public int Read(Span<float> samples)
    {
        ReadOnlySpan<short> source = MemoryMarshal.Cast<byte, short>(data.Span);
        // Position counts output samples. With mono, the shift gives each stored sample to both
        // channels: positions 4 and 5 both read sample 2.
        int shift = isMono ? 1 : 0;
        int count = Math.Min(samples.Length, (source.Length << shift) - position);
        for (int i = 0; i < count; i++)
            samples[i] = source[(position + i) >> shift] / 32768f;
        position += count;
        return count;
    }

    public void Rewind() => position = 0;

    private static ReadOnlyMemory<byte> FindChunk(byte[] file, ReadOnlySpan<byte> name)
    {
        for (int at = FileHeadSize; at + ChunkHeadSize <= file.Length;)
        {
            int start = at + ChunkHeadSize;
            // A chunk that claims more than the file holds is cut off at its end.
            int size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(at + name.Length)), file.Length - start);
            if (file.AsSpan(at).StartsWith(name))
                return file.AsMemory(start, size);
            // Chunks of odd size are followed by a padding byte: 5 bytes from 20 lead to 26.
            at = start + size + (size % 2);
        }

        throw new InvalidDataException("It is no WAV file.");
    }
}
