using System.Collections;

namespace Greenstack.Game;

/// <summary>
/// The elements of a list that pass a test. They are tested when it is walked, and a <c>foreach</c> leaves no garbage.
/// </summary>
public readonly struct Filtered<T>(IReadOnlyList<T> elements, Func<T, bool> test) : IEnumerable<T>
{
    public bool IsEmpty => !GetEnumerator().MoveNext();

    public Enumerator GetEnumerator() => new(elements, test);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => elements.Where(test).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => elements.Where(test).GetEnumerator();

    public struct Enumerator(IReadOnlyList<T> elements, Func<T, bool> test)
    {
        private int index = -1;

        public readonly T Current => elements[index];

        public bool MoveNext()
        {
            while (++index < elements.Count)
            {
                if (test(Current))
                    return true;
            }

            return false;
        }
    }
}
