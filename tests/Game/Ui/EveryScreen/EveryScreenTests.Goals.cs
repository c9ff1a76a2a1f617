namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes GoalsScreens => new()
    {
        [nameof(ConfirmReplaceOverlay)] = game => PopupController.Required.Create<ConfirmReplaceOverlay>()
            .Ask(game.GiveGoal("call-shop-managers").GoalState!, () => { }),
        [nameof(PopupGoals)] = game =>
        {
            game.GiveGoal("call-shop-managers", slotId: 1).GoalState!.HasHitTargetValue = true;
            game.GiveGoal("strain-level-common", slotId: 2);
            game.State.FindOrCreateGoalSlot(3).StartCooldown();
            game.State.GoalRewardIndex = 2;
            game.State.GoalPointBalance = 1000;
            PopupController.Required.Create<PopupGoals>();
        },
    };
}
