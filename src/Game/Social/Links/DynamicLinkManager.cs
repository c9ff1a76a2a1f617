using System.Collections.Concurrent;

namespace Greenstack.Game;

/// <summary>Queues the links that are opened on this device.</summary>
public sealed class DynamicLinkManager : BaseGameManager<DynamicLinkManager>
{
    /// <summary>Passes links from other threads to the game's.</summary>
    private readonly ConcurrentQueue<string> received = new();

    private IDisposable? listener;

    /// <summary>
    /// A minimised game isn't updated, so links may still wait here. Those that come from now on are left for the next start.
    /// </summary>
    public override void OnGameQuit()
    {
        listener?.Dispose();
        OnUpdate();
    }

    protected override void OnStart() => FirebaseManager.Instance.OnFirebaseReady.Add(
        () => listener = World.Find<IDynamicLinks>()?.Listen(received.Enqueue), this);

    protected override void OnUpdate()
    {
        while (received.TryDequeue(out string? url))
            LinkActionManager.Instance.ProcessUrl(url, LinkActionManager.DynamicLinkSource);
    }

    protected override void OnDestroy() => listener?.Dispose();
}
