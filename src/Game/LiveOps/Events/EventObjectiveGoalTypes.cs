/*
 * Lists the strings that EventRewardSetting.GoalType is compared with; the spelling must match the
 * design data, since nothing converts them.
 */
namespace Greenstack.Game;

/// <summary>The kinds of objectives in an event.</summary>
public static class EventObjectiveGoalTypes
{
    public const string Row = "Row";
    public const string RowLevel = "RowLevel";
    public const string Room = "Room";
    public const string Renovate = "Renovate";
    public const string Cash = "Cash";
    public const string AllMax = "AllMax";
    public const string ManagerCount = "ManagerCount";
}
