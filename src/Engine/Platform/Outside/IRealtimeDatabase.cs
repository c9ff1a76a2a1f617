namespace Greenstack.Engine;

/// <summary>What a listener hears of a node.</summary>
/// <param name="Json">The node's value; null when it has none.</param>
/// <param name="Error">Why the node can't be read.</param>
public readonly record struct NodeChange(string? Json, string? Error = null);

/// <summary>Firebase's database, through which the backend pushes links to a player.</summary>
public interface IRealtimeDatabase
{
    /// <summary>The listener hears the present value and then every change, on any thread, until it is disposed.</summary>
    IDisposable Listen(string path, Action<NodeChange> listener);

    /// <summary>Empties a node.</summary>
    Task Clear(string path);
}
