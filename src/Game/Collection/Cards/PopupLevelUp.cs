/*
 * Plays a timed sequence on one clock: the subject appears, the paid cards drain, the level plate
 * flips, and the lines of gains pop in. A subclass supplies the subject and starts a run with
 * Celebrate, which resets the state, fills the labels and queues the sounds. OnUpdate then
 * advances the clock, redraws through Animate and plays the sounds that are due. Nearly everything
 * is computed afresh from the clock, so a tap can skip ahead just by setting it; the swap to the
 * new level is the one-time step, guarded by hasFlipped.
 */
namespace Greenstack.Game;

/// <summary>
/// Celebrates a level that has already been bought, so nothing is lost by closing it early. Everything is drawn from
/// <see cref="AnimationTime"/>, which a tap moves forward to the end of the step.
/// </summary>
public abstract class PopupLevelUp : BasePopup
{
    private const float AppearEndTime = 0.5f;
    private const float CardsDrainEndTime = 1.3f;
    private const float StatsAppearEndTime = 1.9f;
    private const float FlipSeconds = 0.3f;
    /// <summary>
    /// The middle of the flip: it runs from 1.0 to 1.3, and at 1.15 the plate is edge-on, so the
    /// number can change unseen.
    /// </summary>
    private const float FlipTime = CardsDrainEndTime - (FlipSeconds / 2);
    private const float StatsSeconds = StatsAppearEndTime - CardsDrainEndTime;
    private const int MostLines = 3;

    /// <summary>A sound that a tap has skipped by more than this isn't played.</summary>
    private const float SoundWindow = 0.2f;

    private readonly Image backdrop = new() { KeepsProportions = false };
    private readonly LevelPlate plate = new(2.5f);
    private readonly UILabel NameLabel = new(TextStyles.Title with { Size = 28 });
    private readonly CardProgress CardCountdown = CardProgress.Standalone(232);
    private readonly Panel stats = new() { Gap = 0, Padding = new Edges(16, 6, 22, 6) };
    private readonly List<UILabel> figures = [];
    private readonly Queue<(string SoundName, float Time)> SoundTriggers = [];
    private readonly Confetti confetti = new(520, 460);

    // The shade takes the taps; this button is there for the back key.
    private readonly Button goOn = new Button { BlocksRays = false }.With(new HidePopupButton());

    private CollectibleState? record;
    private int shownCards;
    private bool hasFlipped;

    protected PopupLevelUp()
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

    /// <summary>
    /// The ends are inclusive, so a tap that moves the clock to the end of a step stays in that
    /// step until the next update.
    /// </summary>
    public AnimationSteps CurrentStep => AnimationTime switch
    {
        <= AppearEndTime => AnimationSteps.Appear,
        <= CardsDrainEndTime => AnimationSteps.CardsDrain,
        <= StatsAppearEndTime => AnimationSteps.StatsAppear,
        _ => AnimationSteps.Finished,
    };

    /// <summary>The plant or the person, placed by the point on which it stands.</summary>
    protected abstract Widget Subject { get; }

    /// <summary>
    /// Three lines get 0.2 seconds each. The floor of 1 keeps the time finite when there are no
    /// lines.
    /// </summary>
    private float LineSeconds => StatsSeconds / Math.Max(1, figures.Count);

    public void Tapped()
    {
        if (CurrentStep == AnimationSteps.Finished)
            Hide();

        // Also runs after Hide, where Math.Max keeps the clock from going back to 1.9.
        AnimationTime = CurrentStep switch
        {
            AnimationSteps.Appear => AppearEndTime,
            AnimationSteps.CardsDrain => CardsDrainEndTime,
            _ => Math.Max(AnimationTime, StatsAppearEndTime),
        };
    }

    /// <param name="appeared">From 0 to 1 during the first step.</param>
    protected abstract void AnimateSubject(float appeared);

    protected void Celebrate(
        string name, RarityLevels rarity, CollectibleState? state, IEnumerable<(Sprite? Icon, string Label, string Value)> lines)
    {
        record = state;
        AnimationTime = 0;
        // No count is negative, so -1 makes the first DrainCards write the bar.
        shownCards = -1;
        hasFlipped = false;
        backdrop.Sprite = RarityFrames.LookupBackdrop(rarity);
        NameLabel.text = name;
        // The record already holds the new level, so 5 shows 4 until the flip. Without a record
        // the text is empty, and the drain, the new number and the burst are left out.
        plate.Label.text = $"{state?.Level - 1}";
        // Must come before QueueSounds, which spaces its sounds by the number of figures.
        WriteLines(lines);
        QueueSounds();
        Show();
        // Puts everything at time 0 at once, instead of leaving the end of an earlier run in view
        // until the next update.
        Animate();
    }

    protected override void OnUpdate()
    {
        if (!IsVisible)
            return;

        AnimationTime += FrameTime.SmoothDelta;
        Animate();
        // Looks only at the front of the queue, so the sounds must be queued in order of time.
        // With three lines they pop at 1.4, 1.6 and 1.8; a tap at 1.35 moves the clock to 1.9, and
        // just the last is recent enough to be heard.
        while (SoundTriggers.TryPeek(out (string SoundName, float Time) next) && next.Time < AnimationTime)
        {
            SoundTriggers.Dequeue();
            if (AnimationTime - next.Time <= SoundWindow)
                SoundManager.Play(next.SoundName);
        }
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
        backdrop.Stretch(),
        new Rays(1150) { Alpha = 0.35f }.CenterAt(270, 420),
        new Icon("ui/glow", 460) { Color = Palette.Hex(0xfff3b0) }.CenterAt(270, 420),
        confetti.CenterAt(270, 350),
        new TitleRibbon("ui/title-ribbon-gold", minWidth: 272) { Zoom = 1.1f }
            .CenterAt(270, 99)
            .Holding(new UILocSheet("popup-strain-upgraded-title", TextStyles.Outlined(26, Tone.Gold.Deep, 5))),
        Subject.CenterAt(264, 564),
        plate.CenterAt(438, 490),
        NameLabel.CenterAt(270, 615).Wide(400),
        CardCountdown.CenterAt(275, 661),
        stats.At(70, 699).Wide(400),
        goOn.CenterAt(270, 895).Holding(new UILocSheet("label-tap-to-go-on", TextStyles.OnDark with { Size = 16 })));

    private void WriteLines(IEnumerable<(Sprite? Icon, string Label, string Value)> lines)
    {
        // A figure's parent is its row, so this removes the icon, name and divider too.
        figures.ForEach(figure => figure.Parent?.DestroyNow());
        figures.Clear();
        foreach ((Sprite? icon, string label, string value) in lines.Take(MostLines))
        {
            var figure = new UILabel(TextStyles.Gain with { Size = 19 }) { text = value };
            stats.AddChild(new Row { Gap = 10, Height = 46 }.Holding(
                new Image(icon).Sized(36),
                new UILabel(TextStyles.Name) { text = label, Align = TextAlign.Left }.Flexible(),
                figure,
                new Divider { Active = figures.Count > 0 }.Pin(Anchor.Top).StretchX()));
            // Added after the row is built, because the divider uses the count to leave out the
            // line above the first row.
            figures.Add(figure);
        }
    }

    private void QueueSounds()
    {
        SoundTriggers.Clear();
        SoundTriggers.Enqueue(("Card-Flip", AppearEndTime));
        SoundTriggers.Enqueue(("Plant-Card-Upgrade", FlipTime));
        for (int i = 0; i < figures.Count; i++)
            SoundTriggers.Enqueue(("Pop-In", CardsDrainEndTime + ((i + 0.5f) * LineSeconds)));
    }

    /// <summary>Goes from 0 to 1 during a part of the animation.</summary>
    private float Progress(float start, float seconds) => Math.Clamp((AnimationTime - start) / seconds, 0, 1);

    private void Animate()
    {
        AnimateSubject(Progress(0, AppearEndTime));

        float flip = Progress(FlipTime - (FlipSeconds / 2), FlipSeconds) * MathF.PI;
        // The width follows the cosine from 1 through 0 back to 1, while the sine swells the plate
        // by up to a quarter at the middle.
        plate.Scale = new Vector2(Math.Abs(MathF.Cos(flip)), 1) * (1 + (0.25f * MathF.Sin(flip)));
        if (record is not null && !hasFlipped)
            DrainCards(record);

        stats.Alpha = Progress(CardsDrainEndTime, LineSeconds / 2);
        // Each line starts when the one before it ends, and the last ends at 1.9, when the button
        // begins to fade in.
        for (int i = 0; i < figures.Count; i++)
            figures[i].Zoom = Ease.OutBack.At(Progress(CardsDrainEndTime + (i * LineSeconds), LineSeconds));
        goOn.Alpha = Progress(StatsAppearEndTime, LineSeconds) * (0.8f + (0.2f * MathF.Sin(AnimationTime * 4)));
    }

    private void DrainCards(CollectibleState state)
    {
        int paid = state.CardsPaidForLevel;
        // Drains from 0.5 to 1.0, ending as the flip starts. Of 20 cards, 10 are left at 0.75;
        // rounding up holds back 0 until the very end.
        int left = (int)MathF.Ceiling(paid * (1 - Progress(AppearEndTime, FlipTime - AppearEndTime - (FlipSeconds / 2))));
        if (left != shownCards)
            CardCountdown.Show(shownCards = left, paid, isGold: true);
        if (AnimationTime < FlipTime)
            return;

        // From here on the bar shows the progress towards the next level, and the flag keeps later
        // frames from writing the drained count over it or repeating the burst.
        hasFlipped = true;
        plate.Label.text = $"{state.Level}";
        CardCountdown.Show(state);
        confetti.Burst();
    }
}
