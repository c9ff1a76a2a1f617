/*
 * Offers one node per signed-in player, backed by the pushed links. Listen joins two sources:
 * changes from the pushes go to the listener, and files in the inbox become new pushes. A refusal
 * reaches a listener as a NodeChange, but a caller of Clear as a failed task.
 */
namespace Greenstack.Services;

/// <summary>Stands in for Firebase's database. A player may read and clear their own node of links, and nothing else.</summary>
public sealed class LocalRealtimeDatabase(LocalFirebaseAuth auth, PushedLinks pushes, LinkInbox inbox) : IRealtimeDatabase
{
    private const string Denied = "Permission denied";

    public IDisposable Listen(string path, Action<NodeChange> listener)
    {
        if (OwnerOf(path) is not { } playerId)
        {
            listener(new NodeChange(null, Denied));
            return new Subscription(() => { });
        }

        // The player is fixed when listening starts, whereas Fails is checked at each change.
        void Tell(string changedId, string? json)
        {
            if (changedId == playerId)
                listener(auth.Fails ? new NodeChange(null, Denied) : new NodeChange(json));
        }

        // Hooked up before Announce, so that a change raised by that call isn't missed.
        pushes.Changed += Tell;
        pushes.Announce(playerId);
        IDisposable forwarding = inbox.Listen(LinkKind.Pushed, url => pushes.Push(playerId, url));
        return new Subscription(() =>
        {
            forwarding.Dispose();
            pushes.Changed -= Tell;
        });
    }

    public Task Clear(string path)
    {
        try
        {
            // Thrown inside the try on purpose: the catch turns it into a failed task.
            pushes.Clear(OwnerOf(path) is { } playerId && !auth.Fails ? playerId : throw new UnauthorizedAccessException(Denied));
            return Task.CompletedTask;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return Task.FromException(failure);
        }
    }

    /// <summary>
    /// For player 7 only /Players/7/Notifs matches; when signed out, nothing does.
    /// </summary>
    private string? OwnerOf(string path) =>
        auth.CurrentUserId is { } playerId && path == $"/Players/{playerId}/Notifs" ? playerId : null;
}
