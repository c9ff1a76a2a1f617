/*
 * Build lays out both faces of the popup together, the parcel list with its footnote and the
 * countdown panel, and HasDeliveries decides which one is visible. OnShow then brings the list and
 * the footnote's text up to date. The pile in the picture follows the state of the slots by
 * itself.
 */
namespace Greenstack.Game;

/// <summary>The courier with the three free deliveries, or with the time until the next ones.</summary>
public sealed class PopupFreeDeliveries : BasePopup
{
    private readonly FreeDeliveryItemList list = new();
    /// <summary>
    /// Has no text until OnShow fills it in, because the sentence contains the cooldown.
    /// </summary>
    private readonly UILocSheet footnote = new(null, TextStyles.Footnote with { Size = 13 }) { Wrap = true };

    public PopupFreeDeliveries() => ShowTopBar();

    public override void OnShow()
    {
        list.Refresh();
        TimeSpan wait = FreeDeliveryManager.Instance.FreeDeliveryCooldownTime.ToDuration();
        // This is the manager's cooldown value; the time left on the running timer is read by the
        // countdown in Build.
        footnote.SetText("popup-deliveries-note", wait.ToReadableStringLong(2));
    }

    protected override Widget Build()
    {
        // Passed as a function, so the label can ask for the time left again instead of keeping
        // the value from Build.
        var countdown = new CountdownLabel(static () => TimerManager.GetTimeLeft(TimerIds.DELIVERY_TIMER), TextStyles.Title);
        Panel waiting = new Panel(Panel.Inset) { Gap = 12, Align = Alignment.Center }.Tall(170).Holding(
            new UILocSheet("popup-deliveries-next", TextStyles.Name),
            new Image("ui/countdown").Sized(190, 62).Holding(countdown));
        return new Window(WindowFrame.Large, "popup-deliveries-title").Holding(
            Picture(),
            new Column { Gap = 10 }.With(list).ShownWhen(HasDeliveries),
            footnote.ShownWhen(HasDeliveries),
            waiting.ShownWhen(static () => !HasDeliveries()));
    }

    /// <summary>
    /// Both faces use this one test, the waiting panel negated, so they can't show together.
    /// </summary>
    private static bool HasDeliveries() => FreeDeliveryManager.Instance.AreDeliveriesAssigned;

    private static Widget Picture()
    {
        var courier = new Puppet("manager-03");
        courier.Play("wave");
        Widget street = new Widget { Clips = true }.Stretch(2).Holding(
            new Image(Stage.Day).Stretch(-8),
            new ColorFill(Palette.Hex(0xf7dcae)).Tall(26).Pin(Anchor.Bottom).StretchX(),
            new Image("outdoor/cloud-1").Wide(74).CenterAt(68, 36),
            new Image("outdoor/cloud-2").Wide(62).CenterAt(380, 52),
            new Widget { Zoom = 1.05f }.CenterAt(156, 140).Holding(new SceneObject().With(courier)),
            Parcel(1, 52).CenterAt(290, 70),
            Parcel(2, 56).CenterAt(318, 114),
            Parcel(3, 70).CenterAt(262, 108));
        // The frame is a sibling of the street, not its child, so the street's clipping doesn't
        // apply to it.
        return new Widget().Tall(152).Holding(street, new Image("ui/picture-frame").Stretch());
    }

    /// <summary>Each parcel in the pile stands for a slot, and disappears once that has been collected.</summary>
    private static Icon Parcel(int slot, float size) => new Icon("icons/parcel", size)
        .ShownWhen(() => GameState.FindOrCreateFreeDeliverySlot(slot) is { IsAssigned: true, HasClaimed: false });
}
