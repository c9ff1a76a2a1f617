namespace Greenstack.Game;

/// <summary>A friend, saved as the backend sends them.</summary>
[FromOutside]
public sealed class FriendState
{
    public string PlayerId = "";
    public string Name = "";
    public string? PictureUrl;

    /// <summary>The head that they chose. Not every backend sends it.</summary>
    public string? Avatar;

    public string? HighestLocation;
    public StrainStateSummary? StrainSummary;
    public TrophyStateSummary? TrophySummary;

    /// <summary>Safe to show. A player can have friends before they have chosen a name.</summary>
    public string ShownName =>
        OutsideText.Name(Name) is { Length: > 0 } name ? name : LocalizationController.Format("label-nameless");
}
