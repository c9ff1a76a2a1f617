namespace Greenstack.Game;

/// <summary>The seeds that the player has packed for an event, out of their own collection.</summary>
/// <param name="capacity">The most seeds that the event allows.</param>
public sealed class SeedBag(int capacity) : BaseNonComponent
{
    private readonly Dictionary<string, int> seeds = [];

    /// <summary>By strain key; a strain without packed seeds isn't listed.</summary>
    public IReadOnlyDictionary<string, int> Seeds => seeds;

    public int Capacity => capacity;

    public int Total { get; private set; }

    public bool IsFull => Total >= capacity;

    /// <summary>The player's own strain, wherever they are.</summary>
    public static StrainState Owned(StrainSetting strain) =>
        GameState.FindOrCreateStrainState(strain.Key, GameState.FirstLocationId);

    public int CountOf(StrainSetting strain) => seeds.GetValueOrDefault(strain.Key);

    /// <summary>The strain's seeds that are still at home. Those planted in the shops can be packed too.</summary>
    public int LeftOf(StrainSetting strain) => Owned(strain).MaxSeedsAvailable - CountOf(strain);

    public int RoomFor(StrainSetting strain) => Math.Min(LeftOf(strain), capacity - Total);

    /// <summary>Packs all of the strain's seeds that still fit.</summary>
    public void Pack(StrainSetting strain) => Change(strain, Math.Max(0, RoomFor(strain)));

    public bool TryUnpackOne(StrainSetting strain)
    {
        if (CountOf(strain) <= 0)
            return false;
        Change(strain, -1);
        return true;
    }

    private void Change(StrainSetting strain, int by)
    {
        int count = CountOf(strain) + by;
        Total += by;
        if (count > 0)
            seeds[strain.Key] = count;
        else
            seeds.Remove(strain.Key);
    }
}
