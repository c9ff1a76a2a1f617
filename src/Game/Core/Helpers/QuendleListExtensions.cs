namespace Greenstack.Game;

/// <summary>Picks from, counts and sorts collections. Picking from an empty one gives the type's default.</summary>
public static class QuendleListExtensions
{
    public static T? Random<T>(this T[] data) => data.Length == 0 ? default : data[Dice.Range(0, data.Length)];

    public static T? Random<T>(this IEnumerable<T>? enumerable) => enumerable.WeightedRandom(_ => 1);

    /// <summary>Picks each element with a probability in proportion to its weight. If all weigh 0, it is the last one.</summary>
    public static T? WeightedRandom<T>(this IEnumerable<T>? enumerable, Func<T, float> weightFunc)
    {
        T? choice = default;
        float earlierWeight = 0;
        foreach (T element in enumerable ?? [])
        {
            float total = earlierWeight + weightFunc(element);
            if (Dice.Range(0, total) >= earlierWeight)
                choice = element;
            earlierWeight = total;
        }

        return choice;
    }

    /// <summary>With a static test it leaves no garbage, so it may be asked every frame.</summary>
    public static int CountWhere<T>(this IReadOnlyList<T> elements, Func<T, bool> counts)
    {
        int count = 0;
        for (int i = 0; i < elements.Count; i++)
            count += counts(elements[i]) ? 1 : 0;
        return count;
    }
}
