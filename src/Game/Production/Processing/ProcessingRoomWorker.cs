/*
 * Moves a figure back and forth behind the belt by alternating two states. OnStart enters Idle,
 * which picks an animation and a random wait; when that runs out, Walking picks a target and steps
 * towards it each frame, then returns to Idle. StateBehaviour drives the methods named after the
 * states, so a renamed state needs its methods renamed too.
 */
namespace Greenstack.Game;

/// <summary>The worker who strolls up and down behind the belt and keeps an eye on the bottles.</summary>
public sealed class ProcessingRoomWorker : StateBehaviour<ProcessingRoomWorker.WorkerState>
{
    private const float WalkSpeed = 60;
    private const float IdleXMin = 284;
    private const float IdleXMax = 348;
    private const float IdleMinTime = 2.5f;
    private const float IdleMaxTime = 6;

    private readonly Puppet puppet = new("worker2") { FacesLeft = true };
    private float timeToExitIdle;
    private float targetX;

    public enum WorkerState
    {
        None = 0,
        Idle = 1,
        Walking = 2,
    }

    public void Bounce() => Owner.Wobble();

    protected override void OnAttach()
    {
        Owner.Position = new Vector2(330, 22);
        Owner.Place(puppet, 0, 0, 1.12f);
        Initialize();
    }

    protected override void OnStart()
    {
        Outfit outfit = Owner.Add(new Outfit(puppet));
        Dress();
        Listen(GameEvents.OnLocationChanged, Dress);
        ChangeState(WorkerState.Idle);

        void Dress() => outfit.RandomizeFor($"bottler of {LocationState.LocationId}");
    }

    private void Idle_Enter()
    {
        puppet.Play(Jitter.Index(3) == 0 ? "talk" : "idle");
        timeToExitIdle = Jitter.Range(IdleMinTime, IdleMaxTime);
    }

    private void Idle_Update()
    {
        if (timeInCurrentState > timeToExitIdle)
            ChangeState(WorkerState.Walking);
    }

    // The new place is at least a quarter of the range away, on the side that has more room.
    private void Walking_Enter()
    {
        // With the range 284 to 348, the least way is 16 and the middle 316. From 330 the target
        // lies between 284 and 314; from exactly 316 it lies between 332 and 348.
        const float LeastWay = (IdleXMax - IdleXMin) / 4;
        bool goesLeft = Owner.X > (IdleXMin + IdleXMax) / 2;
        targetX = goesLeft ? Jitter.Range(IdleXMin, Owner.X - LeastWay) : Jitter.Range(Owner.X + LeastWay, IdleXMax);
        puppet.FacesLeft = goesLeft;
        puppet.Play("walk");
    }

    private void Walking_Update()
    {
        float way = targetX - Owner.X;
        float step = WalkSpeed * FrameTime.Delta;
        // The clamp cuts the last step to what is left, so the worker lands on the target instead
        // of overshooting. The distance was measured before this move, which is why a distance
        // within one step means arrival below.
        Owner.X += Math.Clamp(way, -step, step);
        if (Math.Abs(way) <= step)
            ChangeState(WorkerState.Idle);
    }
}
