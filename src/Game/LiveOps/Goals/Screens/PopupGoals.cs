namespace Greenstack.Game;

/// <summary>The three goals, below the next crate that their points buy.</summary>
public sealed class PopupGoals : BasePopup
{
    private readonly GoalTrack track;
    private readonly VideoRequest video;
    private PopupGoalsListItem? m_goalToReplace;
    private GoalSlotState? PromptSlot;
    private GoalState? promptGoal;

    public PopupGoals()
    {
        ShowTopBar();
        track = new GoalTrack(ClaimGoalReward);
        video = new VideoRequest(AdPlacements.GoalReplace, ReplacePromptedGoal);
    }

    public PopupGoalsList GoalList { get; } = new();

    private static MainGameGoalManager Goals => MainGameGoalManager.Instance;

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        RefreshGoalReward(animate: false);
        GoalList.Refresh();
    }

    /// <summary>The track doesn't follow the balance by itself, but waits for the flying points to land.</summary>
    public void RefreshGoalReward(bool animate) => track.Refresh(animate);

    /// <summary>Shows the track as it was before these points, for a screen that opens while they land.</summary>
    public void ShowTrackBefore(int points) => track.Show(LiveState.Required.GoalPointBalance - points);

    public void ClaimGoalReward()
    {
        if (Goals.TryBuyGoalReward())
            Refresh();
        else
            OverlayMessageManager.Say("need-more-quest-points");
    }

    public void PromptReplaceGoal(GoalSlotState slot, PopupGoalsListItem item)
    {
        if (video.IsWaiting || slot.GoalState is not { } goal)
            return;
        if (!Goals.CanReplaceGoal)
        {
            OverlayMessageManager.Say("popup-replaceGoal-wTime", TimerManager.GetTimeLeftFormatted(TimerIds.REPLACE_GOAL_AD));
            return;
        }

        m_goalToReplace = item;
        PromptSlot = slot;
        promptGoal = goal;
        popupController.Create<ConfirmReplaceOverlay>().Ask(goal, PromptReplaceGoalConfirm);
    }

    public void PromptReplaceGoalConfirm()
    {
        m_goalToReplace.OrNull()?.SetADLoading(true);
        video.Send();
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "feature-goals")
    {
        Width = 496,
        Components = [video],
        Children =
        [
            track,
            new Column { Gap = 12 }.With(GoalList).ShownWhen(() => Goals.AllGoalSlots.Count > 0),
            BuildLockedNote().ShownWhen(() => Goals.AllGoalSlots.Count == 0),
        ],
    }.Pin(Anchor.Center, 0, 6);

    protected override void OnUpdate()
    {
        // The first slots may appear while the screen is open, or the row that was waiting for a video may have got its answer.
        if (GoalList.currentDisplayItems.Count != Goals.AllGoalSlots.Count
            || (m_goalToReplace.OrNull() is { IsAdLoading: true } && !video.IsWaiting))
            GoalList.Refresh();
    }

    private static Panel BuildLockedNote()
    {
        var text = new UILocSheet(null, TextStyles.Name) { Wrap = true };
        text.SetText("goals-locked", DefaultSettings.GoalsEligibleAfterRow);
        return new Panel(Panel.Inset) { Gap = 12, Padding = 24, Children = [new Icon("icons/table-add", 72), text] };
    }

    private void ReplacePromptedGoal()
    {
        // If the goal was completed in the meantime, perhaps by the video's own income, the player would rather keep it.
        if (PromptSlot is { IsReadyToClaim: false } slot && slot.GoalState == promptGoal)
            Goals.ReplaceGoal(slot);
    }
}
