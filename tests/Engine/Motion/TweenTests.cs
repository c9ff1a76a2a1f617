/*
 * Runs tweens and sequences on one box and checks positions, callbacks and lifetimes at chosen
 * moments. The constructor adds the box to the world, Note records callbacks in a shared list, and
 * Quarters advances time in long frames of 0.25 s. Most expected values follow from linear easing
 * and from how many quarters have passed. Several tests go on stepping after a tween should have
 * ended, to show that nothing moves or calls back any more.
 */
namespace Greenstack.Tests;

public sealed class TweenTests : WorldTest
{
    private readonly SceneObject box;
    private readonly List<string> calls = [];

    public TweenTests() => box = World.Root.AddChild(new SceneObject());

    [Fact]
    public void EveryEaseRunsFromZeroToOneWithoutAJump()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            // Neighbouring samples lie 0.001 apart, so a difference of 0.02 allows slopes up to 20
            // but catches a break in the curve.
            for (int i = 0; i < 1000; i++)
                Assert.True(Math.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)) < 0.02f, $"{ease} jumps at {i}");
        }
    }

    [Fact]
    public void ADelayedTweenStartsFromWhereItsTargetIsByThen()
    {
        box.TweenX(20, 0.5f).Eased(Ease.Linear).Delayed(0.5f).OnComplete(Note("done"));
        World.Step(0.25);
        box.X = 10;
        // Time is now 0.75 s, of which 0.5 s was delay. Half of the tween is done, from the 10 set
        // meanwhile and not from 0: 10 + 10 / 2 = 15.
        Quarters(2);
        Assert.Equal(15, box.X);
        Quarters(3);
        Assert.Equal(20, box.X);
        Assert.Equal(["done"], calls);
    }

    [Theory]
    [InlineData(false, 25, 0)]
    [InlineData(true, 100, 1)]
    public void KillingByIdOrTargetStopsOrCompletes(bool complete, float expected, int completions)
    {
        box.TweenX(100, 1).Eased(Ease.Linear).WithId("slide").OnComplete(Note("x"));
        World.Step(0.25);
        Tweens.Kill("slide", complete);
        Assert.False(Tweens.IsRunning("slide"));

        box.TweenY(100, 1).Eased(Ease.Linear).OnComplete(Note("y"));
        World.Step(0.25);
        box.KillTweens(complete);
        // Each tween was killed at a quarter of its way, at 25, or sent to 100 by completing. Two
        // more seconds prove that neither goes on.
        Quarters(8);
        Assert.Equal(new Vector2(expected), box.Position);
        Assert.Equal(2 * completions, calls.Count);
    }

    [Fact]
    public void TweensAndSequencesDieSilentlyWithTheirTarget()
    {
        Tween fade = box.Add(new SpriteRenderer()).TweenFade(0, 0.5f).OnComplete(Note("fade"));
        Tweens.Sequence().AppendInterval(0.3f).Append(box.TweenX(1, 0.1f)).AppendCallback(Note("step")).OnComplete(Note("all"));
        // The fade is half done and the sequence is still in its interval of 0.3 s when the box
        // goes.
        World.Step(0.25);
        box.DestroyNow();
        // Completing through the handle must not bring back the callback of a tween that died with
        // its target.
        fade.Kill(complete: true);
        Quarters(4);
        Assert.Empty(calls);
    }

    [Fact]
    public void AnExpiredHandleDoesNotAffectALaterTween()
    {
        Tween old = box.TweenX(1, 0.1f);
        Quarters(1);
        Tween young = box.TweenY(1, 1);
        // The first tween ended within the quarter before, so delaying and killing through its
        // handle must leave the newer one alone.
        old.Delayed(99).Kill();
        Assert.True(young.IsRunning);
        Quarters(4);
        Assert.Equal(1, box.Y);
    }

    [Fact]
    public void ASequenceRunsItsStepsInOrderEvenInOneLongFrame()
    {
        Tweens.Sequence()
            .Append(box.TweenX(10, 0.1f))
            .Join(box.TweenY(5, 0.05f).OnComplete(Note("joined")))
            .AppendCallback(() => calls.Add($"at {box.X}"))
            .AppendInterval(0.05f)
            .Append(box.TweenX(20, 0.2f).Eased(Ease.Linear))
            .OnComplete(Note("done"));
        // The first step takes 0.1 s, with the joined tween inside it, and the interval lasts
        // until 0.15 s. The last tween has then had 0.1 of its 0.2 s and stands halfway from 10 to
        // 20.
        World.Step(0.25);
        Assert.Equal(15, box.X, 0.01f);
        World.Step(0.25);
        Assert.Equal(new Vector2(20, 5), box.Position);
        Assert.Equal(["joined", "at 10", "done"], calls);
    }

    /// <summary>
    /// One pass lasts four quarters, through 1, 2, 4 and 6. When starting over, the end of the
    /// first pass already reads 0, because the next pass begins in that frame; only the last pass
    /// rests at 6. When running back, 6 is seen once and the second pass ends at 0.
    /// </summary>
    [Theory]
    [InlineData(false, new float[] { 1, 2, 4, 0, 1, 2, 4, 6 })]
    [InlineData(true, new float[] { 1, 2, 4, 6, 4, 2, 1, 0 })]
    public void ALoopedSequenceStartsOverOrRunsBack(bool yoyo, float[] expected)
    {
        Tweens.Sequence()
            .Append(box.TweenX(2, 0.5f).Eased(Ease.Linear))
            .Append(box.TweenX(6, 0.5f).Eased(Ease.Linear))
            .Looped(2, yoyo);
        Assert.Equal(expected, expected.Select(_ =>
        {
            World.Step(0.25);
            return box.X;
        }).ToArray());
        Assert.False(box.IsTweening());
    }

    [Fact]
    public void OnlyUnscaledTweensMoveWhileTimeStandsStill()
    {
        FrameTime.Scale = 0;
        box.TweenX(1, 0.1f);
        box.TweenY(1, 0.1f).Unscaled();
        Quarters(1);
        Assert.Equal(new Vector2(0, 1), box.Position);
    }

    [Fact]
    public void PunchesAndShakesComeBackToRestHoweverTheyOverlap()
    {
        Widget widget = World.Root.AddChild(new Canvas()).AddChild(new Widget().Sized(57).CenterAt(153.4f, 77.7f));
        // Each round starts new effects while those of earlier rounds still run. The upper limits
        // are the strength of a single effect, so overlapping ones must not add up.
        for (int tap = 0; tap < 20; tap++)
        {
            box.PunchZoom(0.2f, 0.3f);
            box.ShakePosition(new Vector2(20), 0.5f, vibrato: 100);
            widget.PunchOffset(new Vector2(7, 3), 0.3f, vibrato: 15);
            Step(3);
            Assert.InRange(box.Zoom, 1.05f, 1.2001f);
            Assert.InRange(box.Position.Length(), 0.001f, 20.001f);
        }

        // The punches last 0.3 s and are over by now. Killing ends whatever still shakes, and that
        // too must lead back to rest.
        Advance(0.3);
        box.KillTweens();
        widget.KillTweens();
        Assert.Equal(1, box.Zoom, 0.0001f);
        Assert.Equal(Vector2.Zero, box.Position);
        Assert.Equal(0, widget.Offset.Length(), 0.001f);
    }

    [Fact]
    public void ACallbackMayKillAndStartTweens()
    {
        // This tween was started first, so its callback kills the Y tween before that has moved in
        // the same frame. Y therefore stays 0, and the second quarter takes X to 7.
        box.TweenX(1, 0.1f).OnComplete(() =>
        {
            box.KillTweens();
            Tweens.Sequence().Append(box.TweenX(7, 0.1f));
        });
        box.TweenY(1, 0.1f);
        Quarters(2);
        Assert.Equal(new Vector2(7, 0), box.Position);
    }

    [Fact]
    public void StartingTweensLeavesNoGarbageOnceWarm()
    {
        // The first round may allocate; only the second is measured.
        Play();
        Assert.Equal(0, Garbage.Of(Play));

        void Play()
        {
            for (int i = 0; i < 300; i++)
            {
                box.PunchZoom(0.1f, 0.2f);
                Tweens.Sequence().Append(box.TweenMove(Vector2.One, 0.1f)).Join(box.TweenRotate(9, 0.1f));
                Step();
            }
        }
    }

    private Action Note(string call) => () => calls.Add(call);

    /// <summary>
    /// 0.25 is exact in binary, so sums of these steps carry no rounding error and many results can
    /// be compared without tolerance.
    /// </summary>
    private void Quarters(int count)
    {
        for (int i = 0; i < count; i++)
            World.Step(0.25);
    }
}
