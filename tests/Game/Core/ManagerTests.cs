/*
 * Tests the machinery that managers rest on: the singleton lookup, the hooks that
 * GameManagerController passes on, game events and the queue of posted actions. Probe managers
 * write each hook they get into the shared calls list, so a test can compare the whole order at
 * once. The controller begins to pass hooks on with the first Step after it is added, and stops
 * once it is destroyed.
 */
namespace Greenstack.Tests;

public class ManagerTests : WorldTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void TheInstanceIsTheLastToWakeAndThenAnyOtherActiveOne()
    {
        Assert.Null(Lamp.Instance);
        // This inactive lamp stays to the end and must never become the instance, not even when it
        // is the only one left.
        World.Root.AddChild(new SceneObject { Active = false, Components = [new Lamp()] });
        Lamp first = World.Root.AddChildWith(new Lamp());
        Lamp second = World.Root.AddChildWith(new Lamp());
        Assert.Same(second, Lamp.Instance);

        second.Owner.DestroyNow();
        Assert.Same(first, Lamp.Instance);
        first.DestroyNow();
        Assert.Null(Lamp.Instance);
    }

    [Fact]
    public void HooksReachEachManagerInTurnOnceTheRootHasStarted()
    {
        var root = new SceneObject { Components = [new GameManagerController()] };
        root.AddChildWith(new Probe("B", calls));
        // A is added last but moved to the front, so the expected order is that of the siblings
        // and not of their creation.
        root.AddChildWith(new Probe("A", calls)).Owner.SetSiblingIndex(0);
        World.Root.AddChild(root);
        // This pause comes before the first step, so it must leave no entry in calls.
        World.SetPaused(true);
        World.SetPaused(false);

        Step();
        World.SetPaused(true);
        GameEvents.Trigger_GameConfigReloaded();
        root.DestroyNow();
        GameEvents.Trigger_GameConfigReloaded();

        Assert.Equal(["A start", "B start", "A pausing", "A paused", "B pausing", "B paused", "A reload", "B reload"], calls);
    }

    [Fact]
    public void AManagersFaultSilencesNoOther()
    {
        List<Exception> faults = [];
        World.OnFault += faults.Add;
        var root = new SceneObject { Components = [new GameManagerController()] };
        root.AddChildWith(new Probe("faulty", calls));
        root.AddChildWith(new Probe("sound", calls));
        World.Root.AddChild(root);

        Step();

        // The faulty probe comes first and throws, yet the one after it still starts, and the
        // fault is reported once.
        Assert.Equal("sound start", Assert.Single(calls));
        Assert.Single(faults);
    }

    [Fact]
    public void AnEventCallsTheHandlersThatItHadWhenItWasRaised()
    {
        GameEvents.OnCashChanged.Add(Rearrange);
        GameEvents.OnCashChanged.Add(Twice);
        GameEvents.OnCashChanged.Add(Twice);

        GameEvents.Trigger_CashChanged();
        // Rearrange runs first and takes out one Twice, but this round still calls both and leaves
        // the new handler out.
        Assert.Equal(["twice", "twice"], calls);
        calls.Clear();
        GameEvents.Trigger_CashChanged();
        // Remove took away only one of the two equal handlers, so one Twice is left, followed by
        // the new one.
        Assert.Equal(["twice", "new"], calls);

        void Twice() => calls.Add("twice");

        void Rearrange()
        {
            GameEvents.OnCashChanged.Remove(Rearrange);
            GameEvents.OnCashChanged.Remove(Twice);
            GameEvents.OnCashChanged.Add(() => calls.Add("new"));
        }
    }

    [Fact]
    public void PostedActionsRunTenAFrameInOrder()
    {
        World.Root.AddChildWith(new CoroutineManager());
        List<int> done = [];
        foreach (int number in Enumerable.Range(0, 25))
            CoroutineManager.ExecuteOnMainThread(() => done.Add(number));

        // Two frames take ten actions each, and the last five wait for the third.
        Step(2);
        Assert.Equal(Enumerable.Range(0, 20), done);
        Step();
        Assert.Equal(25, done.Count);
    }

    private sealed class Lamp : Singleton<Lamp>;

    private sealed class Probe(string name, List<string> calls) : BaseGameManager<Probe>
    {
        /// <summary>
        /// The throw happens before Add is reached, so the faulty probe leaves no entry.
        /// </summary>
        public override void OnBootupStarted() =>
            calls.Add(name == "faulty" ? throw new InvalidOperationException() : $"{name} start");

        public override void OnGamePausing() => calls.Add($"{name} pausing");

        public override void OnGamePaused() => calls.Add($"{name} paused");

        public override void OnConfigReloaded() => calls.Add($"{name} reload");

        protected override void OnStart()
        {
        }
    }
}
