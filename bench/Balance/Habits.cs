namespace Greenstack.Balance;

/// <summary>A kind of player. None of them pays anything.</summary>
/// <param name="SittingsPerDay">Of ten minutes each, from the second day on.</param>
internal sealed record Habits(string Name, int SittingsPerDay)
{
    public static Habits Regular { get; } = new("regular", 4);

    public static Habits Keen { get; } = new("keen", 8);

    public static Habits Casual { get; } = new("casual", 1);

    /// <summary>
    /// Hires managers and takes every gift, but watches no videos, and doesn't buy their boosts for gems either.
    /// </summary>
    public static Habits NoVideos { get; } = Regular with { Name = "novideos", WatchesVideos = false };

    /// <summary>Opens free and bought crates and levels strains; leaves all other rewards, managers and contests alone.</summary>
    public static Habits Plain { get; } = NoVideos with { Name = "plain", UsesExtras = false, PocketMoney = 10 };

    /// <summary>Stays in the first shop, and is paid by the customers of the play scene.</summary>
    public static Habits Live { get; } = Plain with { Name = "live", IsLive = true };

    public bool WatchesVideos { get; private init; } = true;

    /// <summary>Managers, gifts, goals, deals, boosts, events and tournaments.</summary>
    public bool UsesExtras { get; private init; } = true;

    /// <summary>What is spent without a thought, in seconds of income.</summary>
    public double PocketMoney { get; private init; } = 25;

    public bool IsLive { get; private init; }
}
