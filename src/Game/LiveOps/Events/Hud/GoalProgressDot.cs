namespace Greenstack.Game;

/// <summary>One goal on the event's strip: a dot, or a cup if the goal gives one. It pops when the goal is cleared.</summary>
public sealed class GoalProgressDot : Widget
{
    private const string DotOffSpriteName = "EventProgressDotEmpty";
    private const string DotOnSpriteName = "EventProgressDotFilled";

    private static readonly string[] TrophyPrefixes = ["Bronze", "Silver", "Gold", "Platinum"];

    private bool isShownCleared;

    public GoalProgressDot() => AddChild(Picture.Pin(Anchor.Center));

    public EventRewardGoalState? GoalState { get; private set; }

    public Image Picture { get; } = new();

    /// <param name="trophyIndex">How many goals before this one give a cup.</param>
    public void Show(EventRewardGoalState goal, int trophyIndex, float zoom)
    {
        bool isCleared = goal.HasHitTargetValue;
        if (goal == GoalState && isCleared && !isShownCleared)
            this.TweenZoom(1, 0.4f).From(1.6f).Eased(Ease.OutBack);
        GoalState = goal;
        isShownCleared = isCleared;

        bool isCup = goal.RewardSetting is { AwardsTrophy: true };
        Picture.Sized((isCup ? 27 : 22) * zoom);
        if (!isCup)
            Picture.SetSprite(isCleared ? DotOnSpriteName : DotOffSpriteName);
        else if (trophyIndex < TrophyPrefixes.Length)
            Picture.SetSprite($"uiEventTrophy{(isCleared ? "Complete" : "Empty")}{TrophyPrefixes[trophyIndex]}");
        else
            Log.Warning("Error indexing into Top HUD event goal dot sprites!");
    }
}
