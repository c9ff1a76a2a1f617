namespace Greenstack.Game;

/// <summary>
/// A character that is a state machine. Its handlers are the instance methods of its own class (not of a base class)
/// named after a state and a phase: Idle_Enter, Idle_Exit (both may be routines), Idle_Finally, Idle_Update,
/// Idle_LateUpdate, Idle_FixedUpdate.
/// </summary>
public abstract class StateBehaviour<TState> : BaseComponent
    where TState : struct, Enum
{
    /// <summary>Logs every change of state.</summary>
    public bool Verbose { get; set; }

    /// <summary>The engine on this behaviour's object. It is added when first used.</summary>
    public StateEngine<TState> stateMachine => field ??= Owner.Add<StateEngine<TState>>();

    /// <summary>The current state's name; null before the first state.</summary>
    public string? CurrentState => GetState() is { } state ? Enum.GetName(state) : null;

    public double timeCurrentStateStarted => stateMachine.timeCurrentStateStarted;

    public float timeInCurrentState => stateMachine.timeInCurrentState;

    public TState? GetState() => stateMachine.GetState();

    /// <summary>Changes the state as soon as a running transition allows.</summary>
    public virtual void ChangeState(TState newState)
    {
        if (Verbose)
            Log.Warning($"CHANGING STATE TO: {newState}");
        stateMachine.ChangeState(newState, StateTransition.Safe);
    }

    public virtual void ChangeState(TState newState, StateTransition transition) =>
        stateMachine.ChangeState(newState, transition);

    /// <summary>Binds the handlers. Call it once, before the first change of state.</summary>
    protected void Initialize() => stateMachine.Initialize(this);
}
