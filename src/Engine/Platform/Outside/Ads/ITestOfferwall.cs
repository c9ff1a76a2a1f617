namespace Greenstack.Engine;

/// <summary>The test offerwall, as its screen works it.</summary>
public interface ITestOfferwall
{
    IReadOnlyList<(string Id, int Credits)> Tasks { get; }

    bool IsDone(string taskId);

    /// <summary>Earns a task's credits, the first time.</summary>
    void Finish(string taskId);

    /// <summary>Only the first call after it opened counts.</summary>
    void Close();
}
