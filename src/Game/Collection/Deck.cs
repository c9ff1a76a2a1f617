namespace Greenstack.Game;

/// <summary>
/// A walk over the player's strains or managers in the order of their design table, skipping those without a record.
/// It leaves no garbage, since HUD badges and goals count over the collection all the time.
/// </summary>
internal readonly struct Deck<T>(
    CollectibleSetting[] rows, Func<string, T?> findRecord, Func<T, bool>? filter = null, RarityLevels? rarity = null)
    where T : CollectibleState
{
    /// <summary>Only the records that pass a test. A deck takes one test.</summary>
    public Deck<T> Where(Func<T, bool> test) =>
        filter is null ? new(rows, findRecord, test, rarity) : throw new InvalidOperationException("The deck has a test.");

    public Deck<T> Of(RarityLevels wanted) => new(rows, findRecord, filter, wanted);

    public T? First()
    {
        int next = 0;
        return Next(ref next);
    }

    public int Count() => Sum(static _ => 1);

    public int Sum(Func<T, int> value)
    {
        int sum = 0;
        for (int next = 0; Next(ref next) is { } record;)
            sum += value(record);
        return sum;
    }

    public int HighestLevel()
    {
        int highest = 0;
        for (int next = 0; Next(ref next) is { } record;)
            highest = Math.Max(highest, record.Level);
        return highest;
    }

    public List<T> ToList()
    {
        List<T> records = [];
        for (int next = 0; Next(ref next) is { } record;)
            records.Add(record);
        return records;
    }

    private T? Next(ref int index)
    {
        while (index < rows.Length)
        {
            CollectibleSetting row = rows[index++];
            if ((rarity is null || row.Rarity == rarity) && findRecord(row.Key) is { } record && filter?.Invoke(record) != false)
                return record;
        }

        return null;
    }
}
