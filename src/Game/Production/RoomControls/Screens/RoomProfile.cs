namespace Greenstack.Game;

/// <summary>The plain facts in which the screens of the two big rooms differ.</summary>
internal sealed record RoomProfile(ManagerRoles Role, string TitleKey, string MilestoneSound);
