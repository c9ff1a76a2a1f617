namespace Greenstack.Game;

/// <summary>The outcome of claiming a daily deal.</summary>
public enum DailyDealClaim
{
    Claimed,
    Locked,
    AlreadyClaimed,
    NoDeal,
    ShortOfElixir,
    ShortOfGems,
}
