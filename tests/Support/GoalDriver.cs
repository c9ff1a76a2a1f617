namespace Greenstack.Tests;

public static class GoalDriver
{
    /// <summary>Puts a fresh goal of a packaged row into a slot of the main game.</summary>
    public static GoalSlotState GiveGoal(this TestGame game, string goalId, int slotId = 1)
    {
        GoalSlotState slot = game.State.FindOrCreateGoalSlot(slotId);
        slot.GoalState = GoalState.CreateForSetting(GameSettingsManager.Instance.FindGoal(goalId));
        return slot;
    }

    /// <summary>Waits for the calendar's next tournament, gives the player a second location and lets the game join.</summary>
    public static TournamentEventState EnterTournament(this TestGame game)
    {
        game.AwaitTournament();
        game.State.Unlocked("2");
        game.RunUntil(() => game.State.ActiveTournamentState is { HasSeenTournamentStartedInterstitial: true }, frame: 0.1);
        PopupController.Required.RemoveAll();
        game.Step();
        return game.State.ActiveTournamentState!;
    }

    /// <summary>Stays away until a minute after the start of the next tournament. No event is running then.</summary>
    public static void AwaitTournament(this TestGame game)
    {
        game.Services.ContentServer.FollowsCalendar = true;
        game.PublishDesign(tables => tables["Calendar"]!.AsObject().Remove("Events"));
        game.StayAway(TimeSpan.Zero);
        game.RunUntil(() => TournamentEventManager.Instance.NextUpcomingTournament is not null);
        game.StayAway(TimeSpan.FromSeconds(TournamentEventManager.Instance.NextUpcomingTournament!.TimeUntilStart + 60));
        game.Run(1);
        PopupController.Required.RemoveAll();
    }
}
