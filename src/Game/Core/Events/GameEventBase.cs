namespace Greenstack.Game;

/// <summary>
/// The ordered handlers of one event. The list is replaced, never changed in place, so while an event is being raised
/// its handlers stay the same.
/// </summary>
public abstract class GameEventBase<THandler>
    where THandler : Delegate
{
    private protected Subscription[] Subscriptions { get; private set; } = [];

    /// <summary>
    /// Appends a handler. One with an <paramref name="owner"/> needn't be removed, since it ends with that object.
    /// </summary>
    public void Add(THandler handler, IRemovable? owner = null) =>
        Subscriptions = [.. Array.FindAll(Subscriptions, entry => entry.IsLive), new Subscription(handler, owner)];

    /// <summary>Removes that handler, if there is one. If it was added several times, the last one goes.</summary>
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
