namespace Greenstack.Engine;

/// <summary>The reusable body behind a <see cref="Tween"/> handle.</summary>
internal sealed class TweenState(TweenRunner runner)
{
    /// <summary>A value that is calculated, such as a widget's offset, doesn't read back exactly as it was written.</summary>
    private const float Rounding = 0.01f;

    private readonly List<TweenState> steps = [];
    private Progress progress;

    public TweenPlan Plan;

    /// <summary>Changes when the tween ends, so that handles to it no longer do anything.</summary>
    public int Version { get; private set; }

    public bool IsOver => progress.IsOver;

    /// <summary>It is a step of a sequence, and is run by that instead of the runner.</summary>
    public bool IsStep => progress.IsStep;

    public bool HasLostTarget => Plan.Target is IRemovable { IsAlive: false };

    public bool IsWobbling => Plan.Kind is TweenKind.Punch or TweenKind.Shake && progress.HasBegun;

    private double TotalSeconds => Plan.Loops < 0 ? double.PositiveInfinity : Plan.Delay + ((double)Plan.Seconds * Plan.Loops);

    public void Advance(double seconds)
    {
        progress.Elapsed += seconds;
        if (HasLostTarget)
            End();
        else if (Seek(progress.Elapsed))
            Finish();
    }

    public void Kill(bool complete)
    {
        if (IsOver)
            return;
        if (complete && !HasLostTarget && Plan.Loops >= 0)
        {
            Seek(TotalSeconds);
            Finish();
            return;
        }

        ComeToRest();
        End();
    }

    /// <summary>
    /// Adds <paramref name="step"/> to this sequence, at its end or together with the step that was appended last.
    /// </summary>
    public void AddStep(TweenState step, bool joins)
    {
        if (Plan.Kind != TweenKind.Sequence || step.Plan.Loops < 0 || step.IsStep)
            throw new InvalidOperationException("Only a sequence takes steps, and only such as end and belong to no other.");
        runner.Withdraw(step);
        step.progress.IsStep = true;
        step.progress.Start = joins ? (steps.Count > 0 ? steps[^1].progress.Start : 0) : Plan.Seconds;
        Plan.Seconds = Math.Max(Plan.Seconds, step.progress.Start + (float)step.TotalSeconds);
        Plan.Target ??= step.Plan.Target;
        steps.Add(step);
    }

    public void Recycle(Stack<TweenState> spare)
    {
        foreach (TweenState step in steps)
            step.Recycle(spare);
        steps.Clear();
        Version++;
        Plan = default;
        progress = default;
        spare.Push(this);
    }

    /// <summary>Shows the tween as it is <paramref name="time"/> after its start; true when that is its end.</summary>
    private bool Seek(double time)
    {
        if (time < Plan.Delay && !progress.HasBegun)
            return false;
        if (!progress.HasBegun)
            Begin();

        bool isAtEnd = time >= TotalSeconds;
        double laps = isAtEnd || Plan.Seconds <= 0 ? Plan.Loops : Math.Max(0, time - Plan.Delay) / Plan.Seconds;
        long lap = isAtEnd ? Plan.Loops - 1 : (long)laps;
        if (lap > progress.Lap && Plan.Kind == TweenKind.Sequence)
        {
            Show(ShareIn(progress.Lap, 1));
            Show(ShareIn(lap, 0));
        }

        progress.Lap = lap;
        Show(ShareIn(lap, (float)(laps - lap)));
        return isAtEnd;
    }

    private float ShareIn(long lap, float share) => Plan.Ease.At(Plan.IsYoyo && lap % 2 == 1 ? 1 - share : share);

    private void Begin()
    {
        if (Plan.Kind is TweenKind.Punch or TweenKind.Shake)
            runner.SettleWobbles(Plan.Target, Plan.Property);
        progress.HasBegun = true;
        if (!Plan.HasFrom && Plan is { Property: { } property, Target: { } target })
            Plan.From = property.Read(target);
    }

    private void Show(float share)
    {
        if (IsOver)
            return;
        switch (Plan.Kind)
        {
            case TweenKind.Sequence:
                ShowSteps(share);
                break;
            case TweenKind.Glide:
                Write(share == 1 ? Plan.To : Vector2.Lerp(Plan.From, Plan.To, share));
                break;
            case TweenKind.Punch:
                Write(Plan.From + (Plan.To * Wobble.Punch(share, Plan.Swings, Plan.Looseness)));
                break;
            case TweenKind.Shake:
                Write(Plan.From + (Plan.To * Wobble.Shake(share, Plan.Swings, Plan.Looseness, Plan.Seed)));
                break;
        }

        if (!IsOver)
            Plan.OnUpdate?.Invoke();
    }

    private void Write(Vector2 value)
    {
        progress.Written = value;
        if (Plan is { Property: { } property, Target: { } target })
            property.Write(target, value);
        Plan.OnValue?.Invoke(value.X);
    }

    private void ShowSteps(float share)
    {
        double time = share == 1 ? double.MaxValue : share * Plan.Seconds;
        if (time < progress.StepTime)
            RewindSteps(time);
        progress.StepTime = time;

        for (int i = 0; i < steps.Count && !IsOver; i++)
        {
            TweenState step = steps[i];
            if (step.progress.HasArrived || step.IsOver || step.HasLostTarget || !step.Seek(time - step.progress.Start))
                continue;
            step.progress.HasArrived = true;
            step.Plan.OnComplete?.Invoke();
        }
    }

    // Last to first, so that where several steps change one property, the earliest decides its value.
    private void RewindSteps(double time)
    {
        for (int i = steps.Count - 1; i >= 0; i--)
        {
            TweenState step = steps[i];
            double stepTime = time - step.progress.Start;
            if (!step.progress.HasBegun || step.HasLostTarget || (time > 0 && stepTime >= step.TotalSeconds))
                continue;
            step.progress.HasArrived = false;
            if (stepTime <= 0)
            {
                step.Show(0);
                step.Plan.HasFrom = true;
                step.progress.HasBegun = false;
            }
        }
    }

    /// <summary>A punch or shake that is cut short puts its value back, unless someone else has set it since.</summary>
    private void ComeToRest()
    {
        foreach (TweenState step in steps)
            step.ComeToRest();
        if (IsWobbling && !HasLostTarget && Plan is { Target: { } target, Property: { } property }
            && Vector2.Distance(property.Read(target), progress.Written) < Rounding)
            Write(Plan.From);
    }

    private void Finish()
    {
        if (IsOver)
            return;
        End();
        Plan.OnComplete?.Invoke();
    }

    private void End()
    {
        progress.IsOver = true;
        Version++;
    }

    private struct Progress
    {
        public double Elapsed;
        public long Lap;
        public Vector2 Written;
        public bool HasBegun;
        public bool IsOver;

        // For a sequence: the time at which its steps were last shown.
        public double StepTime;

        // For a step: its place in the sequence, and whether its end has been reported.
        public bool IsStep;
        public float Start;
        public bool HasArrived;
    }
}
