namespace Greenstack.Game;

/// <summary>Whether an event's rewards lie along a track of cash goals or are given for objectives.</summary>
public static class EventGoalTypes
{
    public const string Cash = "Cash";
    public const string Objective = "Objective";
}
