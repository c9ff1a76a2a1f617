/*
 * Keeps a list of components per phase, so that a frame only visits those that override its
 * handler. Component.RefreshRunning calls Enlist when a component begins to run, and the flags in
 * ListedIn keep it from standing twice in a list. Nothing takes it out when it stops: the next
 * pass over each list drops it.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Greenstack.Engine;

/// <summary>Calls the start and update handlers of running components, in the order in which they were enabled.</summary>
internal sealed class ComponentScheduler
{
    private static readonly ConcurrentDictionary<Type, UpdatePhases> PhasesByClass = new();

    private readonly List<Component> starts = [];
    private readonly List<Component> fixedUpdates = [];
    private readonly List<Component> updates = [];
    private readonly List<Component> lateUpdates = [];

    /// <summary>A stack of components for nested activations, so that switching an object on or off leaves no garbage.</summary>
    public List<Component> Scratch { get; } = [];

    public void Enlist(Component component)
    {
        // The reflection runs once per class, as its result is shared by all schedulers.
        UpdatePhases wanted = PhasesByClass.GetOrAdd(component.GetType(), FindOverriddenPhases);
        if (!component.HasStarted)
            wanted |= UpdatePhases.Start;

        // One switched off and on again between two passes is still listed for Update, so nothing
        // is missing and it keeps its place.
        UpdatePhases missing = wanted & ~component.ListedIn;
        component.ListedIn |= missing;
        if ((missing & UpdatePhases.Start) != 0)
            starts.Add(component);
        if ((missing & UpdatePhases.FixedUpdate) != 0)
            fixedUpdates.Add(component);
        if ((missing & UpdatePhases.Update) != 0)
            updates.Add(component);
        if ((missing & UpdatePhases.LateUpdate) != 0)
            lateUpdates.Add(component);
    }

    public void RunStarts(World world) => Run(world, starts, UpdatePhases.Start);

    public void RunFixedUpdates(World world) => Run(world, fixedUpdates, UpdatePhases.FixedUpdate);

    public void RunUpdates(World world) => Run(world, updates, UpdatePhases.Update);

    public void RunLateUpdates(World world) => Run(world, lateUpdates, UpdatePhases.LateUpdate);

    /// <summary>Walks a list that may grow meanwhile, and closes the gaps left by components that no longer run.</summary>
    private static void Run(World world, List<Component> list, UpdatePhases phase)
    {
        int kept = 0;
        // Count is read anew each time, so components that handlers enlist meanwhile still get
        // their turn in this pass.
        for (int i = 0; i < list.Count; i++)
        {
            Component component = list[i];
            if (component.IsRunning && phase != UpdatePhases.Start)
            {
                // With A, B, C where B has stopped, C moves to index 1, kept ends at 2 and the
                // last entry is cut off.
                if (kept != i)
                    list[kept] = component;
                kept++;
            }
            else
            {
                // Cleared before the handler runs, so that Enlist can add the component again.
                // Start entries go after one visit; one that wasn't running keeps HasStarted false
                // and is listed again when enabled.
                component.ListedIn &= ~phase;
            }

            try
            {
                if (component.IsRunning)
                    component.Run(phase);
            }
            catch (Exception fault) when (world.Survives(fault))
            {
            }
        }

        list.RemoveRange(kept, list.Count - kept);
    }

    private static UpdatePhases FindOverriddenPhases(Type type)
    {
        return If("OnFixedUpdate", UpdatePhases.FixedUpdate)
            | If("OnUpdate", UpdatePhases.Update)
            | If("OnLateUpdate", UpdatePhases.LateUpdate);

        UpdatePhases If(string handler, UpdatePhases phase)
        {
            // Finds the most derived version; if Component itself declares it, nobody overrode it.
            // The names must match Component's handlers.
            MethodInfo? method = type.GetMethod(handler, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes);
            return method?.DeclaringType == typeof(Component) ? UpdatePhases.None : phase;
        }
    }
}
