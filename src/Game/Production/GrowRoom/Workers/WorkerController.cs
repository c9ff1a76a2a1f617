namespace Greenstack.Game;

/// <summary>
/// One worker at a table: picks a plant, walks to it, trims it and sends the bud to the basket.
/// A tap pays a part of the bud at once and shortens the trim.
/// </summary>
public sealed class WorkerController(PlotComponent plot, int crewNumber, bool isNew)
    : PunctualBehaviour<WorkerController.WorkerState>
{
    public const float WalkSpeed = 200;
    public const float MaxWalkDistancePerTap = 25;
    public const float HireSeconds = 0.7f;
    public const float LeaveSeconds = 5;

    /// <summary>How far from a plant a worker stands to trim it.</summary>
    private const float TrimPositionOffset = 36;

    /// <summary>Closer than this, two workers hide each other.</summary>
    private const float ElbowRoom = 16;

    private static readonly float[] StandingOffsets =
        [-TrimPositionOffset, TrimPositionOffset, ElbowRoom - TrimPositionOffset, TrimPositionOffset - ElbowRoom];

    private readonly WorkerFigure figure = new(plot, crewNumber);
    private int currentPlantIndex = -1;
    private float targetWalkX;
    private float idleWaitTime;
    private float stateTimer;
    private float trimT;
    private float TrimTime;
    private double TrimDuration;
    private double BudValue;
    private double BudChunkedValueTotal;

    public enum WorkerState
    {
        /// <summary>Just arrived.</summary>
        None,
        Idle,
        Walking,
        Trimming,
        Leaving,
    }

    public static float WalkTimeBetweenPlants => DefaultSettings.WalkTimeBetweenPlants;

    /// <summary>The lowest number that no other worker at the table had when this one came.</summary>
    public int CrewNumber => crewNumber;

    public bool IsLeaving => GetState() == WorkerState.Leaving;

    /// <summary>The plant that is being walked to or trimmed.</summary>
    public PlantComponent plantBeingTrimmed => plot.Plants[currentPlantIndex];

    /// <summary>One worker's part of a harvest.</summary>
    private double Share => plot.Stats.Profit / plot.ExpectedWorkerCount;

    private float SideOfPlant => TableLayout.Plant(currentPlantIndex).X - Owner.X;

    public void Tapped()
    {
        if (GetState() == WorkerState.Walking)
        {
            float step = Math.Clamp(targetWalkX - Owner.X, -MaxWalkDistancePerTap, MaxWalkDistancePerTap);
            Owner.X += step;
            figure.CatchUp(step);
        }
        else if (!IsLeaving)
        {
            trimT = Math.Min(trimT + DefaultSettings.TapWorkerTimeChunk, TrimTime);
            figure.Bounce();
            if (TrimDuration > 0)
                PayTap();
        }
    }

    /// <summary>Sends the worker home. A bud that is being trimmed is still delivered.</summary>
    public void PlayLeaveAnimation() => ChangeState(WorkerState.Leaving);

    /// <summary>Ends the work at once, without pay; the figure fades away.</summary>
    public void Remove()
    {
        Enabled = false;
        figure.Vanish(delay: 0).OnComplete(Owner.Destroy);
    }

    protected override void OnAttach()
    {
        Owner.AddChildWith(figure);
        PickPlantToTrim();
        Owner.Position = new Vector2(targetWalkX, TableLayout.FeetY);
        figure.Face(SideOfPlant);
    }

    protected override void OnWake()
    {
        base.OnWake();
        ChangeState(WorkerState.None);
        if (isNew)
            figure.Arrive();
    }

    private void None_Update()
    {
        if (RunTimer(ref stateTimer, HireSeconds))
            ChangeState(WorkerState.Idle);
    }

    private void Idle_Enter()
    {
        stateTimer = 0;
        idleWaitTime = Dice.Range(0.01f, 0.15f);
        figure.Stand();
    }

    private void Idle_Update()
    {
        if (!RunTimer(ref stateTimer, idleWaitTime))
            return;
        PickPlantToTrim();
        ChangeState(WorkerState.Walking);
    }

    private void Walking_Enter() => figure.Walk(targetWalkX - Owner.X);

    private void Walking_Update()
    {
        float x = Owner.X;
        bool hasArrived = Travel(ref x, targetWalkX, WalkSpeed);
        Owner.X = x;
        if (hasArrived)
            ChangeState(WorkerState.Trimming);
    }

    private void Trimming_Enter()
    {
        trimT = 0;
        BudChunkedValueTotal = 0;
        BudValue = Share;
        TrimDuration = plot.Stats.Duration;
        figure.Trim(SideOfPlant);
    }

    private void Trimming_Update()
    {
        TrimTime = plot.TrimTime;
        if (RunTimer(ref trimT, TrimTime))
            ChangeState(WorkerState.Idle);
        else
            figure.Progress = trimT / TrimTime;
    }

    private void Trimming_Exit()
    {
        BudValue = Share - BudChunkedValueTotal;
        BudChunkedValueTotal = 0;
        figure.Progress = 1;
        plantBeingTrimmed.Harvest();
        if (BudValue > 0)
            plot.RunBudAnimation(plantBeingTrimmed, BudValue, tapped: false);
    }

    private void Leaving_Enter()
    {
        figure.WaveGoodbye();
        After(LeaveSeconds, Owner.Destroy);
    }

    private void PayTap()
    {
        double part = DefaultSettings.TapWorkerTimeChunk / TrimDuration
            * (LocationState.LocationSetting?.GrowRoomTapMulitplier ?? 1)
            * ManagerBoostQuery.ActiveMultiplierForManager(plot.PlotGroup.Manager, BoosterTypes.TapProduction);
        double chunk = Math.Max(1, Math.Ceiling(part * BudValue));
        double paid = Math.Min(chunk, Math.Max(0, BudValue - BudChunkedValueTotal));

        // Only what was really paid is deducted from the bud, since it may be worth more by the time it is cut.
        BudChunkedValueTotal += paid;
        plantBeingTrimmed.Shake();
        plot.RunBudAnimation(plantBeingTrimmed, paid, tapped: true);
    }

    /// <summary>In a crew, the nearest plant that is free; for a worker alone, or if none is free, any plant.</summary>
    private void PickPlantToTrim()
    {
        bool isAlone = plot.ActiveWorkers.Count == 0 || (plot.ActiveWorkers is [var only] && only == this);
        currentPlantIndex = (isAlone ? null : NearestFreePlant()) ?? Dice.Range(0, TableLayout.PlantCount);
        targetWalkX = PlaceAtPlant();
    }

    private int? NearestFreePlant()
    {
        int taken = 0;
        foreach (WorkerController worker in plot.ActiveWorkers)
            taken |= 1 << worker.currentPlantIndex;

        int? nearest = null;
        for (int i = 0; i < TableLayout.PlantCount; i++)
        {
            if ((taken & (1 << i)) == 0)
                nearest = nearest is { } best && Math.Abs(best - currentPlantIndex) <= Math.Abs(i - currentPlantIndex) ? best : i;
        }

        return nearest;
    }

    /// <summary>Left of the plant. If somebody is already there, it is right of the plant, or else a step closer.</summary>
    private float PlaceAtPlant()
    {
        float plantX = TableLayout.Plant(currentPlantIndex).X;
        foreach (float offset in StandingOffsets)
        {
            if (IsClear(plantX + offset))
                return plantX + offset;
        }

        return plantX - TrimPositionOffset;
    }

    private bool IsClear(float x)
    {
        foreach (WorkerController worker in plot.ActiveWorkers)
        {
            if (worker != this && MathF.Abs(worker.targetWalkX - x) < ElbowRoom)
                return false;
        }

        return true;
    }
}
