/*
 * Pins down when scene objects wake, start, update, draw and go away. Probed builds an object
 * whose Probe component writes "name call" into the shared list calls, so the order of entries is
 * the order in which the engine made the calls. Each test joins such objects to World.Root, moves
 * time on with Step, Advance or World.Step, and compares the list. Tests that look at one frame
 * clear the list, or filter it, to drop what the set-up has already recorded.
 */
namespace Greenstack.Tests;

public class LifeCycleTests : WorldTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void ABranchWakesAsAWholeWhenItJoinsTheSceneAndIsEnabledAfterThat()
    {
        SceneObject parent = Probed("a", Probed("b"));
        Assert.Empty(calls);

        // Joining the root is what wakes the branch. The whole branch wakes before anything in it
        // is enabled, and a parent comes before its child in both rounds.
        World.Root.AddChild(parent);

        Assert.Equal(["a wake", "b wake", "a enable", "b enable"], calls);
    }

    [Fact]
    public void AFrameRunsItsPhasesInOrder()
    {
        SceneObject host = World.Root.AddChild(Probed("a"));
        SceneObject doomed = World.Root.AddChild(Probed("b"));
        // Lets a and b get their start calls now, so that only c still has one to come in the
        // frame under test.
        Step();
        host.Find<Probe>()!.StartRoutine(NoteEachPhase());
        // Destroy only marks b: it still gets each phase of the coming frame and is disabled and
        // destroyed after "end of frame".
        doomed.Destroy();
        // c wakes and is enabled here, before the list is cleared. It gets no "c fixed" below,
        // because fixed steps run before a newcomer has started.
        World.Root.AddChild(Probed("c"));
        calls.Clear();

        // A whole FixedStep makes exactly one fixed step due, and handing over a DrawList adds the
        // draw phase.
        World.Step(FrameTime.FixedStep, new DrawList());

        Assert.Equal(
            [
                "a fixed", "b fixed", "c start", "a update", "b update", "c update", "routine", "a late", "b late", "c late",
                "a draw", "b draw", "c draw", "end of frame", "b disable", "b destroy",
            ],
            calls);

        IEnumerator<Wait> NoteEachPhase()
        {
            yield return Wait.NextFrame;
            calls.Add("routine");
            yield return Wait.EndOfFrame;
            calls.Add("end of frame");
        }
    }

    [Fact]
    public void AChildSwitchedOffByItsWakingParentSleepsUntilItsFirstActivation()
    {
        SceneObject child = Probed("b");
        SceneObject parent = Probed("a", child);
        // Waking runs inside the parent's OnWake, before the child's turn, so the child is already
        // inactive then and gets neither wake nor enable.
        parent.Find<Probe>()!.Waking = () => child.Active = false;
        World.Root.AddChild(parent);
        Step();
        Assert.DoesNotContain(calls, call => call.StartsWith('b'));

        calls.Clear();
        // Each switch takes effect at once, giving wake and enable, then disable, then enable.
        // Waking happens only the first time, and start waits for the next step.
        child.Active = true;
        child.Active = false;
        child.Active = true;
        // A step of zero seconds brings no fixed step, and without a DrawList nothing is drawn, so
        // both are missing from the expected calls.
        World.Step(0);

        Assert.Equal(
            ["b wake", "b enable", "b disable", "b enable", "b start", "b update", "b late"],
            calls.Where(call => call.StartsWith('b')));
    }

    [Fact]
    public void RemovalWaitsForTheEndOfTheFrameUnlessAskedForAtOnce()
    {
        SceneObject later = World.Root.AddChild(Probed("later"));
        SceneObject now = World.Root.AddChild(Probed("now", Probed("inner")));
        Probe inner = now.Children[0].Find<Probe>()!;

        later.Destroy();
        now.DestroyNow();

        // OrNull gives the object itself until it is really destroyed, and null from then on. It
        // therefore tells a pending removal from a finished one.
        Assert.Same(later, later.OrNull());
        Assert.Null(inner.OrNull());
        Assert.Contains("inner destroy", calls);
        Assert.Equal([later], World.Root.Children);
        Step();
        Assert.Null(later.OrNull());
        Assert.Empty(World.Root.Children);
    }

    [Fact]
    public void AnObjectRemovedDuringTheUpdatesGetsNoFurtherCallAndSkipsNobody()
    {
        SceneObject first = World.Root.AddChild(Probed("a"));
        SceneObject second = World.Root.AddChild(Probed("b"));
        World.Root.AddChild(Probed("c"));
        // Removes the next sibling and then the caller itself while the updates are running. Two
        // entries ahead of c vanish, yet c must neither be skipped nor called twice.
        first.Find<Probe>()!.Updating = () =>
        {
            second.DestroyNow();
            first.DestroyNow();
        };

        World.Step(0);

        Assert.Equal(["a update", "c update"], calls.Where(call => call.EndsWith("update", StringComparison.Ordinal)));
    }

    [Fact]
    public void AFaultyComponentIsReportedAndTheFrameGoesOn()
    {
        List<Exception> faults = [];
        World.OnFault = faults.Add;
        // The exception leaves OnUpdate after "a update" has been noted. It must end up in OnFault
        // and not keep b from its update.
        World.Root.AddChild(Probed("a")).Find<Probe>()!.Updating = () => throw new InvalidOperationException();
        World.Root.AddChild(Probed("b"));

        Step();

        Assert.Single(faults);
        Assert.Contains("b update", calls);
    }

    [Fact]
    public void AtTimeScaleZeroUpdatesGoOnButFixedStepsAndScaledTimeStandStill()
    {
        World.Root.AddChild(Probed("a"));
        FrameTime.Scale = 0;

        Advance(1);

        Assert.Contains("a update", calls);
        Assert.DoesNotContain("a fixed", calls);
        // Now counts scaled time and stays at 0, while RealNow goes on to about one second.
        Assert.Equal(0, FrameTime.Now);
        Assert.Equal(1, FrameTime.RealNow, 0.02);
    }

    [Fact]
    public void LoadingASceneRemovesTheOldOneButNotWhatIsKept()
    {
        SceneObject kept = Probed("kept");
        // The Readiness lambda captures this variable, so changing it later steers the load: at
        // 0.5 the change stays unfinished and reports 0.5 as its progress.
        float readiness = 0.5f;
        World.Scenes.Register(new SceneDefinition(0, "Boot", root => root.AddChild(Probed("boot", kept))));
        World.Scenes.Register(
            new SceneDefinition(1, "Game", root => root.AddChild(Probed("game"))) { Readiness = () => readiness });
        World.Scenes.Load(0);
        Step();
        // kept is a child of boot, which the next load destroys, so it survives only because of
        // this call.
        World.Scenes.KeepAcrossScenes(kept);
        World.Scenes.Loaded += scene => calls.Add($"{scene.Name} loaded");

        SceneChange load = World.Scenes.Load("Game");
        Step(3);
        Assert.Equal((false, 0.5f), (load.IsDone, load.Progress));
        calls.Clear();
        readiness = 1;
        World.Step(0);

        // The old scene is gone before the new one wakes, and Loaded is raised between enable and
        // start. Take(6) leaves out the update calls that follow.
        Assert.Equal(["boot disable", "boot destroy", "game wake", "game enable", "Game loaded", "game start"], calls.Take(6));
        Assert.True(kept.IsActiveInScene);
    }

    [Fact]
    public void AReplacedServiceIsDisposed()
    {
        MemoryStream replaced = World.Provide(new MemoryStream());
        World.Provide(new MemoryStream());

        // A disposed MemoryStream reports CanWrite as false, which makes the disposal visible.
        Assert.False(replaced.CanWrite);
    }

    [Fact]
    public void PlacesFollowTheParentsTurnAndScale()
    {
        var child = new SceneObject { Position = new Vector2(10, 0) };
        var parent = new SceneObject { Position = new Vector2(100, 50), Children = [child] };
        Assert.Equal(new Vector2(110, 50), child.WorldPosition);

        parent.Rotation = 90;
        parent.Zoom = 2;

        // The child's (10, 0) is doubled to (20, 0), turned by 90 degrees to (0, 20) and moved by
        // (100, 50), which gives (100, 70). ToLocal must undo all three.
        Assert.True(Vector2.Distance(new Vector2(100, 70), child.WorldPosition) < 0.001f);
        Assert.True(Vector2.Distance(child.Position, parent.ToLocal(child.WorldPosition)) < 0.001f);
    }

    private SceneObject Probed(string name, params SceneObject[] children) =>
        new(name) { Components = [new Probe(calls)], Children = [.. children] };

    /// <summary>
    /// Derives from Renderer so that it is also asked to draw. Tests hook into OnWake and OnUpdate
    /// through Waking and Updating.
    /// </summary>
    private sealed class Probe(List<string> calls) : Renderer
    {
        public Action? Waking { get; set; }

        public Action? Updating { get; set; }

        public override void Draw(DrawList list) => Note("draw");

        protected override void OnWake() => Note("wake", Waking);

        protected override void OnStart() => Note("start");

        protected override void OnFixedUpdate() => Note("fixed");

        protected override void OnUpdate() => Note("update", Updating);

        protected override void OnLateUpdate() => Note("late");

        protected override void OnDestroy() => Note("destroy");

        /// <summary>
        /// The base method is passed on to Note and so runs just after the entry is made. An
        /// override without it would cut off Renderer's own handling of being enabled.
        /// </summary>
        protected override void OnEnable() => Note("enable", base.OnEnable);

        protected override void OnDisable() => Note("disable", base.OnDisable);

        /// <summary>
        /// Records first and acts second, so a hook that throws or destroys its owner still leaves
        /// its entry.
        /// </summary>
        private void Note(string call, Action? then = null)
        {
            calls.Add($"{Owner.Name} {call}");
            then?.Invoke();
        }
    }
}
