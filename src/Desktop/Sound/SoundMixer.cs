using System.Collections.Concurrent;

namespace Greenstack.Desktop;

/// <summary>
/// Sums the voices into one stereo stream. Files are opened on the thread pool and decoded on the thread that asks for the
/// stream, so a slow frame never interrupts the music, and sound never slows a frame down.
/// </summary>
internal sealed class SoundMixer : ISoundDevice
{
    public const int SampleRate = 44100;
    public const int Channels = 2;

    /// <summary>Up to this level the sum is left as it is. Above that it is compressed, so that it never reaches 1.</summary>
    private const float Knee = 0.8f;

    private readonly ConcurrentDictionary<string, byte[]> effectFiles = [];
    private readonly ConcurrentDictionary<string, bool> brokenClips = [];
    private readonly ConcurrentQueue<(SoundClip Clip, MixerVoice Voice)> started = [];
    private readonly List<(SoundClip Clip, MixerVoice Voice)> voices = [];
    private readonly float[] scratch = new float[4096];

    /// <summary>Other threads have no world, and so can't find its log.</summary>
    private readonly ILogSink? log = World.Find<ILogSink>();

    public IVoice? Start(SoundClip clip, float volume)
    {
        if (brokenClips.ContainsKey(clip.Name))
            return null;
        var voice = new MixerVoice(clip.Loops, volume);
        started.Enqueue((clip, voice));
        Task.Run(() =>
        {
            try
            {
                voice.Source = Open(clip);
            }
            catch (Exception failure)
            {
                GiveUp(clip, voice, failure);
            }
        });
        return voice;
    }

    public ISampleSource Open(SoundClip clip) => Path.GetExtension(clip.File) == ".ogg"
        ? new VorbisSource(ReadFile(clip.Path))
        : new WaveSource(effectFiles.GetOrAdd(clip.Path, ReadFile));

    /// <summary>Writes the next samples, left and right in turn. Only the sound thread may call it.</summary>
    public void Mix(Span<float> output)
    {
        while (started.TryDequeue(out (SoundClip, MixerVoice) newcomer))
            voices.Add(newcomer);

        output.Clear();
        for (int at = 0; at < output.Length; at += scratch.Length)
            MixBlock(output.Slice(at, Math.Min(scratch.Length, output.Length - at)));

        foreach (ref float sample in output)
        {
            float excess = Math.Abs(sample) - Knee;
            if (excess > 0)
                sample = MathF.CopySign(Knee + ((1 - Knee) * MathF.Tanh(excess / (1 - Knee))), sample);
        }
    }

    private static byte[] ReadFile(string path) =>
        PackagedFiles.ReadBytes(path) ?? throw new FileNotFoundException("The file is missing.");

    private void MixBlock(Span<float> block)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            (SoundClip clip, MixerVoice voice) = voices[i];
            try
            {
                if (voice.MixInto(block, scratch))
                    continue;
            }
            catch (Exception failure)
            {
                // A damaged file may make the decoder throw anything, and on this thread that would end the process.
                GiveUp(clip, voice, failure);
            }

            voices.RemoveAt(i);
        }
    }

    private void GiveUp(SoundClip clip, MixerVoice voice, Exception failure)
    {
        if (brokenClips.TryAdd(clip.Name, true))
            log?.Write(LogLevel.Warning, $"The sound {clip.Path} can't be played: {failure.Message}");
        voice.Stop();
    }
}
