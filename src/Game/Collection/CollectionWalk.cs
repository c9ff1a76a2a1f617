namespace Greenstack.Game;

/// <summary>
/// A walk over the player's strains or managers in the order of their design table, skipping those without a record. It creates
/// no garbage, since HUD badges and goals count the collection all the time.
/// </summary>
/// <param name="findRecord">Finds a record by its key and a location.</param>
public readonly struct CollectionWalk<T>(CollectibleSetting[] rows, Func<string, string?, T?> findRecord)
    where T : CollectibleState
{
    private Func<T, bool>? Filter { get; init; }

    private RarityLevels? Rarity { get; init; }

    private string? LocationId { get; init; }

    /// <summary>Only the records that pass a test. A walk can have only one test.</summary>
    public CollectionWalk<T> Where(Func<T, bool> test) =>
        Filter is null ? this with { Filter = test } : throw new InvalidOperationException("The walk has a test.");

    /// <summary>Only the records of a rarity; null includes all.</summary>
    public CollectionWalk<T> Of(RarityLevels? rarity) => this with { Rarity = rarity };

    /// <summary>The records that count at a location, since events have their own; null is the current location.</summary>
    public CollectionWalk<T> At(string? locationId) => this with { LocationId = locationId };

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
            if (Rarity is { } rarity && row.Rarity != rarity)
                continue;
            if (findRecord(row.Key, LocationId) is { } record && Filter?.Invoke(record) != false)
                return record;
        }

        return null;
    }
}
