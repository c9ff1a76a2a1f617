namespace Greenstack.Game;

/// <summary>
/// Celebrates a level that has been bought already, so that closing it early loses nothing. All of it is drawn from
/// <see cref="AnimationTime"/>, which a tap puts forward to the end of the step.
/// </summary>
public sealed class PopupStrainUpgraded : BasePopup
{
    private const float AppearEndTime = 0.5f;
    private const float CardsDrainEndTime = 1.3f;
    private const float StatsAppearEndTime = 1.9f;
    private const float FlipSeconds = 0.3f;
    private const float FlipTime = CardsDrainEndTime - (FlipSeconds / 2);
    private const float LineSeconds = (StatsAppearEndTime - CardsDrainEndTime) / 2;
    private const float PlantZoom = 4.3f;

    /// <summary>A sound that a tap has skipped by more than this stays silent.</summary>
    private const float SoundWindow = 0.2f;

    private static readonly (string SoundName, float Time)[] SoundTriggers =
    [
        ("Card-Flip", AppearEndTime),
        ("Plant-Card-Upgrade", FlipTime),
        ("Pop-In", CardsDrainEndTime + (LineSeconds / 2)),
        ("Pop-In", CardsDrainEndTime + (LineSeconds * 1.5f)),
    ];

    private readonly Image backdrop = new() { KeepsProportions = false };
    private readonly PlantPicture Strain = new(PlantZoom);
    private readonly LevelPlate plate = new(2.5f);
    private readonly UILabel NameLabel = new(TextStyles.Title with { Size = 28 });
    private readonly CardProgress CardCountdown = CardProgress.Standalone(232);
    private readonly UILabel UpgradedBudValue = new(TextStyles.Gain with { Size = 19 });
    private readonly UILabel UpgradedSeedCount = new(TextStyles.Gain with { Size = 19 });
    private readonly Panel stats = new() { Gap = 0, Padding = new Edges(16, 6, 22, 6) };
    private readonly Confetti confetti = new(520, 460);

    // Taps go to the shade; this button is there for the back key.
    private readonly Button goOn = new Button { BlocksRays = false }.With(new HidePopupButton());

    private StrainState? strainState;
    private int shownCards;
    private bool hasFlipped;
    private int nextSound;

    public PopupStrainUpgraded()
    {
        Entrance = PopupEntrance.Fade;
        TapAnywhereToHide = false;
        Overlay.Clicked += Tapped;
    }

    public enum AnimationSteps
    {
        Appear,
        CardsDrain,
        StatsAppear,
        Finished,
    }

    /// <summary>Seconds since the celebration began.</summary>
    public float AnimationTime { get; private set; }

    public AnimationSteps CurrentStep => AnimationTime switch
    {
        <= AppearEndTime => AnimationSteps.Appear,
        <= CardsDrainEndTime => AnimationSteps.CardsDrain,
        <= StatsAppearEndTime => AnimationSteps.StatsAppear,
        _ => AnimationSteps.Finished,
    };

    public void ShowForStrain(StrainSetting strain)
    {
        strainState = GameState.FindStrainState(strain.Key);
        AnimationTime = 0;
        shownCards = -1;
        hasFlipped = false;
        nextSound = 0;
        backdrop.Sprite = RarityFrames.LookupBackdrop(strain.Rarity);
        Strain.Sprite = strain.PlantImageSprite;
        NameLabel.text = strain.Name;
        plate.Label.text = $"{strainState?.Level - 1}";
        UpgradedBudValue.text = StrainFigures.Rate(strainState?.BaseProductionPPS ?? 0);
        UpgradedSeedCount.text = $"{strainState?.CurrentLevelSettings?.PlacementLimit}";
        Show();
        Animate();
    }

    public void Tapped()
    {
        if (CurrentStep == AnimationSteps.Finished)
            Hide();
        AnimationTime = CurrentStep switch
        {
            AnimationSteps.Appear => AppearEndTime,
            AnimationSteps.CardsDrain => CardsDrainEndTime,
            _ => Math.Max(AnimationTime, StatsAppearEndTime),
        };
    }

    protected override void OnUpdate()
    {
        if (!IsVisible)
            return;
        AnimationTime += (float)FrameTime.SmoothDelta;
        Animate();
        for (; nextSound < SoundTriggers.Length && SoundTriggers[nextSound].Time < AnimationTime; nextSound++)
        {
            if (AnimationTime - SoundTriggers[nextSound].Time <= SoundWindow)
                SoundManager.Play(SoundTriggers[nextSound].SoundName);
        }
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
        backdrop.Stretch(),
        new Rays(1150) { Alpha = 0.35f }.CenterAt(270, 420),
        new Icon("ui/glow", 460) { Color = Palette.Hex(0xfff3b0) }.CenterAt(270, 420),
        confetti.CenterAt(270, 350),
        new Image("ui/title-ribbon-gold") { Zoom = 1.1f, MinWidth = 272, Height = 46, Padding = new Edges(42, 0) }
            .CenterAt(270, 99)
            .Holding(new UILocSheet("popup-strain-upgraded-title", TextStyles.Outlined(26, Tone.Gold.Deep, 5))),
        Strain.CenterAt(264, 564),
        plate.CenterAt(438, 490),
        NameLabel.CenterAt(270, 615).Wide(400),
        CardCountdown.CenterAt(275, 661),
        stats.At(70, 701, 400, 104).Holding(
            Line(new Image(Money.CashIcon()), "label-strain-worth", UpgradedBudValue),
            Line(new Image("icons/replant"), "label-strain-seeds", UpgradedSeedCount)
                .Holding(new Divider().Pin(Anchor.Top).StretchX())),
        goOn.CenterAt(270, 895).Holding(new UILocSheet("label-tap-to-go-on", TextStyles.OnDark with { Size = 16 })));

    private static Row Line(Image icon, string captionKey, UILabel figure) => new Row { Gap = 10, Height = 46 }.Holding(
        icon.Sized(36), new UILocSheet(captionKey, TextStyles.Name) { Align = TextAlign.Left }.Flexible(), figure);

    /// <summary>From 0 before a stretch of the animation to 1 after it.</summary>
    private float Progress(float start, float seconds) => Math.Clamp((AnimationTime - start) / seconds, 0, 1);

    private void Animate()
    {
        Strain.Zoom = PlantZoom * MathHelper.Lerp(0.6f, 1, Ease.OutBack.At(Progress(0, AppearEndTime)));
        float flip = Progress(FlipTime - (FlipSeconds / 2), FlipSeconds) * MathF.PI;
        plate.Scale = new Vector2(Math.Abs(MathF.Cos(flip)), 1) * (1 + (0.25f * MathF.Sin(flip)));
        if (strainState is not null && !hasFlipped)
            DrainCards(strainState);

        stats.Alpha = Progress(CardsDrainEndTime, LineSeconds / 2);
        UpgradedBudValue.Zoom = Ease.OutBack.At(Progress(CardsDrainEndTime, LineSeconds));
        UpgradedSeedCount.Zoom = Ease.OutBack.At(Progress(CardsDrainEndTime + LineSeconds, LineSeconds));
        goOn.Alpha = Progress(StatsAppearEndTime, LineSeconds) * (0.8f + (0.2f * MathF.Sin(AnimationTime * 4)));
    }

    private void DrainCards(StrainState state)
    {
        int paid = state.CurrentLevelSettings?.CardsRequired ?? 0;
        int left = (int)MathF.Ceiling(paid * (1 - Progress(AppearEndTime, FlipTime - AppearEndTime - (FlipSeconds / 2))));
        if (left != shownCards)
            CardCountdown.Show(shownCards = left, paid, isGold: true);
        if (AnimationTime < FlipTime)
            return;
        hasFlipped = true;
        plate.Label.text = $"{state.Level}";
        CardCountdown.Show(state);
        confetti.Burst();
    }
}
