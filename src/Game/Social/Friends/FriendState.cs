namespace Greenstack.Game;

/// <summary>A friend, saved as the backend sends them.</summary>
[FromOutside]
public sealed class FriendState
{
    public string PlayerId = "";
    public string Name = "";
    public string? PictureUrl;

    /// <summary>The avatar that they chose. Not every backend sends it.</summary>
    public string? Avatar;

    public string? HighestLocation;
    public StrainStateSummary? StrainSummary;
    public TrophyStateSummary? TrophySummary;

    /// <summary>Safe to show. Players can have friends before choosing a name.</summary>
    public string ShownName =>
        OutsideText.Name(Name) is { Length: > 0 } name ? name : LocalizationController.Format("label-nameless");
}
