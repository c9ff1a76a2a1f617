namespace Greenstack.Game;

// The table's crew.
public sealed partial class PlotComponent
{
    private readonly List<WorkerController> workers = [];
    private (long Frame, float Seconds) trimTime = (-1, 0);

    /// <summary>Those who work here, longest-serving first, without those who are leaving.</summary>
    public ReadOnlyList<WorkerController> ActiveWorkers => new(workers);

    public int ExpectedWorkerCount =>
        1 + PlotState.ExtraWorkers + ManagerBoostQuery.ActiveExtraWorkerCount(LocationState, PlotGroupId);

    /// <summary>
    /// The seconds that one trim takes. They are worked out once per frame for the whole crew, so a boost takes effect at once.
    /// </summary>
    internal float TrimTime
    {
        get
        {
            long frame = FrameTime.Frame;
            if (trimTime.Frame != frame)
                trimTime = (frame, (float)Stats.Duration - WorkerController.WalkTimeBetweenPlants);
            return trimTime.Seconds;
        }
    }

    /// <summary>Fills the crew up to <see cref="ExpectedWorkerCount"/>.</summary>
    /// <param name="areNew">False for those who were here before the player came, and so need no entrance.</param>
    public void AddWorkers(bool areNew = true)
    {
        while (HasAddedPlants && workers.Count < ExpectedWorkerCount)
            workers.Add(AssignedPlotRoot.AddChildWith(new WorkerController(this, FreeCrewNumber(), areNew)));
    }

    /// <summary>Sends the longest-serving home until <see cref="ExpectedWorkerCount"/> are left.</summary>
    public void RemoveExtraWorkers()
    {
        while (workers.Count > ExpectedWorkerCount)
        {
            workers[0].PlayLeaveAnimation();
            workers.RemoveAt(0);
        }
    }

    /// <summary>Removes the whole crew. What they were trimming isn't paid.</summary>
    public void RemoveWorkers()
    {
        foreach (WorkerController worker in workers)
            worker.Remove();
        workers.Clear();
    }

    /// <summary>Lends every worker a hand. True when one of them was trimming.</summary>
    public bool TapWorkers()
    {
        if (!HasAddedPlants)
            furniture.Ruffle();

        bool wasTrimming = false;
        for (int i = 0; i < workers.Count; i++)
        {
            wasTrimming |= workers[i].GetState() == WorkerController.WorkerState.Trimming;
            workers[i].Tapped();
        }

        return wasTrimming;
    }

    private int FreeCrewNumber() =>
        Enumerable.Range(0, workers.Count + 1).First(number => workers.TrueForAll(worker => worker.CrewNumber != number));
}
