namespace Greenstack.Game;

/// <summary>
/// The ordered handlers of one event. The list is replaced, never changed in place,
/// so a running raise keeps the handlers it started with.
/// </summary>
public abstract class GameEventBase<THandler>
    where THandler : Delegate
{
    private protected Subscription[] Subscriptions { get; private set; } = [];

    /// <summary>Appends a handler. With an <paramref name="owner"/> it needs no removing: it ends with that object.</summary>
    public void Add(THandler handler, IRemovable? owner = null) =>
        Subscriptions = [.. Array.FindAll(Subscriptions, entry => entry.IsLive), new Subscription(handler, owner)];

    /// <summary>Removes the latest addition of that handler, if there is one.</summary>
    public void Remove(THandler handler)
    {
        int index = Array.FindLastIndex(Subscriptions, entry => entry.Handler.Equals(handler));
        if (index >= 0)
            Subscriptions = [.. Subscriptions.AsSpan(0, index), .. Subscriptions.AsSpan(index + 1)];
    }

    private protected readonly record struct Subscription(THandler Handler, IRemovable? Owner)
    {
        public bool IsLive => Owner is null || Owner.IsAlive;
    }
}
