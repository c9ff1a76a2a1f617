namespace Greenstack.Engine;

/// <summary>
/// Plays effects and music by name on the world's <see cref="ISoundDevice"/>. Fades run in unscaled time.
/// Pausing the track and pausing its category are two switches, so the end of an ad can't undo the player's choice.
/// </summary>
public sealed class SoundPlayer : IDisposable
{
    private const float TrackChangeSeconds = 0.4f;

    /// <summary>
    /// Held buttons and quick fingers ask for the same effect over and over. It must neither rattle nor pile up.
    /// </summary>
    private const double ShortestGap = 0.09;
    private const double LevelInRun = 0.5;
    private const float TakeOverSeconds = 0.05f;

    private readonly Bus[] buses = [.. Enum.GetValues<SoundCategory>().Select(_ => new Bus())];
    private readonly List<Playing> playing = [];
    private readonly Dictionary<string, double> lastStarts = [];
    private readonly HashSet<string> missingNames = [];
    private readonly World world = World.Current;
    private Playing? music;
    private Playing? interrupted;

    public SoundPlayer() => world.PauseChanged += _ => ApplyLevels();

    public static SoundPlayer Current => World.Shared<SoundPlayer>();

    /// <summary>The unknown names that were asked for.</summary>
    public IReadOnlyCollection<string> MissingNames => missingNames;

    /// <summary>The track that is playing or paused.</summary>
    public string? MusicName => music?.Clip.Name;

    /// <summary>There is a track, and <see cref="PauseMusic"/> has paused it.</summary>
    public bool IsMusicPaused => music is { Fader.IsOpen: false };

    /// <summary>Plays an effect, unless effects are muted or paused. The name of a track starts that music.</summary>
    /// <param name="volume">Multiplies the clip's own.</param>
    public void Play(string name, float volume = 1)
    {
        if (ClipNamed(name) is not { } clip)
            return;
        if (clip.Loops)
            PlayMusic(name, volume);
        else if (!world.IsOutOfSight && BusOf(clip.Category) is { IsMuted: false, Fader.IsOpen: true })
            PlayEffect(clip, volume);
    }

    /// <summary>Starts a track from its beginning, in place of the current one.</summary>
    public void PlayMusic(string name, float volume = 1)
    {
        if (ClipNamed(name) is not { } clip)
            return;
        StopMusic(TrackChangeSeconds);
        music = Start(clip, volume);
    }

    public void PauseMusic(float fadeSeconds = 0) => Move(music?.Fader, open: false, fadeSeconds);

    public void ResumeMusic(float fadeSeconds = 0) => Move(music?.Fader, open: true, fadeSeconds);

    public void StopMusic(float fadeSeconds = 0)
    {
        music?.End(fadeSeconds);
        interrupted?.End(fadeSeconds);
        music = interrupted = null;
        ApplyLevels();
    }

    /// <summary>Plays a track while the present one waits for <see cref="EndInterruption"/>.</summary>
    public void Interrupt(string name)
    {
        PauseMusic(TrackChangeSeconds);
        Playing? before = music;
        music = null;
        PlayMusic(name);
        interrupted = before;
    }

    /// <summary>Resumes the interrupted track where it left off.</summary>
    public void EndInterruption()
    {
        Playing? before = interrupted;
        interrupted = null;
        StopMusic(TrackChangeSeconds);
        music = before;
        ResumeMusic(TrackChangeSeconds);
    }

    /// <summary>Stops an effect or a track wherever it plays.</summary>
    public void Stop(string name, float fadeSeconds = 0)
    {
        if (name == MusicName)
            music = null;
        lastStarts.Remove(name);
        foreach (Playing sound in playing)
        {
            if (sound.Clip.Name == name)
                sound.End(fadeSeconds);
        }

        ApplyLevels();
    }

    public void Pause(SoundCategory category, float fadeSeconds = 0) => Move(BusOf(category).Fader, open: false, fadeSeconds);

    public void Resume(SoundCategory category, float fadeSeconds = 0) => Move(BusOf(category).Fader, open: true, fadeSeconds);

    public bool IsPaused(SoundCategory category) => !BusOf(category).Fader.IsOpen;

    public void SetMuted(SoundCategory category, bool isMuted)
    {
        BusOf(category).IsMuted = isMuted;
        ApplyLevels();
    }

    public void Dispose()
    {
        foreach (Playing sound in playing)
            sound.Voice?.Stop();
        playing.Clear();
    }

    internal void Advance()
    {
        float elapsed = (float)FrameTime.UnscaledDelta;
        foreach (Bus bus in buses)
            bus.Fader.Advance(elapsed);
        foreach (Playing sound in playing)
            sound.Fader.Advance(elapsed);
        ApplyLevels();
    }

    private Bus BusOf(SoundCategory category) => buses[(int)category];

    private SoundClip? ClipNamed(string name)
    {
        if (!SoundClip.All.TryGetValue(name, out SoundClip? clip) && missingNames.Add(name))
            Log.Warning($"There is no sound '{name}'.");
        return clip;
    }

    /// <summary>An effect is never heard twice at once: starting it again ends the one that is playing.</summary>
    private void PlayEffect(SoundClip clip, float volume)
    {
        double age = FrameTime.RealNow - lastStarts.GetValueOrDefault(clip.Name, double.NegativeInfinity);
        if (age < ShortestGap)
            return;
        lastStarts[clip.Name] = FrameTime.RealNow;
        playing.FindLast(sound => ReferenceEquals(sound.Clip, clip) && !sound.IsEnding)?.End(TakeOverSeconds);

        // The level returns gradually, or taps from an uneven hand would be loud and soft at random.
        Start(clip, volume * (float)Math.Clamp(age, LevelInRun, 1));
    }

    private Playing Start(SoundClip clip, float volume)
    {
        float level = clip.Volume * volume;
        var sound = new Playing(clip, level, World.Find<ISoundDevice>()?.Start(clip, level * BusOf(clip.Category).Level));
        playing.Add(sound);
        ApplyLevels();
        return sound;
    }

    private void Move(Fader? fader, bool open, float fadeSeconds)
    {
        fader?.Move(open, fadeSeconds);
        ApplyLevels();
    }

    private void ApplyLevels()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            Playing sound = playing[i];
            if (sound.Voice is not { IsOver: false } voice || (sound.IsEnding && sound.Fader.IsShut))
            {
                sound.Voice?.Stop();
                playing.RemoveAt(i);
                continue;
            }

            Bus bus = BusOf(sound.Clip.Category);
            voice.Volume = sound.Volume * sound.Fader.Level * bus.Level;
            voice.IsPaused = world.IsPaused || world.IsOutOfSight || sound.Fader.IsShut || bus.Fader.IsShut;
        }
    }

    private sealed class Bus
    {
        public Fader Fader { get; } = new();

        public bool IsMuted { get; set; }

        public float Level => IsMuted ? 0 : Fader.Level;
    }

    private sealed record Playing(SoundClip Clip, float Volume, IVoice? Voice)
    {
        public Fader Fader { get; } = new();

        public bool IsEnding { get; private set; }

        public void End(float fadeSeconds)
        {
            IsEnding = true;
            Fader.Move(open: false, fadeSeconds);
        }
    }
}
