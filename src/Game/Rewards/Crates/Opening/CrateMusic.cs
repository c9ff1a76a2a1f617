namespace Greenstack.Game;

/// <summary>The fanfare of a crate or an offer, for which the music steps back until the screen is done.</summary>
public sealed class CrateMusic
{
    private const string Fanfare = "Crate-Open-Music";
    private const float FadeSeconds = 1;

    private bool hasPausedMusic;

    public void Start()
    {
        // Where the fanfare wouldn't be heard, the music plays on.
        if (LiveState.Required.Options is { MuteMusic: true } or { MuteSfx: true })
            return;
        hasPausedMusic = true;
        SoundPlayer.Current.Pause(SoundCategory.Music, FadeSeconds);
        SoundPlayer.Current.Play(Fanfare);
    }

    public void Stop()
    {
        if (!hasPausedMusic)
            return;
        hasPausedMusic = false;
        SoundPlayer.Current.Stop(Fanfare, fadeSeconds: 0.2f);
        SoundPlayer.Current.Resume(SoundCategory.Music, FadeSeconds);
    }
}
