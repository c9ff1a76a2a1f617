namespace Greenstack.Engine;

/// <summary>Things that wait to be used again, oldest first. One that was removed while it waited is skipped.</summary>
public sealed class Pool<T>(Func<T> create)
    where T : class
{
    private readonly Queue<T> ready = new();
    private readonly HashSet<T> members = new(ReferenceEqualityComparer.Instance);

    public int Count => ready.Count;

    /// <summary>A waiting thing, or else a new one.</summary>
    public T Take() => TakeWaiting() ?? create();

    public T? TakeWaiting()
    {
        while (ready.TryDequeue(out T? item))
        {
            members.Remove(item);
            if (item.OrNull() is not null)
                return item;
        }

        return null;
    }

    /// <summary>False when it was waiting already.</summary>
    public bool Put(T item)
    {
        if (!members.Add(item))
            return false;
        ready.Enqueue(item);
        return true;
    }
}
