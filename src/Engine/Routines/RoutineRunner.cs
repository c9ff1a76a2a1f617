namespace Greenstack.Engine;

/// <summary>Resumes a world's routines, in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private static readonly Predicate<Routine> HasEnded = routine => !routine.IsRunning;

    private readonly List<Routine> routines = [];

    public Routine Start(Component host, IEnumerator<Wait> steps, bool outlivesActivity = false)
    {
        var routine = new Routine(host, steps, outlivesActivity);
        routine.Resume(host.Owner.World, force: true);
        if (routine.IsRunning)
            routines.Add(routine);
        return routine;
    }

    public void RunDue(World world)
    {
        for (int i = 0; i < routines.Count; i++)
        {
            if (routines[i].IsRunning)
                routines[i].Resume(world, force: false);
        }
    }

    public void RunEndOfFrame(World world)
    {
        // Routines that begin to wait during this pass are resumed at the end of the next frame.
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            if (routines[i].WaitsForEndOfFrame)
                routines[i].Resume(world, force: true);
        }

        routines.RemoveAll(HasEnded);
    }
}
