/*
 * Shows one delivery slot as a row and lets the player claim it. The look and the visible parts
 * are functions of the slot's present state, while the icon and texts are copied by Refresh. Poll
 * calls Refresh again when the slot holds another delivery than the one last shown. A click leads
 * through OnButtonClick to Collect, which claims the slot and then starts the flights.
 */
namespace Greenstack.Game;

/// <summary>One slot of the deliveries: what it brings, and a button, a clock, a lock or a check.</summary>
public sealed class FreeDeliveryListItem : Panel
{
    private readonly Icon Icon = new(null, 60);
    private readonly UILabel QuantityLabel = new(TextStyles.Figure with { Size = 17 }) { Align = TextAlign.Left };
    private readonly UILocSheet GoalPointQuantityLabel = new(null, TextStyles.OnPaper(14)) { Align = TextAlign.Left };
    private FreeDeliveryState? shownDelivery;

    public FreeDeliveryListItem()
    {
        Height = 82;
        LookSource = () => IsClaimed() ? RowDone : IsReady() ? RowSelected : Row;
        var timeLeft = new CountdownLabel(() => SlotState?.CooldownLeft ?? 0) { ReadableParts = 3 };
        var clock = new Pill(timeLeft, look: Pill.Timer) { MinWidth = 100 };
        // Exactly one of the four marks at the end shows: button, clock, check or lock. The lock
        // is what remains, for example on slot 3 while slot 2 is unclaimed.
        this.Holding(
            Icon.CenterAt(46, 39),
            QuantityLabel.At(88, 28, Anchor.Left).Wide(200),
            new Row { Gap = 5, Children = [new Icon("icons/goal-point", 22), GoalPointQuantityLabel.Flexible()] }
                .At(88, 54, Anchor.Left).Wide(200).ShownWhen(() => !IsClaimed()),
            new UILocSheet("label-collected", TextStyles.OnPaper(14)).At(88, 54, Anchor.Left).ShownWhen(IsClaimed),
            AtEnd(new TextButton(Tone.Green, "label-collect", OnButtonClick).Sized(124, 54), 12, IsReady),
            AtEnd(new GameButton(OnButtonClick).Holding(clock), 12, IsWaiting),
            AtEnd(new Icon("ui/badge-check", 40), 22, IsClaimed),
            AtEnd(new Icon("ui/badge-lock", 36), 24, () => !IsClaimed() && !IsReady() && !IsWaiting()));
    }

    public FreeDeliverySlotState? SlotState { get; set; }

    public void Refresh()
    {
        // Stored before the early return, so that Poll doesn't call Refresh in every frame for an
        // emptied slot.
        shownDelivery = SlotState?.DeliveryState;
        if (SlotState is not { DeliveryState: { } delivery } slot)
            return;
        Icon.Sprite = delivery.IconSprite;
        QuantityLabel.text = delivery.Label;
        GoalPointQuantityLabel.SetText("label-goal-points-gain", delivery.GoalPointDrop);
        if (slot.HasSeen)
            return;
        // Marked before the punch, so each new delivery draws attention once and later refreshes
        // leave the row still.
        slot.MarkAsSeen();
        this.KillTweens();
        // A tween stopped halfway would leave the row at an odd size, from which the next punch
        // would start.
        Zoom = 1;
        this.PunchZoom(0.1f, 0.15f);
    }

    public void OnButtonClick()
    {
        // The clock and the collect button share this handler: during the wait it tells the time
        // left, otherwise it tries to claim.
        if (SlotState is { IsCooldownActive: true } slot)
            OverlayMessageManager.Say("can-collect", TimerManager.Instance.GetTimeLeftFormatted(slot.CooldownTimerId, 2));
        else
            Collect();
    }

    public void Collect()
    {
        // The delivery is kept in a local, because claiming the last slot leads the manager to
        // empty the slot while the flights below still need its contents.
        if (SlotState is not { IsReadyToClaim: true, DeliveryState: { } delivery } slot)
            return;
        slot.Claim();
        // Only loot that comes without an envelope flies from here; crates have no loot drop and
        // are skipped too.
        if (delivery.LootDrop is { LootEntry.ComesInEnvelope: false } drop)
            LootLook.Of(drop).Fly(Icon);
        GoalPointFlight.Start(delivery.GoalPointDrop, delivery.Boost, Icon);
    }

    protected override void Poll()
    {
        base.Poll();
        if (SlotState?.DeliveryState != shownDelivery)
            Refresh();
        Icon.Alpha = IsClaimed() ? 0.55f : 1;
    }

    private static Widget AtEnd(Widget mark, float margin, Func<bool> isShown) =>
        mark.Pin(Anchor.Right, -margin, -1).ShownWhen(isShown);

    private bool IsClaimed() => SlotState is { HasClaimed: true };

    private bool IsReady() => SlotState is { IsReadyToClaim: true };

    private bool IsWaiting() => SlotState is { HasClaimed: false, IsCooldownActive: true };
}
