/*
 * Plays clips through SoundMixer without a sound device: Start sets a voice going, and the tests
 * pull the samples out with Mix and look at them. Opening happens apart from Start, so the helper
 * below waits for a voice's Source before anything is mixed. Voices move on only as samples are
 * taken, which makes the results independent of real time.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class SoundMixerTests : IDisposable
{
    /// <summary>
    /// One second counted in single samples over all channels, not in frames.
    /// </summary>
    private const int Second = SoundMixer.SampleRate * SoundMixer.Channels;

    private readonly World world = new();
    private readonly SoundMixer mixer = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void EveryClipOpensAndMakesASound() => Assert.All(SoundClip.All.Values, clip =>
    {
        float[] samples = new float[Second];
        mixer.Open(clip).Read(samples);
        Assert.InRange(samples.Max(), 0.005f, 1);
    });

    [Theory]
    [InlineData("Crate-Open-Music")]
    [InlineData("Pop-In")]
    public void ALoopBeginsAgainWithItsFirstSampleRightAfterItsLast(string name)
    {
        // The music category is what makes a clip loop; as it stands, Pop-In ends, as the pause
        // test shows.
        SoundClip clip = SoundClip.All[name] with { Category = SoundCategory.Music };
        float[] once = new float[Second * 9];
        int length = mixer.Open(clip).Read(once);
        Start(clip, 0.5f);

        float[] heard = Listen(length + (Second / 10));

        // A length below the buffer's proves that the clip was read to its end, and the lower
        // bound that it can supply the tenth of a second compared after the seam.
        Assert.InRange(length, Second / 10, once.Length - 1);
        // Halved because the voice plays at volume 0.5.
        Assert.True(once[..length].Concat(once[..(Second / 10)]).Select(sample => sample / 2).SequenceEqual(heard));
    }

    [Fact]
    public void APausedVoiceFallsSilentAndKeepsItsPlace()
    {
        MixerVoice voice = Start(SoundClip.All["Pop-In"], 1);
        Listen(1024);

        voice.IsPaused = true;
        // This stretch is left unchecked; silence is demanded only after it.
        Listen(1024);
        Assert.Equal(0, Listen(Second).Max());
        Assert.False(voice.IsOver);

        voice.IsPaused = false;
        Assert.True(Listen(Second).Max() > 0.1f);
        // The rest of the clip fits into the second just heard, so the voice has run out.
        Assert.True(voice.IsOver);
    }

    [Fact]
    public void ManyVoicesAtOnceStayWithinRange()
    {
        for (int i = 0; i < 4; i++)
            Start(SoundClip.All["Pop-In"], 1);

        // Four voices at full volume have to come close to the limit without passing it.
        Assert.InRange(Listen(Second).Max(Math.Abs), 0.9f, 1);
    }

    [Fact]
    public void AnUnreadableSoundFileEndsItsVoiceAndIsNotTriedAgain()
    {
        // The name leads to a file that holds no sound, so the failure shows only after Start has
        // handed out a voice.
        var clip = new SoundClip("sounds.json");
        IVoice? voice = mixer.Start(clip, 1);

        Assert.True(SpinWait.SpinUntil(() => voice is { IsOver: true }, TimeSpan.FromMinutes(1)));
        Assert.Null(mixer.Start(clip, 1));
        Assert.Equal(0, Listen(1024).Max());
    }

    private MixerVoice Start(SoundClip clip, float volume)
    {
        MixerVoice voice = Assert.IsType<MixerVoice>(mixer.Start(clip, volume));
        // Without this wait, the samples heard next would depend on how fast the clip opens.
        Assert.True(SpinWait.SpinUntil(() => voice.Source is not null, TimeSpan.FromMinutes(1)));
        return voice;
    }

    private float[] Listen(int sampleCount)
    {
        float[] samples = new float[sampleCount];
        mixer.Mix(samples);
        return samples;
    }
}
