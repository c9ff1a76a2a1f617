namespace Greenstack.Tests;

/// <summary>Notes what the game plays. Its voices last until they are stopped.</summary>
public sealed class RecordingSoundDevice : ISoundDevice
{
    public List<Voice> Voices { get; } = [];

    /// <summary>The names of all that was started, in order.</summary>
    public IEnumerable<string> Played => Voices.Select(voice => voice.Name);

    /// <summary>The names of what a listener would hear now.</summary>
    public IEnumerable<string> Audible =>
        Voices.Where(voice => voice is { IsOver: false, IsPaused: false, Volume: > 0 }).Select(voice => voice.Name);

    /// <summary>Makes a new one the current world's device.</summary>
    public static RecordingSoundDevice Install()
    {
        var device = new RecordingSoundDevice();
        World.Provide<ISoundDevice>(device);
        return device;
    }

    public IVoice Start(SoundClip clip, float volume)
    {
        Voices.Add(new Voice(clip.Name, volume));
        return Voices[^1];
    }

    public sealed class Voice(string name, float startVolume) : IVoice
    {
        public string Name { get; } = name;

        public float StartVolume { get; } = startVolume;

        public float Volume { get; set; } = startVolume;

        public bool IsPaused { get; set; }

        public bool IsOver { get; private set; }

        public void Stop() => IsOver = true;
    }
}
