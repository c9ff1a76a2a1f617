namespace Greenstack.Desktop;

/// <summary>A voice that the game controls from its own thread while the sound thread plays it.</summary>
internal sealed class MixerVoice(bool loops, float startVolume) : IVoice
{
    private volatile ISampleSource? source;
    private volatile float volume = startVolume;
    private volatile bool isPaused;
    private volatile bool isOver;

    /// <summary>The level at which the last block ended.</summary>
    private float gain;
    private bool hasBegun;

    public float Volume { get => volume; set => volume = value; }

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    public bool IsOver => isOver;

    /// <summary>The voice waits in silence until its file is open.</summary>
    public ISampleSource? Source { get => source; set => source = value; }

    public void Stop() => isOver = true;

    /// <summary>Adds the next block. A change of level is spread over a whole block, since a jump would click.</summary>
    /// <returns>Whether there is more to come.</returns>
    public bool MixInto(Span<float> block, Span<float> scratch)
    {
        bool isEnding = isOver;
        bool isHalted = isEnding || isPaused;
        if (source is not { } clip || (isHalted && gain == 0))
            return !isEnding;

        float target = isHalted ? 0 : volume;
        float from = hasBegun ? gain : target;
        int count = Fill(clip, scratch[..block.Length]);
        float step = (target - from) / block.Length;
        for (int i = 0; i < count; i++)
            block[i] += scratch[i] * (from + (step * i));
        (gain, hasBegun) = (target, true);

        if (count < block.Length)
            Stop();
        return !isEnding && count == block.Length;
    }

    private int Fill(ISampleSource clip, Span<float> samples)
    {
        int count = clip.Read(samples);
        if (loops && count < samples.Length)
        {
            clip.Rewind();
            count += clip.Read(samples[count..]);
        }

        return count;
    }
}
