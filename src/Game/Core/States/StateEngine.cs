using System.Reflection;

namespace Greenstack.Game;

/// <summary>
/// Runs the state machine of a <see cref="StateBehaviour{TState}"/>. Entering or leaving a state may be a routine; with plain
/// handlers a change is finished when the call returns, and allocates nothing.
/// </summary>
public sealed class StateEngine<TState> : Component
    where TState : struct, Enum
{
    private const BindingFlags OwnMethods =
        BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    private Dictionary<TState, StateMapping<TState>>? stateLookup;
    private StateMapping<TState>? currentState;
    private TState destinationState;
    private TState? queuedChange;
    private Phase phase;

    /// <summary>
    /// A handler may start another transition. The one that called the handler notices it by this number and stops.
    /// </summary>
    private int transitionNumber;

    /// <summary>A state has been entered.</summary>
    public event Action<TState>? Changed;

    private enum Phase
    {
        Settled,
        Exiting,
        Entering,
        AwaitingEnterRoutine,
    }

    public bool isInitialized => stateLookup is not null;

    public bool IsInTransition => phase != Phase.Settled;

    public double timeCurrentStateStarted { get; private set; }

    public float timeInCurrentState => (float)(FrameTime.Now - timeCurrentStateStarted);

    public TState? GetState() => currentState?.State;

    /// <summary>Binds the methods named State_Phase that the entity's own class declares. It enters no state.</summary>
    public void Initialize(object entity)
    {
        stateLookup = Enum.GetValues<TState>().Distinct().ToDictionary(state => state, state => new StateMapping<TState>(state));
        foreach (MethodInfo method in entity.GetType().GetMethods(OwnMethods))
        {
            // Special names are accessors; the names of closures and local functions begin with "<".
            if (method.IsSpecialName || method.Name.StartsWith('<')
                || method.Name.Split('_') is not [string name, string step, ..])
                continue;
            if (Enum.TryParse(name, out TState state))
                stateLookup[state].Bind(step, entity, method);
            else
                Log.Warning($"Method with name {method.Name} could not resolve a matching state. Check method spelling");
        }
    }

    /// <summary>A change to the current state does nothing, even while that state is still being entered.</summary>
    public void ChangeState(TState newState, StateTransition transition)
    {
        if (MappingOf(newState) == currentState)
            return;

        queuedChange = null;
        if (transition == StateTransition.Overwrite)
            BreakOff();

        if (phase == Phase.Exiting)
            destinationState = newState;
        else if (phase == Phase.AwaitingEnterRoutine)
            queuedChange = newState;
        else
            BeginTransition(newState);
    }

    /// <summary>Runs the current state's update handler. True if that led to another state.</summary>
    public bool RunUpdate()
    {
        int number = transitionNumber;
        if (!IsInTransition)
            currentState?.Update?.Invoke();
        return number != transitionNumber;
    }

    protected override void OnUpdate() => RunUpdate();

    protected override void OnLateUpdate()
    {
        if (!IsInTransition)
            currentState?.LateUpdate?.Invoke();
    }

    protected override void OnFixedUpdate() => currentState?.FixedUpdate?.Invoke();

    protected override void OnDisable()
    {
        // Routines end when the object is switched off, so a character that returns from its pool mustn't wait for them.
        if (!IsActiveInScene)
            Abandon();
    }

    private StateMapping<TState> MappingOf(TState state)
    {
        if (stateLookup is null)
        {
            throw new InvalidOperationException(
                "States have not been configured, please call initialized before trying to set state");
        }

        return stateLookup.TryGetValue(state, out StateMapping<TState>? mapping) ? mapping : throw new ArgumentException(
            $"No state with the name {state} can be found. " +
            "Please make sure you are called the correct type the statemachine was initialized with");
    }

    private void Abandon()
    {
        transitionNumber++;
        phase = Phase.Settled;
        queuedChange = null;
    }

    private void BreakOff()
    {
        StopAllRoutines();
        Abandon();
        StateMapping<TState>? left = currentState;
        currentState = null;
        left?.Finally?.Invoke();
    }

    private void BeginTransition(TState target)
    {
        int number = ++transitionNumber;
        destinationState = target;
        phase = Phase.Exiting;
        if (currentState?.Exit?.Invoke() is { } exitRoutine && IsActiveInScene)
            StartRoutine(AwaitExit(exitRoutine, number));
        else
            EnterDestination(number);
    }

    private IEnumerator<Wait> AwaitExit(IEnumerator<Wait> exitRoutine, int number)
    {
        yield return Wait.For(exitRoutine);
        EnterDestination(number);
    }

    private void EnterDestination(int number)
    {
        if (number == transitionNumber)
            currentState?.Finally?.Invoke();
        if (number != transitionNumber)
            return;

        StateMapping<TState> entered = currentState = MappingOf(destinationState);
        timeCurrentStateStarted = FrameTime.Now;
        phase = Phase.Entering;
        if (entered.Enter?.Invoke() is { } enterRoutine && number == transitionNumber && IsActiveInScene)
            StartRoutine(AwaitEnter(enterRoutine, entered.State, number));
        else
            Settle(entered.State, number);
    }

    private IEnumerator<Wait> AwaitEnter(IEnumerator<Wait> enterRoutine, TState state, int number)
    {
        phase = Phase.AwaitingEnterRoutine;
        yield return Wait.For(enterRoutine);
        Settle(state, number);
    }

    private void Settle(TState state, int number)
    {
        if (number != transitionNumber)
            return;
        phase = Phase.Settled;
        Changed?.Invoke(state);
        if (queuedChange is { } next)
            ChangeState(next, StateTransition.Safe);
    }
}
