/*
 * Runs one score alert from opening to its own removal, on a widget that the alert manager creates
 * and that must be the owner. OnAttach builds the plate closed, and OnStart fills and opens it, or
 * destroys it if its goal can't be shown. OnUpdate then counts timeUntilHide down, closes the
 * plate at 0 and destroys it a little later. AddScore may come in between, raising the figure and
 * reopening a plate that is closing.
 */
namespace Greenstack.Game;

/// <summary>The small plate below the tournament's chip. It opens to the left to show a score, and closes again.</summary>
public sealed class TournamentGoalProgressAlert(AlertData data) : BaseComponent
{
    private const float DefaultShowTime = 2;
    private const float BaseAlertWidth = 135;
    private const float MaxAlertWidth = 205;
    private const float WidthPerLetter = 3;
    private const float ClosedWidth = 14;
    private const float SlideSeconds = 0.35f;
    private const float LingerSeconds = 0.3f;

    private readonly Icon IconImage = new(null, 38);
    private readonly UILabel ProgressText = new(TextStyles.Figure with { Size = 20, Color = TournamentLook.OwnText });
    private readonly Bar ProgressFill = new(Tone.Gold, isThin: true);
    private readonly Column words = new() { Justify = Alignment.Center, Align = Alignment.Center };
    /// <summary>
    /// Runs on below 0 while the plate closes: from 2 down to 0 it is open, and past -0.3 it is
    /// destroyed.
    /// </summary>
    private float timeUntilHide = DefaultShowTime;
    private bool isHiding;

    public AlertData Data { get; private set; } = data;

    /// <summary>The goal that has replaced the one that scored.</summary>
    public GoalState? Goal => TournamentGoalManager.Instance.FindGoalState(Data.GoalId);

    private Widget RectT => (Widget)Owner;

    /// <summary>An alert that is closing opens again; one that is open keeps its remaining time.</summary>
    public void AddScore(int score)
    {
        // The sum is made in long and then capped, so a huge total stays at int.MaxValue instead
        // of turning negative.
        Data = Data with { Score = int.CreateSaturating((long)Data.Score + score) };
        Refresh();
        if (!isHiding)
            return;
        timeUntilHide = DefaultShowTime;
        Show();
    }

    protected override void OnAttach()
    {
        words.Holding(
            new Row { Gap = 4, MaxWidth = 84 }.Holding(ProgressText, new Icon(TournamentLook.Crown, 24)),
            ProgressFill.Wide(76).ShownWhen(() => ProgressFill.Share > 0));
        RectT.Sized(ClosedWidth, 56).AddChild(
            new Widget { Clips = true }.Stretch(3).Holding(IconImage.CenterAt(26, 23), words.At(50, 0, 86, 46)));
    }

    protected override void OnStart()
    {
        // The goal may be gone, or lack a setting or icon, by the time the alert starts. The plate
        // is then removed before it opens.
        if (Goal is not { GoalSetting: not null, IconSprite: not null })
        {
            Owner.DestroyNow();
            return;
        }

        Refresh();
        Show();
    }

    protected override void OnUpdate()
    {
        timeUntilHide -= FrameTime.Delta;
        // Tested before the hide, so one very long frame that skips past both limits removes the
        // plate without starting to close it.
        if (timeUntilHide < -LingerSeconds)
            Owner.DestroyNow();
        else if (timeUntilHide <= 0 && !isHiding)
            Hide();
    }

    private void Refresh()
    {
        ProgressText.text = Data.Message;
        // If the goal has gone since, the score is still updated, and the icon and bar keep their
        // last state.
        if (Goal is not { } goal)
            return;
        IconImage.ShowGoal(goal);
        ProgressFill.Share = goal.Progress;
    }

    private void Show()
    {
        isHiding = false;
        // "+1250" has 5 characters, which gives 135 + 5 × 3 = 150, and the words appear once the
        // plate is 100 wide. The cap of 205 takes effect from 24 characters.
        float width = Math.Min(MaxAlertWidth, BaseAlertWidth + (WidthPerLetter * ProgressText.text.Length));
        SlideTo(width, wordsFrom: width / 1.5f);
    }

    private void Hide()
    {
        isHiding = true;
        // The words vanish when the plate has shrunk below half of its present width, before they
        // would be squeezed.
        SlideTo(ClosedWidth, wordsFrom: (RectT.Width ?? 0) / 2);
    }

    private void SlideTo(float width, float wordsFrom)
    {
        words.VisibleWhen = () => RectT.Width >= wordsFrom;
        // Opening can interrupt closing, and two tweens on the same width would work against each
        // other.
        RectT.KillTweens();
        RectT.TweenWidth(width, SlideSeconds).Eased(Ease.OutSine);
    }
}
