namespace Greenstack.Game;

/// <summary>Whether the rewards of an event lie on a track of cash or hang on objectives.</summary>
public static class EventGoalTypes
{
    public const string Cash = "Cash";
    public const string Objective = "Objective";
}
