namespace Greenstack.Engine;

/// <summary>Moves a world's tweens in the order in which they were started, and keeps ended ones for reuse.</summary>
internal sealed class TweenRunner
{
    private readonly List<TweenState> running = [];
    private readonly Stack<TweenState> spare = new();
    private int startCount;

    public Tween Start(in TweenPlan plan)
    {
        TweenState state = spare.Count > 0 ? spare.Pop() : new TweenState(this);
        state.Plan = plan with { Loops = 1, Seconds = Math.Max(0, plan.Seconds), Seed = 1000 * startCount++ };
        running.Add(state);
        return new Tween(state);
    }

    public void Withdraw(TweenState state) => running.RemoveAt(running.LastIndexOf(state));

    public void Run(World world)
    {
        // Tweens that a callback starts get their first step in the next frame.
        for (int i = 0, count = running.Count; i < count && i < running.Count; i++)
        {
            TweenState state = running[i];
            try
            {
                if (!state.IsOver)
                    state.Advance(state.Plan.IsUnscaled ? world.Time.UnscaledDelta : world.Time.Delta);
            }
            catch (Exception fault) when (world.Survives(fault))
            {
                state.Kill(complete: false);
            }
        }

        RecycleEnded();
    }

    /// <summary><paramref name="key"/> is an id or a target.</summary>
    public void Kill(object key, bool complete)
    {
        for (int i = 0, count = running.Count; i < count && i < running.Count; i++)
        {
            if (Matches(running[i], key))
                running[i].Kill(complete);
        }
    }

    public bool IsAnyRunning(object key)
    {
        foreach (TweenState state in running)
        {
            if (Matches(state, key))
                return true;
        }

        return false;
    }

    /// <summary>Ends the punches and shakes under way on a property, so that a new one starts from the value at rest.</summary>
    public void SettleWobbles(object? target, ITweenProperty? property)
    {
        foreach (TweenState state in running)
        {
            if (state.IsWobbling && state.Plan.Target == target && state.Plan.Property == property)
                state.Kill(complete: false);
        }
    }

    private static bool Matches(TweenState state, object key)
    {
        if (state.IsOver || state.HasLostTarget)
            return false;
        if (key is string id)
            return state.Plan.Id == id;
        return state.Plan.Target == key || (state.Plan.Target is Component component && component.Owner == key);
    }

    private void RecycleEnded()
    {
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            if (running[i].IsOver)
                running[i].Recycle(spare);
            else
                running[kept++] = running[i];
        }

        running.RemoveRange(kept, running.Count - kept);
    }
}
