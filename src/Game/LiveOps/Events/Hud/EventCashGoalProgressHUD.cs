/*
 * Draws a bar and a "have / need" text for the current event's next cash goal. Poll calls Refresh,
 * which compares earnings, goal and wording with what it last drew and stops if nothing changed.
 * ShowGoal lays out the bar for a new goal, and ShowFigures writes the numbers through stack
 * buffers.
 */
namespace Greenstack.Game;

/// <summary>
/// The bar that shows an event's earnings on the way to its next cash goal. It changes with every sale, and creates no garbage.
/// </summary>
public sealed class EventCashGoalProgressHUD : Widget
{
    private const float BarZoom = 0.75f;

    private readonly Bar ProgressFill = new(Tone.Green) { Zoom = BarZoom };
    private readonly Label ProgressLabel = new("", Bar.TextStyle with { Size = 14 });
    private readonly Icon NextGoalRewardIcon = new(null, 28);
    private readonly Icon coin = new(null, 24);
    /// <summary>
    /// Earnings of -1 can't match the first real values, so the first Refresh draws, and lays out
    /// the bar even when there is no goal and Goal stays null.
    /// </summary>
    private (double Earned, EventRewardSetting? Goal, string? Words) shown = (-1, null, null);

    public EventCashGoalProgressHUD() => this.Holding(
        ProgressFill, coin.CenterAt(12, 13), ProgressLabel.At(30, 2, 320, 22), NextGoalRewardIcon.CenterAt(381, 13));

    public EventRewardSetting? NextCashGoalReward => EventManager.Instance.CurrentLocationEventState?.NextCashGoalReward;

    public bool HasEarnedAllCashGoals => NextCashGoalReward is null;

    public void Refresh()
    {
        double earned = EventManager.Instance.CurrentLocationEventState?.CountryState.LifeTimeEarning ?? 0;
        EventRewardSetting? goal = NextCashGoalReward;
        // Part of the comparison, so that a change of language redraws the text.
        string? allCleared = LocalizationController.GetText("label-eventAllGoalsCleared");
        if ((earned, goal, allCleared) == shown)
            return;
        if (goal != shown.Goal || shown.Earned < 0)
            ShowGoal(goal);
        shown = (earned, goal, allCleared);

        // A next goal's target is above the earnings, so the share doesn't pass 1: 250 of 1000
        // gives 0.25.
        ProgressFill.Share = goal is null ? 1 : (float)(earned / goal.GoalTargetDouble);
        if (goal is null)
            ProgressLabel.Text = allCleared ?? "";
        else
            ShowFigures(earned, goal.GoalTargetDouble);
    }

    protected override void Poll() => Refresh();

    private void ShowGoal(EventRewardSetting? goal)
    {
        float width = goal is null ? 386 : 358;
        // Dividing by the zoom cancels it: 358 / 0.75 is about 477, drawn as 358. That bar spans 6
        // to 364 and leaves room for the reward icon; without a goal it reaches 392.
        ProgressFill.Wide(width / BarZoom).CenterAt(6 + (width / 2), 13);
        coin.Sprite = Money.CashIcon();
        NextGoalRewardIcon.Sprite = goal?.Rewards.FirstOrDefault()?.IconSprite;
    }

    private void ShowFigures(double earned, double target)
    {
        ReadOnlySpan<char> have = Money.WriteFigure(stackalloc char[NumberFormat.LongestText], earned);
        ReadOnlySpan<char> need = Money.WriteFigure(stackalloc char[NumberFormat.LongestText], target);
        // Two figures fill at most two thirds of this, which leaves the last third for the
        // separator.
        Span<char> line = stackalloc char[3 * NumberFormat.LongestText];
        line.TryWrite($"{have} / {need}", out int length);
        ProgressLabel.SetText(line[..length]);
    }
}
