namespace Greenstack.Game;

/// <summary>Plays the game's sounds, and the music of the place where the player is.</summary>
public sealed class SoundManager : BaseGameManager<SoundManager>
{
    public const string ShopTrack = "Vorn_Tollmarsh-Shop-Main";
    public const string EventTrack = "Vorn_Tessaline-Shop-Main";

    private static SoundPlayer Player => SoundPlayer.Current;

    private static bool WantsMusic => GameStateOrNull is not { Options.MuteMusic: true };

    private static string CurrentTrack
    {
        get
        {
            if (EventManager.IsCurrentLocationEvent)
                return EventTrack;
            bool mayHaveOwnTrack = GameStateOrNull?.CurrentLocationId is "1" or "2" or "3" or "4" or "5";
            return mayHaveOwnTrack && LocationSkinManager.CurrentLocationSkin.MusicClipName is { Length: > 0 } own
                ? own
                : ShopTrack;
        }
    }

    /// <summary>Plays a sound once, unless sounds are muted.</summary>
    public static void Play(string soundId)
    {
        // Flights play sounds all the time, so this makes no delegate.
        try
        {
            Player.Play(soundId);
        }
        catch (Exception fault) when (World.Current.Survives(fault))
        {
        }
    }

    /// <summary>
    /// Resumes paused music, whatever track it was; otherwise starts the current location's from its beginning.
    /// </summary>
    public static void PlayMusic() => World.Current.Try(static () =>
    {
        if (Player.IsMusicPaused)
            Player.ResumeMusic();
        else
            Player.PlayMusic(CurrentTrack);
    });

    /// <summary>
    /// Starts the shop's track, which plays on into the game unless the location has another. A new player sees the intro
    /// first, and only hears the track when the shop opens.
    /// </summary>
    public static void PlayBootMusic()
    {
        MuteSfx(GameStateOrNull is { Options.MuteSfx: true });
        bool isNewPlayer = GameStateOrNull is null or { TutorialStepNumber: 0 };
        if (WantsMusic && !isNewPlayer && Player.MusicName is null)
            Player.PlayMusic(ShopTrack);
    }

    /// <summary>Plays a screen's own track in place of the location's, until <see cref="EndTheme"/>.</summary>
    public static void PlayTheme(string track)
    {
        if (WantsMusic && Player.MusicName != track)
            Player.Interrupt(track);
    }

    public static void EndTheme(string track)
    {
        if (Player.MusicName != track)
            return;
        Player.EndInterruption();
        if (!WantsMusic)
            MuteMusic();
    }

    public static void MuteMusic() => World.Current.Try(static () => Player.PauseMusic());

    public static void MuteSfx(bool shouldMute) => Player.SetMuted(SoundCategory.Effects, shouldMute);

    /// <summary>
    /// Sets music and effects whether they are on or off, since after a restore they are still as the previous player had them.
    /// </summary>
    public override void OnBootupCompleted()
    {
        if (!WantsMusic)
            MuteMusic();
        else if (Player.IsMusicPaused || Player.MusicName != CurrentTrack)
            PlayMusic();
        MuteSfx(GameStateOrNull is { Options.MuteSfx: true });
    }

    protected override void OnStart() => Listen(GameEvents.OnLocationChanged, OnLocationChanged);

    private static void OnLocationChanged()
    {
        if (WantsMusic)
            PlayMusic();
    }
}
