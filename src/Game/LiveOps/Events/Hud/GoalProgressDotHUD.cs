namespace Greenstack.Game;

/// <summary>
/// The strip of an event's goals. For cash goals, a bar below it shows the way to the next. A tap opens the rewards.
/// </summary>
public sealed class GoalProgressDotHUD : GameButton
{
    private const float ZoomWithoutBar = 1.18f;

    private readonly GoalProgressDotList dots = new();
    private readonly Widget track = new();
    private readonly EventCashGoalProgressHUD cashBar = new();
    private bool? hasCashGoals;

    public GoalProgressDotHUD()
    {
        Name = "EventGoals";
        PressedZoom = 0.985f;
        Clicked += () => PopupEventRewards.ShowFor(EventManager.Instance.CurrentLocationEventSetting);
        track.Holding(new Bar(Tone.Gold, () => dots.ClearedShare, isThin: true).Stretch(), new Widget().Stretch().With(dots));
        this.At(0, 0, 412, Ledge.StripHeight).Holding(track, cashBar.At(12, 31, 396, 26));
    }

    protected override void Poll()
    {
        base.Poll();
        bool isCashEvent = EventManager.Instance.CurrentLocationEventSetting?.GoalType == EventGoalTypes.Cash;
        if (isCashEvent == hasCashGoals)
            return;
        hasCashGoals = isCashEvent;
        cashBar.Active = isCashEvent;
        track.At(26, isCashEvent ? 10 : 24, 366, 14);
        dots.DotZoom = isCashEvent ? 1 : ZoomWithoutBar;
        dots.Refresh();
    }
}
