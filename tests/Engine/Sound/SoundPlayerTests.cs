/*
 * Checks which sounds are audible, and how loud, as effects repeat, categories pause and music
 * tracks replace each other. The player works on a recording device that keeps a voice for each
 * sound started, in order, so tests address voices by index. Time passes only through world.Step,
 * mostly by way of Pass.
 */
namespace Greenstack.Tests;

public sealed class SoundPlayerTests : IDisposable
{
    private const string Track = "Map-Theme";
    private const string Effect = "Glass-Ping";

    /// <summary>
    /// Field initialisers run from top to bottom: the world and the recording device are in place
    /// before SoundPlayer.Current is read.
    /// </summary>
    private readonly World world = new();
    private readonly RecordingSoundDevice device = RecordingSoundDevice.Install();
    private readonly SoundPlayer player = SoundPlayer.Current;

    public void Dispose() => world.Dispose();

    [Fact]
    public void VolumesOfClipAndCallMultiply()
    {
        player.Play(Effect, 0.5f);

        Assert.Equal(SoundClip.All[Effect].Volume / 2, Assert.Single(device.Voices).Volume);
    }

    [Fact]
    public void MutingEffectsSilencesOldAndNewOnesButNotTheMusic()
    {
        player.PlayMusic(Track);
        player.Play(Effect);

        player.SetMuted(SoundCategory.Effects, true);
        player.Play("UI-Button");

        // The effect that was already playing falls silent, and the one requested after muting is
        // not even handed to the device.
        Assert.Equal([Track, Effect], device.Played);
        Assert.Equal([Track], device.Audible);
    }

    [Fact]
    public void AnEffectRepeatedEveryFrameIsThinnedOutAndMadeQuieter()
    {
        float full = SoundClip.All[Effect].Volume;
        for (int frame = 0; frame < 60; frame++)
        {
            player.Play(Effect);
            world.Step(1 / 60.0);
            Assert.InRange(device.Audible.Count(), 1, 2);
        }

        // One second of calls at 60 per second yields about ten voices, so roughly one call in six
        // gets through. The first has full volume and the later ones half.
        Assert.InRange(device.Voices.Count, 9, 11);
        Assert.Equal(full, device.Voices[0].StartVolume);
        Assert.All(device.Voices.Skip(1), voice => Assert.Equal(full / 2, voice.StartVolume));

        // After a second without the effect, it plays at full volume again.
        Pass(tenths: 10);
        player.Play(Effect);
        Assert.Equal(full, device.Voices[^1].StartVolume);
    }

    [Fact]
    public void QuickTapsAfterTheFirstAreAboutEquallyQuiet()
    {
        float full = SoundClip.All[Effect].Volume;
        // The numbers are the gaps between taps in tenths of a second. Each voice is stopped after
        // the first tenth, so the lower volume has to come from the recent taps and not from a
        // voice still sounding.
        foreach (int tenths in (int[])[3, 6, 4, 5, 6])
        {
            player.Play(Effect);
            Pass(1);
            device.Voices[^1].Stop();
            Pass(tenths - 1);
        }

        Assert.Equal(full, device.Voices[0].StartVolume);
        Assert.All(device.Voices.Skip(1), voice => Assert.InRange(voice.StartVolume / full, 0.5, 0.61));
    }

    [Fact]
    public void ACategoryFadesOutBeforeItPausesEvenWhileTimeStandsStill()
    {
        player.PlayMusic(Track);
        RecordingSoundDevice.Voice voice = device.Voices[0];
        float full = voice.Volume;
        // With the scale at zero, the fades below can advance only on real time.
        FrameTime.Scale = 0;

        player.Pause(SoundCategory.Music, fadeSeconds: 1);
        Pass(tenths: 5);
        Assert.Equal(full / 2, voice.Volume, 0.001f);
        Assert.False(voice.IsPaused);
        // Eleven tenths in all, a little more than the fade of one second, so the voice has
        // reached silence and is paused.
        Pass(tenths: 6);
        Assert.True(voice.IsPaused);

        player.Resume(SoundCategory.Music, fadeSeconds: 1);
        Pass(tenths: 11);
        Assert.Equal((full, false), (voice.Volume, voice.IsPaused));
    }

    [Fact]
    public void OnlyResumingTheTrackUndoesPausingTheTrack()
    {
        player.PlayMusic(Track);
        player.PauseMusic();

        // The pauses of the track, the category and the world are separate. Lifting the last two
        // leaves the track's own pause in force, and ResumeMusic does not lift a later pause of
        // the world.
        player.Pause(SoundCategory.Music);
        player.Resume(SoundCategory.Music);
        world.SetPaused(true);
        world.SetPaused(false);
        Assert.True(player.IsMusicPaused);
        Assert.Empty(device.Audible);

        player.ResumeMusic();
        Assert.Equal([Track], device.Audible);
        world.SetPaused(true);
        Assert.Empty(device.Audible);
    }

    [Fact]
    public void ANewTrackEndsTheOldOneAndAnUnknownOneDoesNot()
    {
        player.PlayMusic(Track);
        player.PlayMusic("Event-Theme");
        // An unknown name is noted in MissingNames and leaves the current track playing.
        player.PlayMusic("No-Such-Theme");
        Pass(tenths: 10);

        Assert.True(device.Voices[0].IsOver);
        Assert.Equal(["Event-Theme"], device.Audible);
        Assert.Equal(["No-Such-Theme"], player.MissingNames);
    }

    [Fact]
    public void AnInterruptedTrackGoesOnWhereItStoppedUnlessAnotherTakesItsPlace()
    {
        player.PlayMusic(Track);
        player.Interrupt("Event-Theme");
        Pass(tenths: 5);
        Assert.Equal(["Event-Theme"], device.Audible);

        player.EndInterruption();
        Pass(tenths: 5);
        Assert.Equal([Track], device.Audible);
        // Still two voices: the first track went on in its old voice instead of starting a third.
        Assert.Equal((Track, 2), (player.MusicName, device.Voices.Count));

        player.Interrupt("Event-Theme");
        // PlayMusic starts a fourth voice although the interruption has the same name, and ends
        // both the interrupting voice and the track that was waiting to return.
        player.PlayMusic("Event-Theme");
        Pass(tenths: 5);
        Assert.Equal([true, true, true, false], device.Voices.Select(voice => voice.IsOver));
    }

    private void Pass(int tenths)
    {
        for (int i = 0; i < tenths; i++)
            world.Step(0.1);
    }
}
