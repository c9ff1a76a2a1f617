/*
 * Runs an action on each element immediately, in the order the sequence yields.
 */
namespace Greenstack.Game;

/// <summary>Helpers for any sequence.</summary>
public static class Extensions
{
    public static void ForEach<T>(this IEnumerable<T> ie, Action<T> action)
    {
        foreach (T item in ie)
            action(item);
    }
}
