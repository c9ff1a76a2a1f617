using System.Collections.Concurrent;

namespace Greenstack.Game;

/// <summary>Takes the links that the backend puts into the player's node in the database, and queues them.</summary>
public sealed class RealtimeDatabaseManager : BaseGameManager<RealtimeDatabaseManager>
{
    /// <summary>Passes changes from the database's threads to the game's.</summary>
    private readonly ConcurrentQueue<NodeChange> changes = new();

    /// <summary>
    /// Each change contains the whole node, so until the node is cleared, every change brings the same links again.
    /// </summary>
    private readonly HashSet<string> takenKeys = [];

    private IDisposable? listener;
    private string nodePath = "";

    protected override void OnStart() => Listen(FirebaseManager.Instance.OnFirebaseAuthenticated, _ => OpenNode());

    protected override void OnUpdate()
    {
        while (changes.TryDequeue(out NodeChange change))
        {
            if (change.Error is not null)
                FirebaseManager.Instance.Authenticate();
            else if (change.Json is null)
                takenKeys.Clear();
            else if (GameJson.TryRead(change.Json, out OrderedDictionary<string, string>? links))
                StartRoutine(Take([.. links.Where(link => takenKeys.Add(link.Key))]));
            else
                Log.Warning("The pushed links are no map of texts.");
        }
    }

    protected override void OnDestroy() => listener?.Dispose();

    private IEnumerator<Wait> Take(KeyValuePair<string, string>[] links)
    {
        Task clearing = World.Get<IRealtimeDatabase>().Clear(nodePath);
        yield return Wait.Until(() => clearing.IsCompleted);

        // If the node couldn't be cleared, its links come again with the next change, and mustn't be carried out twice.
        foreach ((string key, string url) in links)
        {
            if (clearing.IsCompletedSuccessfully)
                LinkActionManager.Instance.ProcessUrl(url, LinkActionManager.PushedSource);
            else
                takenKeys.Remove(key);
        }
    }

    private void OpenNode()
    {
        string path = $"/Players/{FirebaseManager.UserId}/Notifs";
        if (path == nodePath)
            return;
        nodePath = path;
        listener?.Dispose();
        listener = World.Find<IRealtimeDatabase>()?.Listen(path, changes.Enqueue);
    }
}
