/*
 * Plays small clips on an Animator and checks the callbacks, clip changes and curve values that
 * result. Attach puts an animator with its clips on a new object, and Note makes callbacks that
 * write to the shared list of calls, so a test can compare their order. Playing starts with the
 * first clip, without a call to play it.
 */
namespace Greenstack.Tests;

public sealed class AnimatorTests : WorldTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void ALongFrameOutOfSightCallsEveryEventOfEveryClipItCrosses()
    {
        Animator animator = Attach(
            new AnimationClip("Throw", 0.05f) { Next = "Spin" }.AtEnd(Note("deliver")).At(0, Note("begin")).OnExit(Note("left")),
            new AnimationClip("Spin", 0.1f) { Loops = true }.OnEnter(Note("entered")).At(0.02f, Note("tick")));
        animator.SeenThrough = animator.Owner.Add(new SortingGroup());
        // Throw uses 0.05 s and leaves 0.25 s for Spin: two loops of 0.1 s and 0.05 s of a third.
        // Its event at 0.02 s is therefore crossed three times.
        World.Step(0.3);
        Assert.Equal(["begin", "deliver", "left", "entered", "tick", "tick", "tick"], calls);
        Assert.Equal(0.05f, animator.Time, 0.001f);
    }

    [Fact]
    public void ATriggerWaitsForATransitionThatTakesIt()
    {
        Animator animator = Attach(new("Hidden"), new("Show", 0.5f) { Next = "Shown" }, new("Shown"), new("Hide", 0.5f));
        animator.When(() => animator.GetBool("MustShow"), "Show", from: "Hidden").OnTrigger("Hide", "Hide", from: "Shown");
        // No transition from Hidden takes this trigger, so it stays set until Shown is reached.
        animator.SetTrigger("Hide");
        Step();
        Assert.Equal("Hidden", animator.CurrentClipName);
        animator.SetBool("MustShow", true);
        Advance(0.4);
        Assert.Equal("Show", animator.CurrentClipName);
        // Show ends after 0.5 s, the waiting trigger leads from Shown to Hide, and that runs out
        // too.
        Advance(1);
        Assert.Equal(("Hide", false), (animator.CurrentClipName, animator.IsPlaying));

        animator.Owner.Active = false;
        animator.Owner.Active = true;
        Assert.Equal("Hidden", animator.CurrentClipName);
    }

    [Fact]
    public void AnEventThatRemovesTheObjectEndsThePlaying()
    {
        Animator animator = Attach();
        // The removal at 0.1 s falls inside the single step of 0.3 s, so the end at 0.2 s must not
        // be reached.
        animator.Add(new AnimationClip("Hide", 0.2f).At(0.1f, animator.Owner.DestroyNow).AtEnd(Note("late")));
        World.Step(0.3);
        Assert.False(animator.IsAlive);
        Assert.Empty(calls);
    }

    [Fact]
    public void ScrubbingShowsAMomentWithoutItsEvents()
    {
        float shown = -1;
        var curve = new Curve((0, 0), (1, 10, Ease.Linear), (2, 0));
        Animator animator = Attach(new AnimationClip("Rise", 2).Track(curve, value => shown = value).At(0.2f, Note("passed")));
        // Seeking applies the track at once: halfway to the key (1, 10) gives 5. Playing then goes
        // on from there, so the event at 0.2 s already lies behind.
        animator.Seek(0.5f);
        Assert.Equal(5, shown);
        Advance(2);
        Assert.Equal(0, shown);
        Assert.Empty(calls);
    }

    private Action Note(string call) => () => calls.Add(call);

    private Animator Attach(params AnimationClip[] clips) => World.Root.AddChildWith(new Animator(clips));
}
