/*
 * Shows the next gift in a large panel above the grid of days. Build lays out widgets that get
 * their content when OnShow calls RefreshItems, which also remembers the day index. Collecting a
 * gift moves that index on; OnUpdate notices and fills the list and the panel again, so the tile
 * needn't know about the popup.
 */
namespace Greenstack.Game;

/// <summary>The calendar of daily gifts: the next one, and below it all thirty at a glance.</summary>
public sealed class PopupDailyRewards : BasePopup
{
    private readonly DailyRewardsList RewardsList = new();
    private readonly Icon nextIcon = new(null, 100);
    private readonly UILabel nextDay = new(TextStyles.OnDark with { Size = 17 }) { Align = TextAlign.Left };
    private readonly UILabel nextGift = new(TextStyles.Title) { Align = TextAlign.Left };
    private int shownDay;

    public PopupDailyRewards() => ShowTopBar();

    public static long timeUntilReward => DailyRewardCalendar.SecondsLeft;

    /// <summary>
    /// Passes the click on to the tile of the next day, so that button and tile share one way to
    /// pay, refuse and animate. Without such a tile nothing happens.
    /// </summary>
    public void CollectButtonClicked() =>
        RewardsList.currentDisplayItems.FirstOrDefault(day => day.IsNextReward)?.DailyRewardClicked();

    public void RefreshItems()
    {
        RewardsList.Refresh();
        shownDay = GameState.GetDailyRewardIndex;
        DailyRewardSetting? next = DailyRewardCalendar.NextReward;
        nextIcon.Sprite = next?.IconSprite;
        nextDay.text = next?.DayLabel;
        nextGift.text = next?.RewardLabel;
    }

    public override void OnShow() => RefreshItems();

    protected override void OnUpdate()
    {
        if (shownDay == GameState.GetDailyRewardIndex)
            return;
        // This stores the new index in shownDay, so the icon pops once per change and not in every
        // frame.
        RefreshItems();
        nextIcon.TweenZoom(1, 0.3f).From(0.4f).Eased(Ease.OutBack);
    }

    protected override Widget Build()
    {
        var TimeUntilNext = new CountdownLabel(static () => timeUntilReward) { ReadableParts = 3, EndedID = "label-ready" };
        var collect = new TextButton(Tone.Green, "label-collect", CollectButtonClicked)
        {
            TextSize = 22,
            ClickSound = null,
            GreyWhen = static () => !DailyRewardCalendar.HasTimerExpired,
        };
        // The bar fills as the wait runs down: with 43100 of 86200 seconds left it stands at 0.5.
        // Without the cast to float, the division would drop the fraction and give 0 there.
        Image next = new Image("ui/offer").At(14, 83, 512, 140).Holding(
            new Widget { Clips = true }.Stretch(8).Holding(new Rays(340) { Alpha = 0.4f }.CenterAt(80, 60)),
            nextIcon.CenterAt(88, 68),
            nextDay.At(166, 36, Anchor.Left).Wide(170),
            nextGift.At(166, 66, Anchor.Left).Wide(172),
            new Bar(Tone.Gold, static () => 1 - ((float)timeUntilReward / DailyRewardCalendar.SecondsBetweenGifts))
                .At(166, 90).Wide(162).Holding(TimeUntilNext),
            collect.At(346, 36, 148, 64));
        var days = new Grid { Columns = 5, CellSize = new Vector2(96, 104), Gap = new Vector2(8, 5) };
        return new Window(WindowFrame.Full, "popup-daily-title").Holding(next, days.At(14, 244).With(RewardsList));
    }
}
