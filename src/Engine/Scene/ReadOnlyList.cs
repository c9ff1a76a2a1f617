using System.Collections;
using System.Runtime.CompilerServices;

namespace Greenstack.Engine;

/// <summary>A view of a list that can't be changed through it, and that can be walked without garbage.</summary>
[CollectionBuilder(typeof(ReadOnlyList), nameof(ReadOnlyList.Create))]
public readonly struct ReadOnlyList<T>(List<T> items) : IReadOnlyList<T>
{
    public int Count => items.Count;

    public T this[int index] => items[index];

    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public static class ReadOnlyList
{
    public static ReadOnlyList<T> Create<T>(ReadOnlySpan<T> items) => new([.. items]);
}
