/*
 * Prepares the goal and tournament screens. State is written before the popup is created, so that
 * it has goals, points or a tournament to show from the start.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes GoalsScreens => new()
    {
        [nameof(ConfirmReplaceOverlay)] = game => PopupController.Required.Create<ConfirmReplaceOverlay>()
            .Ask(game.GiveGoal("call-shop-managers").GoalState!, () => { }),
        [nameof(PopupGoals)] = game =>
        {
            // Three slots in three conditions: a goal reached, one still under way, and a slot
            // that is cooling down.
            game.GiveGoal("call-shop-managers", slotId: 1).GoalState!.HasHitTargetValue = true;
            game.GiveGoal("strain-level-common", slotId: 2);
            game.State.FindOrCreateGoalSlot(3).StartCooldown();
            game.State.GoalRewardIndex = 2;
            game.State.GoalPointBalance = 1000;
            PopupController.Required.Create<PopupGoals>();
        },
        [nameof(PopupTournament)] = game => OpenInTournament<PopupTournament>(game),
        [nameof(PopupTournamentAnnounce)] = game => OpenInTournament<PopupTournamentAnnounce>(game).ShowTournamentJoin(),
        [nameof(PopupTournamentName)] = game => OpenInTournament<PopupTournamentName>(game),
        [nameof(PopupTournamentRewards)] = game => OpenInTournament<PopupTournamentRewards>(game),
    };

    private static T OpenInTournament<T>(TestGame game)
        where T : BasePopup, new()
    {
        // The same game opens the screen again for each language, so the tournament is entered
        // just the first time. The name popup is marked as seen on entry.
        if (game.State.ActiveTournamentState is null)
            game.EnterTournament().HasSeenNamePopup = true;
        return PopupController.Required.Create<T>();
    }
}
