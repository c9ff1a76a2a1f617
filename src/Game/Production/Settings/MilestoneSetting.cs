namespace Greenstack.Game;

/// <summary>A level at which a plot or a room gets a permanent boost.</summary>
public sealed class MilestoneSetting
{
    /// <summary>Empty in rows that apply to all locations of a country.</summary>
    public string? LocationId;

    public int Level;
    public Booster? Boost;
    public Booster? Boost2;

    private Booster[]? mAllBoosts;

    /// <summary>Only the boosters that have an effect.</summary>
    public Booster[] AllBoosts => mAllBoosts ??= Booster.Effective(Boost, Boost2);

    public bool HasBoost(BoosterTypes type) => Boost?.BoosterType == type || Boost2?.BoosterType == type;
}
