namespace Greenstack.Engine;

/// <summary>
/// A behaviour on a scene object. Its life: attach, wake, enable, start, the updates of each frame, disable, destroy.
/// Only the update handlers that a class overrides are ever called, so the others cost nothing.
/// </summary>
public abstract class Component : IRemovable
{
    private SceneObject? owner;
    private bool enabled = true;
    private bool isAwake;
    private bool isBeingRemoved;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Owner => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet.");

    /// <summary>The component's own switch. Routines ignore it: they run while the object is active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>It is enabled and on an active object, so it is between its enable and its disable handler.</summary>
    public bool IsRunning { get; private set; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>It hasn't been removed, and its object is active in the scene.</summary>
    public bool IsActiveInScene => IsAlive && owner is { IsActiveInScene: true };

    internal bool HasStarted { get; private set; }

    /// <summary>The update lists of the scheduler in which this component stands.</summary>
    internal UpdatePhases ListedIn { get; set; }

    /// <summary>Routines and timers remember the number they were started under, and end when it changes.</summary>
    internal int RoutineEpoch { get; private set; }

    internal bool CanHostRoutines => IsActiveInScene;

    /// <summary>
    /// Runs <paramref name="steps"/> at once up to its first wait. The routine ends when the object is switched off.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Owner.World.Routines.Start(this, steps);

    /// <summary>Calls <paramref name="action"/> after scaled seconds, as a routine of this component.</summary>
    public Routine After(float seconds, Action action) => StartRoutine(Routine.Delay(Wait.Seconds(seconds), action));

    /// <summary>Like <see cref="After"/>, and then again every <paramref name="interval"/> until stopped.</summary>
    public Routine CallRepeatedly(float firstDelay, float interval, Action action) =>
        StartRoutine(Routine.Repeat(firstDelay, interval, action));

    /// <summary>Calls <paramref name="action"/> when this frame has been drawn, as a routine of this component.</summary>
    public Routine AtEndOfFrame(Action action) => StartRoutine(Routine.Delay(Wait.EndOfFrame, action));

    /// <summary>Like <see cref="After"/>, but it also runs on an inactive object, and only ends with the component.</summary>
    public Routine CallLater(float seconds, Action action) =>
        Owner.World.Routines.Start(this, Routine.Delay(Wait.Seconds(seconds), action), outlivesActivity: true);

    /// <summary>Stops all routines except those of <see cref="CallLater"/>.</summary>
    public void StopAllRoutines() => RoutineEpoch++;

    public void DestroyNow()
    {
        if (!isBeingRemoved)
        {
            isBeingRemoved = true;
            RefreshRunning();
            try
            {
                if (isAwake)
                    OnDestroy();
            }
            catch (Exception fault) when (Owner.World.Survives(fault))
            {
            }

            IsAlive = false;
        }

        owner?.Forget(this);
    }

    internal void AttachTo(SceneObject sceneObject)
    {
        if (owner is not null)
            throw new InvalidOperationException($"{GetType().Name} is already on {owner.Path}.");
        owner = sceneObject;
        OnAttach();
    }

    internal void Wake()
    {
        if (isAwake || isBeingRemoved || !Owner.IsActiveInScene)
            return;
        isAwake = true;
        try
        {
            OnWake();
        }
        catch (Exception fault) when (Owner.World.Survives(fault))
        {
        }
    }

    internal void RefreshRunning()
    {
        bool shouldRun = isAwake && enabled && !isBeingRemoved && Owner.IsActiveInScene;
        if (shouldRun == IsRunning)
            return;
        IsRunning = shouldRun;
        try
        {
            if (shouldRun)
            {
                Owner.World.Scheduler.Enlist(this);
                OnEnable();
            }
            else
            {
                OnDisable();
            }
        }
        catch (Exception fault) when (Owner.World.Survives(fault))
        {
        }
    }

    internal void Run(UpdatePhases phase)
    {
        switch (phase)
        {
            case UpdatePhases.Start when !HasStarted:
                HasStarted = true;
                OnStart();
                break;
            case UpdatePhases.FixedUpdate when HasStarted:
                OnFixedUpdate();
                break;
            case UpdatePhases.Update when HasStarted:
                OnUpdate();
                break;
            case UpdatePhases.LateUpdate when HasStarted:
                OnLateUpdate();
                break;
        }
    }

    internal void NotifyPause(bool paused) => OnApplicationPause(paused);

    internal void NotifyQuit() => OnApplicationQuit();

    /// <summary>The object, or one above it, got another parent or another place among its siblings.</summary>
    internal virtual void OnMovedInTree()
    {
    }

    /// <summary>
    /// The component was put on its object, which may still be outside the scene. This is the place to build the objects below
    /// it, so that every caller finds them, even before the first activation.
    /// </summary>
    protected virtual void OnAttach()
    {
    }

    /// <summary>Called once, inside the call that first makes the object active in the scene.</summary>
    protected virtual void OnWake()
    {
    }

    protected virtual void OnEnable()
    {
    }

    /// <summary>Called once, before the first update.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>
    /// Called every <see cref="FrameTime.FixedStep"/> of scaled time, so perhaps several times in a frame, or not at all.
    /// </summary>
    protected virtual void OnFixedUpdate()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>Called after all updates, routines, tweens and animators of the frame.</summary>
    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>Called only if the component has woken.</summary>
    protected virtual void OnDestroy()
    {
    }

    protected virtual void OnApplicationPause(bool paused)
    {
    }

    protected virtual void OnApplicationQuit()
    {
    }
}
