namespace Greenstack.Services;

/// <summary>One player's tasks on the test offerwall. Each can be done once, and its credits are handed out once.</summary>
internal sealed class TestOfferwall(TestAdNetwork network, BackendStore files, string userId) : ITestOfferwall
{
    private const string Done = "done";
    private const string Paid = "paid";

    /// <summary>By task id: done, paid, or null while it is open.</summary>
    private readonly Dictionary<string, string?> states = [];
    private bool isOpen;

    public IReadOnlyList<(string Id, int Credits)> Tasks { get; } = [("quiz", 5), ("news", 10), ("survey", 25)];

    /// <summary>The store asks in every frame, so this leaves no garbage.</summary>
    public bool HasOpenTasks
    {
        get
        {
            for (int i = 0; i < Tasks.Count; i++)
            {
                if (!IsDone(Tasks[i].Id))
                    return true;
            }

            return false;
        }
    }

    public bool IsDone(string taskId) => StateOf(taskId) is not null;

    public void Open()
    {
        isOpen = true;
        network.Listener?.OfferwallOpenedEvent();
    }

    public void Finish(string taskId)
    {
        if (!IsDone(taskId))
            SetState(taskId, Done);
    }

    public void Close()
    {
        if (!isOpen)
            return;
        isOpen = false;
        network.Listener?.OfferwallClosedEvent();
    }

    /// <summary>What was earned but not yet handed out.</summary>
    public int TakeCredits()
    {
        int sum = 0;
        foreach ((string id, int credits) in Tasks.Where(task => StateOf(task.Id) == Done))
        {
            SetState(id, Paid);
            sum += credits;
        }

        return sum;
    }

    private string? StateOf(string taskId) =>
        states.TryGetValue(taskId, out string? state) ? state : states[taskId] = files.Read("tasks", $"{userId}.{taskId}");

    private void SetState(string taskId, string state)
    {
        states[taskId] = state;
        files.TryWrite("tasks", $"{userId}.{taskId}", state);
    }
}
