namespace Greenstack.Game;

/// <summary>The plain facts in which the screens of the two big rooms differ.</summary>
/// <param name="PlaceKey">The text that names the room after its location.</param>
/// <param name="MaxLevelKey">The text that answers a tap at the final level.</param>
internal sealed record RoomProfile(
    ManagerRoles Role, string TitleKey, string PlaceKey, string MaxLevelKey, string MilestoneSound);
