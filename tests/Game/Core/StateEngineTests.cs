/*
 * Checks how StateBehaviour moves between states when changes are requested at rest, during a
 * routine or around a switched-off owner. Walker is the subject: its handlers add words to a list,
 * which Calls joins into one string, so a test can compare the exact order of handlers.
 * ChangeState starts a transition, and Step or Advance lets time pass for updates and waiting
 * routines.
 */
namespace Greenstack.Tests;

public class StateEngineTests : WorldTest
{
    private readonly Walker walker;

    public StateEngineTests() => walker = World.Root.AddChildWith(new Walker());

    private enum Doing
    {
        Idle,
        Passing,
        Arriving,
        Leaving,
        Resting,
    }

    private string Calls => string.Join(" ", walker.Calls);

    /// <summary>
    /// The second change to Idle adds no second "idle". Passing_Enter asks for Arriving itself, so
    /// one call runs on to "arriving", and the transition stays open because Arriving_Enter waits a
    /// second.
    /// </summary>
    [Fact]
    public void PlainHandlersRunDuringTheCallAndMayChangeTheStateAgain()
    {
        walker.ChangeState(Doing.Idle);
        walker.ChangeState(Doing.Idle);
        Step(2);
        walker.ChangeState(Doing.Passing);

        Assert.Equal("idle update update idle-finally arriving", Calls);
        Assert.True(walker.stateMachine.IsInTransition);
        Assert.Equal(["Method with name Idel_Exit could not resolve a matching state. Check method spelling"], Logged.Warnings);
    }

    /// <summary>
    /// Resting and Idle are both requested within the one-second wait, and Idle replaces Resting.
    /// After 0.5 + 0.6 = 1.1 seconds the wait is over, and no "arriving-update" may appear before
    /// "idle".
    /// </summary>
    [Fact]
    public void TheLastChangeRequestedDuringAnEnterRoutineFollowsIt()
    {
        walker.ChangeState(Doing.Arriving);
        walker.ChangeState(Doing.Resting);
        walker.ChangeState(Doing.Idle);
        Advance(0.5);
        Assert.Equal("arriving", Calls);

        Advance(0.6);
        Assert.StartsWith("arriving arrived arriving-finally idle update", Calls);
    }

    /// <summary>
    /// Leaving has no enter handler, so the request for Idle sets off Leaving_Exit at once. Resting
    /// then takes Idle's place, which is why no "idle" is recorded.
    /// </summary>
    [Fact]
    public void AChangeDuringAnExitRoutineRedirectsIt()
    {
        walker.ChangeState(Doing.Leaving);
        walker.ChangeState(Doing.Idle);
        walker.ChangeState(Doing.Resting);
        Advance(1.1);

        Assert.Equal(("left", Doing.Resting), (Calls, walker.GetState()));
    }

    [Fact]
    public void OverwritingBreaksOffAHalfEnteredState()
    {
        walker.ChangeState(Doing.Arriving);
        walker.ChangeState(Doing.Resting, StateTransition.Overwrite);
        Advance(1.1);

        // "arrived" is missing because the enter routine was cut off in its wait, yet the finally
        // handler still ran.
        Assert.Equal(("arriving arriving-finally", Doing.Resting), (Calls, walker.GetState()));
    }

    [Fact]
    public void ACharacterSwitchedOffInMidTransitionIsNotStuck()
    {
        walker.ChangeState(Doing.Arriving);
        walker.Owner.Active = false;
        walker.Owner.Active = true;
        // No time passes before the check, so this change must take effect at once instead of
        // queuing behind the interrupted enter routine.
        walker.ChangeState(Doing.Resting);

        Assert.Equal(Doing.Resting, walker.GetState());
    }

    /// <summary>
    /// Nothing calls the handlers directly: they are matched to states by the part of their name
    /// before the underscore, so renaming one changes the tests. Idel_Exit matches no state and
    /// causes the warning that the first test expects.
    /// </summary>
    private sealed class Walker : StateBehaviour<Doing>
    {
        public List<string> Calls { get; } = [];

        protected override void OnWake() => Initialize();

        private void Idle_Enter() => Calls.Add("idle");

        private void Idle_Update() => Calls.Add("update");

        private void Idle_Finally() => Calls.Add("idle-finally");

        private void Idel_Exit() => Calls.Add("misspelt");

        private void Passing_Enter() => ChangeState(Doing.Arriving);

        private IEnumerator<Wait> Arriving_Enter()
        {
            Calls.Add("arriving");
            yield return Wait.Seconds(1);
            Calls.Add("arrived");
        }

        private void Arriving_Update() => Calls.Add("arriving-update");

        private void Arriving_Finally() => Calls.Add("arriving-finally");

        private IEnumerator<Wait> Leaving_Exit()
        {
            yield return Wait.Seconds(1);
            Calls.Add("left");
        }
    }
}
