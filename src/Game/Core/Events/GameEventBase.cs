namespace Greenstack.Game;

/// <summary>
/// The ordered handlers of one event. The list is replaced, never changed in place, so while an event is being raised
/// its handlers stay the same.
/// </summary>
public abstract class GameEventBase<THandler>
    where THandler : Delegate
{
    private Subscription[] subscriptions = [];

    /// <summary>
    /// Appends a handler. One with an <paramref name="owner"/> needn't be removed, since it ends with that object.
    /// </summary>
    public void Add(THandler handler, IRemovable? owner = null) =>
        subscriptions = [.. Array.FindAll(subscriptions, entry => entry.IsLive), new Subscription(handler, owner)];

    /// <summary>Removes that handler, if there is one. If it was added several times, the last one goes.</summary>
    public void Remove(THandler handler)
    {
        int index = Array.FindLastIndex(subscriptions, entry => entry.Handler.Equals(handler));
        if (index >= 0)
            subscriptions = [.. subscriptions.AsSpan(0, index), .. subscriptions.AsSpan(index + 1)];
    }

    /// <summary>
    /// Calls the handlers. One that throws stops neither the others nor the caller, who may have taken a price and not yet given
    /// the goods.
    /// </summary>
    private protected void Tell<TNews>(TNews news, Action<THandler, TNews> call)
    {
        foreach (Subscription entry in subscriptions)
        {
            try
            {
                if (entry.IsLive)
                    call(entry.Handler, news);
            }
            catch (Exception fault) when (World.Current.Survives(fault))
            {
            }
        }
    }

    private readonly record struct Subscription(THandler Handler, IRemovable? Owner)
    {
        public bool IsLive => Owner is null || Owner.IsAlive;
    }
}
