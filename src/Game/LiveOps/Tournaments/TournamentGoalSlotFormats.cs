namespace Greenstack.Game;

/// <summary>How a tournament lays out its goals.</summary>
public static class TournamentGoalSlotFormats
{
    public const string SlotPerGoal = "SlotPerGoal";
    public const string LimitedSlots = "LimitedSlots";
}
