namespace Greenstack.Game;

/// <summary>Goals and tournaments.</summary>
public sealed class GoalsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new MainGameGoalManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.GoalsButton.Add(new GoalButtonController(hud.GoalsButton));
    }

    public override Cheat[][] CheatRows() =>
    [
        [new("Finish goals", FinishGoals), new("New goals", DrawNewGoals)],
    ];

    private static void FinishGoals()
    {
        foreach (GoalSlotState slot in MainGameGoalManager.Instance.AllGoalSlots)
            slot.GoalState?.HasHitTargetValue = true;
        PopupGoals.Visible?.Refresh();
    }

    private static void DrawNewGoals()
    {
        MainGameGoalManager goals = MainGameGoalManager.Instance;
        foreach (GoalSlotState slot in goals.AllGoalSlots)
            goals.SkipGoalInSlot(slot);
        goals.ResetAllGoals();
    }
}
