/*
 * Plays the goals screen in a booted game, from the button in the HUD through claims, crates and
 * replacement videos. Tests plant a goal with GiveGoal, adjust its state by hand, open the screen
 * and tap labels by name, then compare the game state and the visible texts. Taps need running
 * time between them, because windows and rewards take a moment to appear.
 */
namespace Greenstack.Tests;

public sealed class GoalScreenTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ASavedGoalPaysItsRewardAndItsPointsFillTheTrack()
    {
        // This object outlives the restart only as a record of what was promised. The payment must
        // come from the goal that was loaded again.
        GoalState goal = game.GiveGoal("plant-tables").GoalState!;
        goal.HasHitTargetValue = true;
        game.Restart().FinishBoot();
        // Read after the restart, so the difference below holds the claim alone.
        int gems = game.State.Gems;

        Open();
        game.World.Tap("label-collect");
        game.Run(2);

        Assert.Equal(gems + goal.LootDrop!.DroppedValueCeil, game.State.Gems);
        Assert.Equal("Goal-plant-tables", game.Analytics.Named("earn_gems")[^1]["source"]);
        Assert.Contains($"{goal.GoalPointDrop} / 20", PopupController.Visible<PopupGoals>()!.Owner.Texts());
        Assert.Empty(game.Complaints);
    }

    /// <summary>
    /// In the first case the goal's row is gone, so the screen falls back to a general text. In the
    /// second its reward entry is gone, while the progress still reads 3 / 3. Both must pay 3 to 6
    /// gems and the full points.
    /// </summary>
    [Theory]
    [InlineData("gone", "gems-small", "Goal reached!")]
    [InlineData("plant-tables", "gone", "3 / 3")]
    public void ACompleteGoalIsPaidEvenIfAnUpdateDropsItsRowOrItsReward(string goalId, string reward, string text)
    {
        GoalState goal = game.GiveGoal("plant-tables").GoalState!;
        (goal.HasHitTargetValue, goal.ValueAtStart, goal.TargetValue) = (true, 0, 3);
        (goal.GoalId, goal.LootDrop!.LootTableEntryId) = (goalId, reward);
        game.Restart().FinishBoot();
        int gems = game.State.Gems;

        Open();
        Assert.Contains(text, PopupController.Visible<PopupGoals>()!.Owner.Texts());
        game.World.Tap("label-collect");

        Assert.InRange(game.State.Gems - gems, 3, 6);
        Assert.Equal(goal.GoalPointDrop, game.State.GoalPointBalance);
    }

    [Fact]
    public void CardsComeOnTheCrateScreenAndTheGoalsReturnWithTheirTrack()
    {
        GoalState goal = game.GiveGoal("table-milestones").GoalState!;
        goal.HasHitTargetValue = true;
        Open();

        game.World.Tap("label-collect");
        Assert.True(Popups.IsVisible(nameof(PopupCrateOpen)));
        // The crate screen has taken the place of the goals. Once it closes, the goals must come
        // back without another tap on the button.
        Popups.HideAll();
        game.Run(2);

        Assert.Equal(goal.LootDrop!.DroppedValueCeil, game.State.TotalCommonCardsCollected);
        Assert.Contains($"{goal.GoalPointDrop} / 20", PopupController.Visible<PopupGoals>()!.Owner.Texts());
    }

    [Fact]
    public void EnoughPointsOpenTheTracksCrate()
    {
        // One more than the 20 the first crate costs, so that 1 point is left over and the track
        // moves on to index 1.
        game.State.GoalPointBalance = 21;
        Open();

        game.World.Tap("label-open");

        Assert.True(Popups.IsVisible(nameof(PopupCrateOpen)));
        Assert.Equal((1, 1, 1), (game.State.GoalPointBalance, game.State.GoalRewardIndex, game.State.TotalCratesOpened));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVideoReplacesAGoalUnlessItWasCompletedMeanwhile(bool isCompleted)
    {
        GoalSlotState slot = game.GiveGoal("upgrade-tables");
        GoalState before = slot.GoalState!;
        Open();

        game.World.Tap("ReplaceGoal");
        game.Run(0.4);
        game.World.Tap("label-watch");
        game.Run(0.4);
        // Set after the video was requested but before it ends, which is the gap under test. A
        // goal completed there is kept and the replacement stays unspent; otherwise the goal
        // changes and the replacement is used up.
        before.HasHitTargetValue = isCompleted;
        game.WatchVideo();

        Assert.Equal(isCompleted, slot.GoalState == before);
        Assert.Equal(isCompleted, MainGameGoalManager.Instance.CanReplaceGoal);
        Assert.Contains(slot.GoalState!.Description, PopupController.Visible<PopupGoals>()!.Owner.Texts());
    }

    [Fact]
    public void NewGoalsRaiseABannerThatGoesOnceTheyWereSeen()
    {
        for (int table = 1; table <= 4; table++)
            game.State.CurrentLocationState.Plant(table, "emerald");
        GoalButtonController button = HUDController.Required.GoalsButton.Find<GoalButtonController>()!;
        game.RunUntil(() => button.IsBadgeOn);
        // The banner is recognised by sharing the goals button's icon, and Single also fails if
        // two such banners were raised.
        AlertPreset banner = AlertBannerController.Required.AlertsBeingShown
            .Single(alert => alert.AlertIcon.Sprite == button.GoalButton.Icon.Sprite);

        Open();

        Assert.False(button.IsBadgeOn);
        Assert.DoesNotContain(banner, AlertBannerController.Required.AlertsBeingShown);
    }

    private void Open()
    {
        game.World.Tap(HUDController.Required.GoalsButton);
        // Gives the window time to open, so that callers can tap and read it straight away.
        game.Run(0.8);
    }
}
