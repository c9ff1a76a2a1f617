using NVorbis;

namespace Greenstack.Desktop;

/// <summary>Decodes an OGG file piece by piece, as it is played.</summary>
internal sealed class VorbisSource : ISampleSource
{
    private readonly byte[] file;
    private readonly float[] piece = new float[2048];
    private VorbisReader reader;
    private Memory<float> unread;

    public VorbisSource(byte[] file)
    {
        this.file = file;
        reader = Open(file);

        // The first piece takes the longest, so it is decoded here and not on the sound thread.
        DecodePiece();
    }

    public int Read(Span<float> samples)
    {
        int written = 0;
        while (written < samples.Length && (!unread.IsEmpty || DecodePiece()))
        {
            int count = Math.Min(unread.Length, samples.Length - written);
            unread.Span[..count].CopyTo(samples[written..]);
            unread = unread[count..];
            written += count;
        }

        return written;
    }

    /// <summary>A new reader begins at the very first sample, which a loop needs to be free of clicks.</summary>
    public void Rewind()
    {
        reader.Dispose();
        reader = Open(file);
        unread = default;
    }

    private static VorbisReader Open(byte[] file) =>
        new VorbisReader(new MemoryStream(file)) is { Channels: SoundMixer.Channels, SampleRate: SoundMixer.SampleRate } reader
            ? reader
            : throw new InvalidDataException($"It must be stereo at {SoundMixer.SampleRate} Hz.");

    private bool DecodePiece()
    {
        unread = piece.AsMemory(0, reader.ReadSamples(piece, 0, piece.Length));
        return !unread.IsEmpty;
    }
}
