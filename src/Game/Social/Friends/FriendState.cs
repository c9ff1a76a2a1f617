namespace Greenstack.Game;

/// <summary>A friend, saved as the backend sends them.</summary>
public sealed class FriendState
{
    public string PlayerId = "";
    public string Name = "";
    public string? PictureUrl;
    public string? HighestLocation;
    public StrainStateSummary? StrainSummary;
    public TrophyStateSummary? TrophySummary;
}
