/*
 * Shows one row of the gift calendar as a tile, and collects the gift when clicked. Show stores
 * the row and fills in the labels and the icon, then Refresh picks the tile and badge by
 * DayStatus, which is worked out anew from the saved day index and the gift timer. Poll compares
 * that with the status last drawn, so the tile restyles itself when the timer runs out or the gift
 * is collected.
 */
namespace Greenstack.Game;

/// <summary>One day of the calendar.</summary>
public sealed class DailyRewardItem : GameButton
{
    private readonly UILabel DayLabel = new(TextStyles.OnPaper(12.5f, FontWeight.Bold)) { Align = TextAlign.Left, MinSize = 10 };
    private readonly UILabel RewardLabel =
        new(TextStyles.OnPaper(13, FontWeight.SemiBold) with { LineSpacing = 1 }) { Wrap = true, MinSize = 10 };
    private readonly Icon Icon = new(null, 54);
    private readonly Widget contents = new();
    private readonly Icon mark = new(null, 24);
    private Status? shownStatus;

    public DailyRewardItem()
        : base(Panel.Tile)
    {
        ClickSound = null;
        Clicked += DailyRewardClicked;
        contents.Stretch().Holding(
            DayLabel.At(10, 14, Anchor.Left).Wide(58), Icon.CenterAt(48, 45), RewardLabel.CenterAt(48, 81).Sized(86, 28));
        this.Holding(contents, mark.CenterAt(81, 14));
    }

    public enum Status
    {
        Uncollected,
        Waiting,
        Ready,
        Collected,
    }

    public DailyRewardSetting? RewardSetting { get; private set; }

    public bool IsNextReward => RewardSetting?.Day == LiveState.Required.GetDailyRewardIndex;

    public bool CanCollectReward => IsNextReward && DailyRewardCalendar.HasTimerExpired;

    public Status DayStatus
    {
        get
        {
            if (IsNextReward)
                return CanCollectReward ? Status.Ready : Status.Waiting;
            // With index 5 in the save, day 3 is Collected and day 8 Uncollected. A tile without a
            // row compares as null, so it too ends up Uncollected.
            return RewardSetting?.Day < LiveState.Required.GetDailyRewardIndex ? Status.Collected : Status.Uncollected;
        }
    }

    public void Show(DailyRewardSetting day)
    {
        RewardSetting = day;
        Name = day.Key;
        DayLabel.text = day.DayLabel;
        RewardLabel.text = day.RewardLabel;
        Icon.Sprite = day.IconSprite;
        // A boost's icon fills its square, whereas packs and crates have room around them.
        Icon.Sized(day.Boost is null ? 56 : 44);
        Refresh();
    }

    public void Refresh()
    {
        shownStatus = DayStatus;
        (string tile, string? badge) = shownStatus switch
        {
            Status.Ready => (Panel.TileGold, "ui/badge-alert"),
            Status.Waiting => (Panel.TileGold, "icons/clock"),
            Status.Collected => (Panel.TileGrey, "ui/badge-check"),
            _ => (Panel.Tile, null),
        };
        SetSprite(tile);
        mark.Sprite = badge is null ? null : SpriteCatalog.Current.Get(badge);
        contents.Alpha = shownStatus == Status.Collected ? 0.55f : 1;
    }

    public void DailyRewardClicked()
    {
        // Only the next day goes on to be paid. The message for the others tells a past day from
        // one still to come.
        if (!IsNextReward)
        {
            OverlayMessageManager.Say(DayStatus == Status.Collected ? "already-collected" : "cant-collect");
            return;
        }
        // TryCollect has paid and moved the index on by the time it returns a row, so this tile no
        // longer counts as the next one and Poll will swap its badge.
        if (DailyRewardCalendar.TryCollect() is { } day)
        {
            LetFly(day);
            mark.TweenZoom(1, 0.25f).From(1.6f).Eased(Ease.InQuad);
        }
        else
        {
            OverlayMessageManager.Say("can-collect", TimeSpan.FromSeconds(DailyRewardCalendar.SecondsLeft).ToReadableString(3));
        }
        SoundManager.Play("Daily-Reward");
    }

    protected override void Poll()
    {
        if (DayStatus != shownStatus)
            Refresh();
        // The sine swings the zoom between 0.98 and 1.10 while the gift is ready; in the other
        // states it goes back to 1.
        Icon.Zoom = shownStatus == Status.Ready ? 1.04f + (0.06f * (float)Math.Sin(FrameTime.RealNow * 5)) : 1;
    }

    /// <summary>
    /// Just the visual effect, as the gift is already paid. A crate matches no branch, so nothing
    /// flies for it.
    /// </summary>
    private void LetFly(DailyRewardSetting day)
    {
        if (day.Boost is { } boost)
            DooberController.Instance?.DropBoostSingle(boost.IconSprite, Icon);
        else if (day.RewardType == RewardDropTypes.Buds)
            DooberController.Instance?.DropTokins(day.Quantity, Icon);
        else if (day.RewardType == RewardDropTypes.Gems)
            DooberController.Instance?.DropGems(day.Quantity, Icon);
    }
}
