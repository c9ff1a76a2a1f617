namespace Greenstack.Engine;

/// <summary>The test offerwall, as its screen controls it.</summary>
public interface ITestOfferwall
{
    IReadOnlyList<(string Id, int Credits)> Tasks { get; }

    bool IsDone(string taskId);

    /// <summary>Earns the task's credits, but only once.</summary>
    void Finish(string taskId);

    /// <summary>Only the first call after it opened counts.</summary>
    void Close();
}
