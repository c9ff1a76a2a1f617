namespace Greenstack.Game;

/// <summary>The fanfare of a crate or an offer. The music pauses until the fanfare fades or its screen closes.</summary>
public sealed class CrateMusic : BaseComponent
{
    private const string Fanfare = "Crate-Open-Music";
    private const float FadeSeconds = 1;

    /// <summary>When the fanfare begins to die away.</summary>
    private const float FanfareSeconds = 6.5f;

    private bool isStarted;

    public void Start()
    {
        // If the fanfare can't be heard, the music plays on.
        if (GameState.Options is { MuteMusic: true } or { MuteSfx: true })
            return;
        isStarted = true;
        SoundPlayer.Current.Pause(SoundCategory.Music, FadeSeconds);
        SoundPlayer.Current.Play(Fanfare);
        StopAllRoutines();
        After(FanfareSeconds, ResumeMusic);
    }

    public void Stop()
    {
        if (!isStarted)
            return;
        isStarted = false;
        StopAllRoutines();
        SoundPlayer.Current.Stop(Fanfare, fadeSeconds: 0.2f);
        ResumeMusic();
    }

    // A screen that is destroyed without being hidden first never gets OnHide.
    protected override void OnDestroy() => Stop();

    private static void ResumeMusic() => SoundPlayer.Current.Resume(SoundCategory.Music, FadeSeconds);
}
