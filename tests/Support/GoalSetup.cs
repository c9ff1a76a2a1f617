namespace Greenstack.Tests;

public static class GoalSetup
{
    /// <summary>Puts a fresh goal of a packaged row into a slot of the main game.</summary>
    public static GoalSlotState GiveGoal(this TestGame game, string goalId, int slotId = 1)
    {
        GoalSlotState slot = game.State.FindOrCreateGoalSlot(slotId);
        slot.GoalState = GoalState.CreateForSetting(GameSettingsManager.Instance.FindGoal(goalId));
        return slot;
    }
}
