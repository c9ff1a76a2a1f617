/*
 * Plays particle emitters and counts the sprites they draw after a given time. Play puts an
 * emitter in the middle of the screen, and CountDrawn draws the whole world into a fresh logging
 * list, so the emitter must be the only thing there that draws.
 */
namespace Greenstack.Tests;

public sealed class ParticleEmitterTests : WorldTest
{
    /// <summary>
    /// Both ends of the lifetime are 1 s, so the number of living particles can be calculated.
    /// </summary>
    private static readonly ParticleStyle Sparks =
        new() { Sprites = ["ui/spark"], Lifetime = (1, 1), AlphaOverLife = new((0, 1)) };

    [Fact]
    public void ABurstIsGoneAfterItsDuration()
    {
        ParticleEmitter emitter = Play(Sparks with { Burst = 12 });
        Advance(emitter.Duration - 0.1);
        Assert.Equal((12, true), (CountDrawn(), emitter.IsPlaying));
        Advance(0.2);
        Assert.Equal((0, false), (CountDrawn(), emitter.IsPlaying));
    }

    [Fact]
    public void AStreamThatWasOutOfSightIsInFullFlowAndRunsDryWhenStopped()
    {
        ParticleEmitter emitter = Play(Sparks with { Rate = 20 });
        // Nothing is drawn for 30 s, yet the first picture must show a full stream: 20 per second
        // times 1 s of life.
        Advance(30);
        Assert.InRange(CountDrawn(), 19, 21);
        emitter.Stop();
        // Half a lifetime after stopping, the older half of the 20 is gone.
        Advance(0.5);
        Assert.InRange(CountDrawn(), 9, 11);
    }

    private ParticleEmitter Play(ParticleStyle style)
    {
        ParticleEmitter emitter = World.Root.AddChildWith(new ParticleEmitter(style) { PlaysOnEnable = true });
        emitter.Owner.Position = Screen.Bounds.Center;
        return emitter;
    }

    private int CountDrawn()
    {
        var picture = new DrawList { SpriteLog = [] };
        World.Draw(picture);
        return picture.SpriteLog.Count;
    }
}
