namespace Greenstack.Game;

/// <summary>A level at which a plot or a room is boosted for good.</summary>
public sealed class MilestoneSetting
{
    /// <summary>Empty in the rows that serve all locations of a country.</summary>
    public string? LocationId;

    public int Level;
    public Booster? Boost;
    public Booster? Boost2;

    private Booster[]? mAllBoosts;

    /// <summary>Those of the two boosters that have an effect.</summary>
    public Booster[] AllBoosts => mAllBoosts ??= Booster.Effective(Boost, Boost2);

    public bool HasBoost(BoosterTypes type) => Boost?.BoosterType == type || Boost2?.BoosterType == type;
}
