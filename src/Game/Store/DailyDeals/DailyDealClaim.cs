namespace Greenstack.Game;

/// <summary>How the claim of a daily deal went.</summary>
public enum DailyDealClaim
{
    Claimed,
    Locked,
    AlreadyClaimed,
    NoDeal,
    ShortOfElixir,
    ShortOfGems,
}
