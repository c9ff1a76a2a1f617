/*
 * Holds one state's handlers as delegates, which StateEngine binds by reflection once in
 * Initialize and then invokes directly. Enter and Exit share a form that may return a routine,
 * while the other phases are plain actions.
 */
using System.Reflection;

namespace Greenstack.Game;

/// <summary>The handlers of one state; those that the behaviour doesn't declare are null.</summary>
internal sealed class StateMapping<TState>(TState state)
    where TState : struct, Enum
{
    public TState State { get; } = state;

    /// <summary>Returns the routine to wait for, or null when the state is entered at once.</summary>
    public Func<IEnumerator<Wait>?>? Enter { get; private set; }

    public Func<IEnumerator<Wait>?>? Exit { get; private set; }

    /// <summary>
    /// Runs after Exit has finished, or without it when an overwriting change breaks the state off.
    /// </summary>
    public Action? Finally { get; private set; }

    public Action? Update { get; private set; }

    public Action? LateUpdate { get; private set; }

    public Action? FixedUpdate { get; private set; }

    /// <summary>Makes a method the handler of a phase; an unknown phase is ignored.</summary>
    public void Bind(string phase, object entity, MethodInfo method)
    {
        // The match is exact and case-sensitive, so Idle_update binds nothing. A second method for
        // the same phase, such as Idle_Enter_Again, replaces the first.
        switch (phase)
        {
            case nameof(Enter):
                Enter = CreateRoutineHandler(entity, method);
                break;
            case nameof(Exit):
                Exit = CreateRoutineHandler(entity, method);
                break;
            case nameof(Finally):
                Finally = Create<Action>(entity, method);
                break;
            case nameof(Update):
                Update = Create<Action>(entity, method);
                break;
            case nameof(LateUpdate):
                LateUpdate = Create<Action>(entity, method);
                break;
            case nameof(FixedUpdate):
                FixedUpdate = Create<Action>(entity, method);
                break;
        }
    }

    private static Func<IEnumerator<Wait>?> CreateRoutineHandler(object entity, MethodInfo method)
    {
        // A handler that returns anything must fit IEnumerator<Wait>, or Create throws.
        if (method.ReturnType != typeof(void))
            return Create<Func<IEnumerator<Wait>?>>(entity, method);

        Action plain = Create<Action>(entity, method);
        // Wraps a void handler so that its null result tells the engine to go on within the same
        // call.
        return () =>
        {
            plain();
            return null;
        };
    }

    /// <summary>
    /// A signature that doesn't fit, such as an Update handler with a parameter, gives null here
    /// and so throws while binding, not when the state first runs.
    /// </summary>
    private static T Create<T>(object entity, MethodInfo method)
        where T : Delegate => Delegate.CreateDelegate(typeof(T), entity, method, throwOnBindFailure: false) as T
        ?? throw new ArgumentException($"Unabled to create delegate for method called {method.Name}");
}
