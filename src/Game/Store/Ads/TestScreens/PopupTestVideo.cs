/*
 * Plays an ITestVideo inside the fake ad's screen. Play stores the video, names its reward and
 * shows the screen; from then on OnUpdate feeds the video the time of each frame, and the foot's
 * widgets read the time left from it. When the count reaches zero the showman celebrates and the
 * done button replaces the warning. Hiding the screen closes the video.
 */
namespace Greenstack.Game;

/// <summary>The test video: the fake ad with a countdown, which earns the reward at its end.</summary>
public sealed class PopupTestVideo : PopupFakeAd
{
    /// <summary>During a frame that was held up nothing is shown, so it mustn't count as watched.</summary>
    private const double LongestFrame = 0.5;

    private readonly Icon rewardIcon = new(null, 62);
    private readonly UILocSheet rewardName = new(null, TextStyles.Figure) { Align = TextAlign.Left };
    private ITestVideo? video;

    private double SecondsLeft => video?.SecondsLeft ?? 0;

    /// <summary>
    /// False without a video, although SecondsLeft reads 0 then too. The test is for exactly 0, so
    /// the video must stop its count there.
    /// </summary>
    private bool IsOver => video is { SecondsLeft: 0 };

    public void Play(ITestVideo testVideo)
    {
        video = testVideo;
        (string icon, string textKey) = RewardOf(video.Placement);
        rewardIcon.SetSprite(icon);
        rewardName.SetText(textKey);
        // Close runs on hiding even if seconds are left, not just after the done button.
        ShowWithCallback(video.Close);
    }

    protected override Widget BuildFoot()
    {
        // The division comes before the ??, so without a video the term is 1 and the bar is empty.
        // With 12 of 30 seconds left it is 0.4, which fills the bar to 0.6.
        var bar = new Bar(Tone.Gold, () => (float)(1 - (SecondsLeft / video?.Length ?? 1)));
        bar.AddChild(new CountdownLabel(() => SecondsLeft) { ReadableParts = 1, TextID = "test-ad-to-go" });
        Column words = new Column { Gap = 5, Justify = Alignment.Center }.Flexible().Holding(
            rewardName,
            bar.ShownWhen(() => !IsOver),
            new UILocSheet("test-ad-warning", TextStyles.Footnote with { Size = 13.5f }) { Align = TextAlign.Left }
                .ShownWhen(() => !IsOver),
            new UILocSheet("test-ad-earned", TextStyles.Body) { Align = TextAlign.Left }.ShownWhen(() => IsOver));
        var done = new TextButton(Tone.Green, "label-done", Hide).Sized(144, 62).ShownWhen(() => IsOver);
        return AsFoot(new Panel { LookSource = () => IsOver ? Panel.RowDone : Panel.Row })
            .Holding(new Row { Gap = 12 }.Holding(rewardIcon, words, done));
    }

    protected override void OnUpdate()
    {
        if (video is null || IsOver)
            return;
        // Unscaled, because the game is stopped meanwhile. A frame of 3 seconds counts as 0.5.
        video.Play(Math.Min(FrameTime.UnscaledDelta, LongestFrame));
        if (!IsOver)
            return;
        // Reached once, in the frame that ends the count: later frames return at the first check.
        Showman.IsTalking = false;
        Showman.Show("diziz", "happy");
        Speech.SetText("test-ad-speech-done");
        SoundManager.Play("Store-Collect-Reward");
    }

    /// <summary>If the screen were removed without hiding, the game would stay stopped.</summary>
    protected override void OnDestroy()
    {
        // If the screen was hidden first, Callback has already called Close, so Close must bear a
        // second call.
        if (AdManager.InstanceOrNull is not null && PopupController is not null)
            video?.Close();
    }

    /// <summary>
    /// Null and any placement without a case show the general gift.
    /// </summary>
    private static (string Icon, string TextKey) RewardOf(string? placement) => placement switch
    {
        AdPlacements.DoubleProfit or AdPlacements.BoostAllLocations => ("icons/profit-ball", "test-ad-reward-boost"),
        AdPlacements.DoubleIdleIncome or AdPlacements.CollectAllLocations => ("icons/cash-up", "test-ad-reward-double"),
        AdPlacements.GrowExpand => ("icons/room-add", "test-ad-reward-building"),
        AdPlacements.AutoReplant => ("icons/replant", "popup-title-autoSort"),
        AdPlacements.GoalReplace => ("hud/icon-goals", "test-ad-reward-goal"),
        _ => ("icons/gift", "test-ad-reward"),
    };
}
