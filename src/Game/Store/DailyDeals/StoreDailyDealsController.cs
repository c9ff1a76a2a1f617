/*
 * Lays out the daily deals as a heading, a countdown with a refresh button priced in gems, and a
 * grid of tiles. The button calls RefreshOffers, which buys a new rotation from DailyDealManager
 * and, if that succeeds, refills List and flips its tiles. A refused purchase leaves the tiles as
 * they are and shows a message.
 */
namespace Greenstack.Game;

/// <summary>The store's daily deals: their heading, the countdown with the paid refresh, and the tiles.</summary>
public sealed class StoreDailyDealsController : Column
{
    private const float FlipStagger = 0.05f;

    public StoreDailyDealsController()
    {
        Gap = 18;
        var timer =
            new CountdownLabel(static () => TimerManager.Instance.GetTimeLeft(TimerIds.DAILY_DEALS)) { ReadableParts = 2 };
        var refresh = new GemButton(static () => DailyDealManager.RefreshCost, RefreshOffers, "store-refresh") { TextSize = 18 };
        Row head = new Row { Gap = 12 }.Holding(
            new UILocSheet("store-new-deals-in", TextStyles.OnDark),
            new Pill(timer, look: Pill.Timer).Wide(112),
            new Spacer(),
            refresh.Sized(176, 46));
        this.Holding(
            new Section("store-daily-deals"),
            new Panel(Panel.InsetViolet) { Padding = new Edges(16, 7, 8, 6) }.Holding(head),
            StoreTile.Grid(212, 22).With(List));
    }

    public StoreDailyDealList List { get; } = new();

    public void RefreshOffers()
    {
        if (!DailyDealManager.Instance.TryBuyRotation())
        {
            OverlayMessageManager.Say("not-enough-gems");
            return;
        }

        List.Refresh();
        SoundManager.Play("Card-Flip");
        foreach (StoreDailyDealSlot tile in List.currentDisplayItems)
        {
            tile.KillTweens();
            // Width 0 at full height, so that the tile opens sideways like a turned card. The tile
            // at sibling index 3 starts after 0.05 * 3 = 0.15.
            tile.Scale = Vector2.UnitY;
            tile.TweenScale(Vector2.One, 0.25f).Delayed(FlipStagger * tile.SiblingIndex).Eased(Ease.OutBack);
        }
    }
}
