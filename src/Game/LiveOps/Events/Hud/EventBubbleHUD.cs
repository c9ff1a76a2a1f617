/*
 * Drives one chip that stands for whichever event matters most now. Refresh picks it: the event
 * the player is at, then an ended one with uncollected rewards, then the player's active one, an
 * open one, and the next to come. The clock and the hint read the fields that Refresh sets, and a
 * tap opens either the end popup or the event flow.
 */
namespace Greenstack.Game;

/// <summary>The HUD's chip for events: the time until the next one, the time left in this one, or its waiting crate.</summary>
public sealed class EventBubbleHUD : BaseComponent
{
    private readonly UILocSheet TitleLabel = new("event-hud-title", HudChip.HeadStyle);
    private EventSetting? shown;
    private bool isRewardWaiting;

    public EventBubbleHUD() => Chip = new HudChip("map/badge-event", null, OnClicked) { Name = "Event", Active = false };

    public HudChip Chip { get; }

    public bool IsVisible { get => Chip.Active; set => Chip.Active = value; }

    /// <summary>New players get to see events a little before they can join one.</summary>
    private static bool MayShow => GameStateQuery.LocationUnlockedCount != 1
        || GameState.CurrentCountryState.TotalTablesPurchased >= DefaultSettings.TableCountShowEventIcon;

    public void Refresh()
    {
        EventSetting? here = EventManager.CurrentLocationEventSetting;
        // Looked up only away from events, so that at an event the chip keeps that event's clock
        // even if another one's crate is waiting.
        EventSetting? ended = here is null ? EventManager.EventWithUncollectedRewards?.EventSetting : null;
        shown = here ?? ended ?? EventManager.ActivePlayerEvent?.EventSetting
            ?? EventManager.FirstOpenEvent ?? EventManager.NextAvailableEvent;
        isRewardWaiting = ended is not null;
        IsVisible = shown is not null && MayShow;
        // The chip is already hidden here, so its old picture and title can stay.
        if (shown is null)
            return;
        Chip.Disc.Sprite = shown.EventIcon;
        TitleLabel.TextID = shown.TimeUntilStart > 0 ? "event-hud-upcoming" : "event-hud-title";
        TitleLabel.color = (isRewardWaiting ? HudChip.RewardStyle : HudChip.HeadStyle).Color;
    }

    public void OnClicked()
    {
        if ((EventManager.CurrentLocationEventState ?? EventManager.EventWithUncollectedRewards) is { } record)
            PopupController?.Get<PopupEventEnd>().ShowForEvent(record);
        else
            EventManager.OpenEventFlow();
    }

    protected override void OnAttach()
    {
        // The clock reads the field shown through this closure, so Refresh can switch events
        // without rebuilding the label.
        var clock = new CountdownLabel(
            () => shown is null ? 0 : Math.Max(shown.TimeUntilStart, shown.TimeRemaining), HudChip.FigureStyle);
        Chip.HasReward = () => isRewardWaiting;
        Chip.Words.Holding(
            TitleLabel, clock.ShownWhen(() => !isRewardWaiting), new CollectHint(giftSize: 20).ShownWhen(() => isRewardWaiting));
        Owner.AddChild(Chip);
    }

    protected override void OnEnable() => Refresh();

    /// <summary>
    /// Events start and end by time alone, which no change of location reports, so this polls.
    /// </summary>
    protected override void OnFixedUpdate() => Refresh();
}
