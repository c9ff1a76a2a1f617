namespace Greenstack.Game;

/// <summary>The plain facts in which the screens of the two big rooms differ.</summary>
/// <param name="BoostLines">How many of the next milestone's boosts are named.</param>
internal sealed record RoomProfile(ManagerRoles Role, string TitleKey, string MilestoneSound, int BoostLines);
