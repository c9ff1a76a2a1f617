namespace Greenstack.Game;

/// <summary>
/// The goals of the main game: slots 1 to 3, which the player sees and claims, and each country's advisor slot 0, which is only
/// kept filled. Claimed goals pay points, and points buy the crates on the track.
/// </summary>
public sealed class MainGameGoalManager : BaseGoalManager<MainGameGoalManager>
{
    /// <summary>Goals start with a certain table, and stay through renovations and in further locations.</summary>
    public override bool IsPlayerEligible =>
        GameStateOrNull is not null
        && (GameStateQuery.LocationUnlockedCount > 1
            || LocationState.DisplayPrestigeLevel > 1
            || GameStateQuery.HighestAssignedPlotIndex >= DefaultSettings.GoalsEligibleAfterRow);

    public override IReadOnlyList<GoalSlotState> AllGoalSlots =>
        GameStateOrNull is { } state ? state.GoalSlots : Array.Empty<GoalSlotState>();

    public bool CanClaimGoalReward =>
        GoalRewardSettingQuery.NextGoalRewardSetting is { } step && GameState.GoalPointBalance >= step.PointsRequired;

    /// <summary>After a goal has been replaced for a video, the player has to wait before replacing another.</summary>
    public bool CanReplaceGoal =>
        DefaultSettings.GoalReplaceAdCooldown <= 0 || !TimerManager.IsTimerRunning(TimerIds.REPLACE_GOAL_AD);

    public override void AssignAvailableGoals()
    {
        if (!IsPlayerEligible || EventManager.IsCurrentLocationEvent)
            return;
        for (int slotId = MinSlotIndex; slotId <= MaxSlotIndex; slotId++)
        {
            GoalSlotState slot = GameState.FindOrCreateGoalSlot(slotId);
            if (slot is { GoalState: { IsLost: true } or { IsOutOfReach: true } }
                or { IsAssigned: false, IsCooldownActive: false })
                slot.AssignRandomGoal(this);
        }
    }

    /// <summary>The main game keeps its goals; only their screen is refreshed.</summary>
    public override void ResetAllGoals() => PopupController.Visible<PopupGoals>()?.Refresh();

    /// <summary>Replaces the goals of a kind, along with all that ask for gems.</summary>
    public void SkipGoalType(string type)
    {
        if (!IsPlayerEligible)
            return;
        foreach (GoalSlotState slot in AllGoalSlots.ToArray())
        {
            if (slot.GoalState is { } goal && (goal.GoalType == type || goal.GoalTarget == SpendCurrencyProcessor.Gem))
                SkipGoalInSlot(slot);
        }
    }

    /// <summary>
    /// Pays for a complete goal and starts its slot's cooldown. For any other slot, this returns false and does nothing.
    /// </summary>
    public bool ClaimGoal(GoalSlotState slot)
    {
        if (slot is not { IsReadyToClaim: true, GoalState: { } goal })
            return false;

        slot.Claim();
        GameState.AddGoalPoints(goal.GoalPointDrop, goal.Source);
        if (goal.IsAdvisorGoal && !GameState.CompletedAdvisorGoals.Contains(goal.GoalId))
            GameState.CompletedAdvisorGoals.Add(goal.GoalId);
        GameState.TotalGoalsFinished++;
        AnalyticsManager.Send("goal_claimed", new()
        {
            ["goal_id"] = goal.GoalId,
            ["gametime_to_finish"] = goal.GameTimeToComplete,
            ["total_goals_finished"] = GameState.TotalGoalsFinished,
        });
        if (goal.LootDrop is { } drop)
        {
            drop.LootSource = goal.Source;
            Give(drop);
        }

        GameStateManager.SaveManager.RequestSave();
        return true;
    }

    /// <summary>Spends the points for the track's next crate and opens it; false if there aren't enough.</summary>
    public bool TryBuyGoalReward()
    {
        if (GoalRewardSettingQuery.NextGoalRewardSetting is not { } step || !GameState.DeductGoalPoints(step.PointsRequired))
            return false;

        GameState.TotalGoalRewardsClaimed++;
        AnalyticsManager.Send("goal_reward_claimed", new()
        {
            ["reward_type"] = step.CrateType.ToString(),
            ["reward_points_required"] = step.PointsRequired,
            ["total_goal_rewards_claimed"] = GameState.TotalGoalRewardsClaimed,
        });
        if (++GameState.GoalRewardIndex >= GoalRewardSettingQuery.GoalRewardSchedule.Length)
            GameState.GoalRewardIndex = 0;
        CrateDelivery.Give(step.CrateType);
        return true;
    }

    /// <summary>What a video buys: another goal in the slot. The next replacement has to wait.</summary>
    public void ReplaceGoal(GoalSlotState slot)
    {
        if (slot.GoalState is not { } goal)
            return;

        AnalyticsManager.Send("goal_replaced", new()
        {
            ["goal_id_skipped"] = goal.GoalId,
            ["goal_type_skipped"] = goal.GoalType ?? "",
            ["goal_target_count_skipped"] = goal.TargetValueDeltaFromStart,
        });
        if (DefaultSettings.GoalReplaceAdCooldown > 0)
            TimerManager.SetTimeLeft(TimerIds.REPLACE_GOAL_AD, DefaultSettings.GoalReplaceAdCooldown);
        else
            TimerManager.RemoveTimer(TimerIds.REPLACE_GOAL_AD);
        SkipGoalInSlot(slot);
    }

    protected override void OnStart()
    {
        base.OnStart();

        // Older saves kept the advisor's slot among the others.
        After(0, static () => GameStateOrNull?.GoalSlots.RemoveAll(slot => slot.IsAdvisorSlot));
    }

    private static void Give(LootDropData drop)
    {
        if (drop.LootEntry is { IsCrateCard: true, ItemValue: var crate })
            CrateDelivery.Give(CrateSettingsQuery.ParseCrateSkin(crate));
        else
            CrateDelivery.Give(drop);
    }
}
