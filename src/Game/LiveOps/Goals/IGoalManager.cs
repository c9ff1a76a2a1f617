namespace Greenstack.Game;

/// <summary>A set of goal slots, as the slots themselves see it.</summary>
public interface IGoalManager
{
    /// <summary>Logs every goal that is drawn.</summary>
    bool Verbose { get; }

    int MinSlotIndex { get; }

    int MaxSlotIndex { get; }

    /// <summary>The rows that the slots are filled from.</summary>
    GoalSetting[] AllGoalSettings { get; }

    /// <summary>The slots that are checked and shown.</summary>
    IReadOnlyList<GoalSlotState> AllGoalSlots { get; }

    /// <summary>Null while there is no record to keep slots in.</summary>
    GoalSlotState? FindOrCreateGoalSlot(int slotId);

    /// <summary>Fills the free slots.</summary>
    void AssignAvailableGoals();

    /// <summary>A row drawn by weight, if possible of a kind that no slot holds; null if there is none for this player.</summary>
    GoalSetting? GetRandomUnassignedGoal(string? excludeGoalType, string excludeGoalCategory);

    /// <summary>A new processor of a kind; null for a kind that nothing measures.</summary>
    BaseGoalProcessor? GetProcessor(string goalType, GoalState? goalState);

    /// <summary>Whether the player has come far enough for the row, and enough of what it asks for is left to do.</summary>
    bool CanOffer(GoalSetting row);

    void ResetAllGoals();
}
