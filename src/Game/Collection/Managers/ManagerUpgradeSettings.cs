namespace Greenstack.Game;

/// <summary>A manager's ability at one level.</summary>
public sealed class ManagerUpgradeSettings : BaseNonComponent
{
    /// <summary>The manager's key.</summary>
    public string ManagerId = "";

    public int Level;

    /// <summary>Seconds of rest after the ability has ended.</summary>
    public int Cooldown;

    /// <summary>Seconds that the ability lasts.</summary>
    public int Duration;

    public Booster? Boost;
    public Booster? Boost2;

    private Booster[]? mAllBoosts;

    /// <summary>Only the boosters that have an effect.</summary>
    public Booster[] AllBoosts => mAllBoosts ??= Booster.Effective(Boost, Boost2);

    /// <summary>The first booster for 1, otherwise the second; null if it has no type.</summary>
    public Booster? BoostOfNumber(int number) =>
        (number == 1 ? Boost : Boost2) is { BoosterType: not BoosterTypes.None } booster ? booster : null;
}
