namespace Greenstack.Desktop;

/// <summary>A clip being read, as pairs of left and right samples at <see cref="SoundMixer.SampleRate"/>.</summary>
internal interface ISampleSource
{
    /// <returns>How many samples were written. It is fewer than asked for only at the clip's end.</returns>
    int Read(Span<float> samples);

    void Rewind();
}
