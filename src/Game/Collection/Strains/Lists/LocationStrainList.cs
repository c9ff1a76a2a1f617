/*
 * Lists a location's locked strains by their Order. A strain without a record is left out, since
 * null does not match the pattern. LocationId must be set before refreshing.
 */
namespace Greenstack.Game;

/// <summary>The strains of one location that are still locked.</summary>
public sealed class LocationStrainList : StrainCardList
{
    public string LocationId { get; set; } = "";

    public int ListCount => currentDisplayItems.Count;

    public override IReadOnlyList<StrainSetting> GetDataItems() =>
    [
        .. GameSettingsManager.FindStrainsByLocation(LocationId)
            .Where(strain => GameState.FindStrainState(strain.Key) is { IsUnlocked: false })
            .OrderBy(strain => strain.Order),
    ];
}
