/*
 * Draws one goal slot and lets the player claim its goal or ask for another. The list sets
 * SlotState and calls Refresh, and Poll repeats that call, so the row follows its slot without
 * events. Refresh chooses between three overlapping panels and has Describe rewrite the texts only
 * when the goal has changed. Collect claims through the goal manager and starts the reward
 * flights, while SkipGoal hands over to the open goals popup, which sets IsAdLoading here once the
 * player confirms.
 */
namespace Greenstack.Game;

/// <summary>One goal slot: its goal with progress and rewards, its cooldown, or the wait for a video.</summary>
public sealed class PopupGoalsListItem : Widget
{
    private const float WordsX = 104;

    private static readonly TextStyle TitleStyle = TextStyles.Name with { Weight = FontWeight.Bold };
    private static readonly TextStyle RewardStyle = TextStyles.Figure with { Size = 15.5f };
    private static readonly TextStyle WaitingStyle = TextStyles.Name with { Size = 16, Color = Palette.Hex(0x96795f) };
    private static readonly Color AdvisorColor = Palette.Hex(0xb0400f);

    private readonly Image ActiveRoot = new(Panel.Row);
    private readonly Icon GoalIcon = new(null, 60);
    private readonly UILabel GoalTitleLabel = new(TitleStyle);
    private readonly UILabel SubTitleLabel = new(TextStyles.Small with { Size = 13, Color = AdvisorColor });
    private readonly Bar ProgressFill = new(Tone.Green);
    private readonly UILabel Reward1Label = new(RewardStyle) { Padding = new Edges(0, 0, 10, 0) };
    private readonly Icon Reward2Icon = new(null, 29);
    private readonly UILabel Reward2Label = new(RewardStyle) { Align = TextAlign.Left };
    private readonly Row rewards = new() { Gap = 4 };
    private readonly Image ReadyToCollectRoot = new("ui/badge-check");
    private readonly NumberLabel ProgressLabel;
    private readonly Panel CooldownRoot;
    private readonly Panel AdLoading;
    private readonly ParticleEmitter sparks = new(new ParticleStyle { Sprites = ["ui/spark"], Burst = 5, Zoom = (0.4f, 0.7f) });
    /// <summary>
    /// The goal that Describe last wrote out. Refresh compares against it, and the progress label
    /// reads its value and text from it.
    /// </summary>
    private GoalState? shownGoal;

    public PopupGoalsListItem()
    {
        Height = 124;
        ProgressLabel = new NumberLabel(() => shownGoal?.CurrentValue ?? 0, _ => shownGoal?.ProgressText ?? "", Bar.TextStyle);
        // The button's own click sound is off because Collect plays a sound, and only when the
        // claim succeeds.
        CollectButton = new TextButton(Tone.Green, "label-collect", Collect) { ClickSound = null };
        RefreshButton = new ColorButton(Tone.Blue, SkipGoal)
        {
            Name = "ReplaceGoal",
            GreyWhen = static () => !MainGameGoalManager.Instance.CanReplaceGoal,
        };
        RefreshButton.Holding(
            new Icon("ui/sym-refresh", 32).Pin(Anchor.Center, 0, -3),
            new Icon("ui/sym-ad", 24).Pin(Anchor.TopRight, -8, 4, Anchor.Center));
        var clock = new Pill(new CountdownLabel(() => SlotState?.CooldownTimeLeft ?? 0), look: Pill.Timer) { Width = 116 };
        CooldownRoot = Waiting(new UILocSheet("goal-next-in", WaitingStyle), clock);
        AdLoading = Waiting(new Spinner(44), new UILocSheet("goal-video-loading", WaitingStyle));
        this.Holding(BuildGoal(), CooldownRoot, AdLoading, new Widget().With(sparks).CenterAt(374, 74));
    }

    public GoalSlotState? SlotState { get; set; }

    public TextButton CollectButton { get; }

    public ColorButton RefreshButton { get; }

    public bool IsAdLoading { get; private set; }

    /// <summary>
    /// Only sets the flag; the panels change at the next Refresh, which Poll brings about.
    /// </summary>
    public void SetADLoading(bool enable) => IsAdLoading = enable;

    public void Refresh()
    {
        if (SlotState is not { } slot)
            return;
        // These three conditions exclude one another: the wait for a video wins, then an assigned
        // goal, then the cooldown.
        AdLoading.Active = IsAdLoading;
        ActiveRoot.Active = slot.IsAssigned && !IsAdLoading;
        CooldownRoot.Active = !slot.IsAssigned && !IsAdLoading;
        if (slot.GoalState is not { } goal)
            return;

        // Refresh runs on every poll, so the texts, icon and loot look are redone only for a
        // different goal.
        if (goal != shownGoal)
            Describe(goal);
        bool isReady = slot.IsReadyToClaim;
        ActiveRoot.SetSprite(isReady ? Panel.RowSelected : Panel.Row);
        ReadyToCollectRoot.Active = isReady;
        CollectButton.Active = isReady;
        // This button and the collect button never show together, which lets them share the right
        // edge. An advisor goal can't be replaced, so it has no button until it is ready.
        RefreshButton.Active = !isReady && !goal.IsAdvisorGoal;
        // MoveGoalObjs switches the bar between 202 and 260 wide, and the rewards below take
        // whichever width it has now.
        rewards.Width = ProgressFill.Width;
        ProgressFill.Share = goal.Progress;
        // The slot is marked before the bounce is queued, so that the next poll doesn't queue
        // another. The delay grows with the slot's index, so new goals bounce in turn: index 0
        // after 0.15 s, index 2 after 0.35 s.
        if (!slot.HasSeen)
        {
            slot.MarkAsSeen();
            Tweens.Sequence(this).AppendInterval(0.15f + (slot.Index * 0.1f)).AppendCallback(Bounce);
        }
    }

    public void SkipGoal()
    {
        // The popup owns the video request and the confirmation, so without a visible goals popup
        // this does nothing.
        if (SlotState is { } slot)
            PopupController.Visible<PopupGoals>()?.PromptReplaceGoal(slot, this);
    }

    public void Collect()
    {
        // The goal is taken from the slot before ClaimGoal runs, so the flights below show the
        // claimed goal whatever the slot holds afterwards. A failed claim ends here, without sound
        // or flight.
        if (SlotState is not { GoalState: { } goal } slot || !MainGameGoalManager.Instance.ClaimGoal(slot))
            return;
        // A resource card gets a flight of its own, whereas a boost card travels with the goal
        // points below.
        if (goal.LootDrop is { LootEntry.IsResourceCard: true } drop)
            LootLook.Of(drop).Fly(Vector2.Zero);
        SoundManager.Play("Quest-Reward");
        GoalPointFlight.Start(goal.GoalPointDrop, BoostOf(goal), ActiveRoot, Celebrate);
    }

    protected override void Poll() => Refresh();

    /// <summary>
    /// Gives null for a goal without loot and for loot that isn't a boost card; Describe then shows
    /// the loot's amount instead.
    /// </summary>
    private static ConsumableBoostSetting? BoostOf(GoalState goal) =>
        goal.LootDrop?.LootEntry is { IsBoostCard: true } row ? row.BoostSetting : null;

    /// <summary>
    /// The panel starts inactive, so neither wait shows before Refresh has a slot to choose by.
    /// </summary>
    private static Panel Waiting(Widget above, Widget below) =>
        new Panel(Panel.Inset) { Gap = 10, Align = Alignment.Center, Active = false }.Holding(above, below).Stretch();

    private void Celebrate()
    {
        // A refresh of the list destroys its rows, so this one may be gone by the time the flight
        // calls back.
        if (!IsAlive)
            return;
        Bounce();
        sparks.Play();
    }

    private Image BuildGoal()
    {
        // The bar leaves room for the wider of the two buttons.
        Widget shortBar = new Widget().At(WordsX, 45, 202, 28);
        // The bar ends at 104 + 202 = 306 when short, clear of the collect button at 315, and at
        // 104 + 260 = 364 when long, clear of the replace button at 375.
        Widget longBar = new Widget().At(WordsX, 45, 260, 28);
        // The two bar widgets are empty and only mark places. MoveGoalObjs copies the short one's
        // layout while the collect button is active, which requires that both stay siblings of
        // ProgressFill under ActiveRoot.
        ProgressFill.Holding(ProgressLabel).With(new MoveGoalObjs(shortBar, longBar, CollectButton));
        return ActiveRoot.Stretch().Holding(
            new Image(Panel.Inset).At(12, 14, 82, 92),
            GoalIcon.CenterAt(53, 60),
            ReadyToCollectRoot.CenterAt(82, 21),
            new Row { Gap = 8 }.Holding(GoalTitleLabel, SubTitleLabel).At(WordsX, 14, 328, 26),
            shortBar,
            longBar,
            ProgressFill.At(WordsX, 45, 202, 28),
            rewards.Holding(new Icon(GoalLook.PointIcon, 29), Reward1Label, Reward2Icon, Reward2Label).At(WordsX, 78),
            CollectButton.At(315, 46, 118, 60),
            RefreshButton.At(375, 46, 58, 60));
    }

    private void Describe(GoalState goal)
    {
        shownGoal = goal;
        GoalIcon.Active = !goal.IsAdvisorGoal;
        GoalIcon.ShowGoal(goal);
        GoalTitleLabel.text = goal.Description;
        GoalTitleLabel.color = goal.IsAdvisorGoal ? AdvisorColor : Palette.Text;
        SubTitleLabel.text = goal.GoalSetting?.Subtitle;
        SubTitleLabel.Active = SubTitleLabel.text.Length > 0;
        // The label's formatter ignores the number and reads shownGoal, so the text must be redone
        // even if the new goal has the same current value.
        ProgressLabel.Reformat();
        Reward1Label.text = $"{goal.GoalPointDrop}";

        LootLook? look = goal.LootDrop is { LootEntry: not null } drop ? LootLook.Of(drop) : null;
        Reward2Icon.Sprite = look?.Icon;
        // A boost card is described in words; other loot shows its amount.
        Reward2Label.text = BoostOf(goal)?.ShortDescription ?? look?.Amount;
        // As Describe runs only on a change of goal, this is logged once for a goal rather than on
        // every poll.
        if (look is null)
            Log.Error($"GoalListIem has invalid LootDrop, index: {SlotState?.Index}");
    }

    private void Bounce() => ActiveRoot.PunchScale(new Vector2(0.1f, 0.2f), 0.2f).Eased(Ease.OutBounce);
}
