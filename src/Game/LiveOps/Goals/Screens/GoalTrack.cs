/*
 * Shows progress towards the next crate on two overlapping stages, a bar and a gold one, of which
 * Show leaves exactly one active. Show writes the figures at once from the balance it is given.
 * Refresh reads the live balance and either calls Show directly or, while the bar stage is up,
 * tweens the bar and calls Show when the tween completes. On either path a running tween is killed
 * first, so an older animation can't overwrite newer figures.
 */
namespace Greenstack.Game;

/// <summary>The next crate that goal points buy: a bar while there are too few, then a golden stage with a button.</summary>
internal sealed class GoalTrack : Widget
{
    private const string FillTweenId = "Goal-Point-Progress-Fill";
    private const float FillSeconds = 0.5f;
    private const float CrateX = 93;
    private const float WordsX = 305;
    private const float WordsWidth = 250;

    /// <summary>
    /// The height stays at 0 from 0.6 to 2, which makes the rest between two hops when Poll repeats
    /// the curve.
    /// </summary>
    private static readonly Curve Hop = new((0, 0), (0.16f, 10, Ease.OutQuad), (0.6f, 0, Ease.OutBounce), (2, 0));

    private readonly SkinnedCrateIcon GoalPointRewardCrateIcon = new(136);
    private readonly UILabel GoalPointRewardLabel = new(TextStyles.Title);
    private readonly UILocSheet collectLabel = new(null, TextStyles.On(Tone.Gold, 22));
    private readonly Bar GoalPointRewardProgressFill = new(Tone.Gold);
    private readonly UILabel GoalPointRewardProgressLabel = new(Bar.TextStyle);
    private readonly UILabel readyPoints = new(TextStyles.Figure with { Color = HudChip.RewardStyle.Color });
    private readonly Stage ProgressBar = BuildStage(Stage.Night, raysAlpha: 0.12f);
    private readonly Stage GoldBanner = BuildStage(Stage.Of(RarityLevels.Legendary), raysAlpha: 0.5f);

    public GoalTrack(Action claim)
    {
        Height = 165;
        GoalPointRewardCrateIcon.HighlightImage.Active = false;
        ProgressBar.Holding(
            new UILocSheet("goal-next-crate", TextStyles.OnDark with { Color = Palette.QuietOnDark })
                .Wide(WordsWidth).CenterAt(WordsX, 38),
            GoalPointRewardLabel.Wide(WordsWidth).CenterAt(WordsX, 66),
            GoalPointRewardProgressFill.Holding(GoalPointRewardProgressLabel).At(206, 99, 220, 28),
            new Icon(GoalLook.PointIcon, 44).With(new GoalPointDooberTarget()).CenterAt(205, 113));
        GoldBanner.Holding(
            collectLabel.Wide(WordsWidth).CenterAt(WordsX, 35),
            new Row { Gap = 5, Children = [new Icon(GoalLook.PointIcon, 28).With(new GoalPointDooberTarget()), readyPoints] }
                .CenterAt(WordsX, 68),
            new TextButton(Tone.Green, "label-open", claim) { TextSize = 22 }.At(189, 88, 232, 60));
        this.Holding(
            ProgressBar, GoldBanner, GoalPointRewardCrateIcon.CenterAt(CrateX, 85), new Icon("ui/spark", 20).CenterAt(27, 30));
    }

    public void Refresh(bool animate)
    {
        int balance = LiveState.Required.GoalPointBalance;
        // There is nothing to animate if the gold stage is already up, since its bar is hidden, or
        // if there is no next crate. Show handles both cases.
        if (!animate || !ProgressBar.Active
            || GoalRewardSettingQuery.NextGoalRewardSetting is not { PointsRequired: var required })
        {
            Show(balance);
            return;
        }

        // The bar fills up before it gives way to the button.
        Tweens.Kill(FillTweenId);
        // The tween starts from the share now on the bar, so one that interrupts another goes on
        // from where that stopped. With 100 required, going from 30 to 80 points moves the share
        // from 0.3 to 0.8. The closing Refresh reads the balance again and switches stages if it
        // suffices.
        Tweens.Value(
                this, GoalPointRewardProgressFill.Share, ShareOf(balance, required), FillSeconds,
                fill => ShowPoints(fill, required))
            .WithId(FillTweenId).OnComplete(() => Refresh(animate: false));
    }

    public void Show(int balance)
    {
        // Without this, a tween still running from Refresh would write its own share and label
        // over the values set below.
        Tweens.Kill(FillTweenId);
        // Without a next crate the whole track hides, and the return below leaves its old contents
        // in place.
        Active = GoalRewardSettingQuery.NextGoalRewardSetting is not null;
        if (GoalRewardSettingQuery.NextGoalRewardSetting is not { PointsRequired: var required } step)
            return;

        GoalPointRewardCrateIcon.SkinType = step.CrateType;
        GoalPointRewardCrateIcon.Refresh();
        GoalPointRewardLabel.text = CrateSettingsQuery.GetName(step.CrateType);
        collectLabel.SetText("goal-collect-crate", GoalPointRewardLabel.text);
        GoalPointRewardProgressFill.Share = ShareOf(balance, required);
        GoalPointRewardProgressLabel.text = $"{balance} / {required}";
        readyPoints.text = GoalPointRewardProgressLabel.text;
        // A balance equal to the requirement is enough for gold. Refresh later reads
        // ProgressBar.Active to decide whether it may animate.
        GoldBanner.Active = balance >= required;
        ProgressBar.Active = !GoldBanner.Active;
    }

    /// <summary>
    /// The offset goes back to 0 while the bar stage shows, so the crate can't stay stuck in
    /// mid-hop when the gold stage closes.
    /// </summary>
    protected override void Poll() =>
        GoalPointRewardCrateIcon.Offset =
            new Vector2(0, GoldBanner.Active ? Hop.Evaluate((float)(FrameTime.Now % Hop.Duration)) : 0);

    /// <summary>
    /// A requirement of 0 counts as full and avoids a division by zero. The result isn't capped: 30
    /// of 120 gives 0.25, and 150 of 120 gives 1.25.
    /// </summary>
    private static float ShareOf(int balance, int required) => required > 0 ? (float)balance / required : 1;

    private static Stage BuildStage(string look, float raysAlpha)
    {
        var stage = new Stage(look, raysSize: 380);
        stage.Rays.Alpha = raysAlpha;
        // The rays are centred on the crate's own x, so they fan out from behind it on both
        // stages.
        stage.Rays.Pin(Anchor.Left, CrateX, 0, Anchor.Center);
        return stage.Stretch();
    }

    /// <summary>
    /// Derives the points from the tweened share, so that label and bar move together: a share of
    /// 0.375 with 40 required reads "15 / 40". The exact balance is written by Show at the end.
    /// </summary>
    private void ShowPoints(float share, int required)
    {
        GoalPointRewardProgressFill.Share = share;
        GoalPointRewardProgressLabel.text = $"{MathF.Round(required * share)} / {required}";
    }
}
