/*
 * Keeps the map's event island in step with the event manager. Poll calls Refresh, which picks one
 * event by priority and sets the tent, the caption and either the collect button or the timer from
 * it. The countdown label reads secondsLeft through a closure, so Refresh only needs to store a
 * new value there.
 */
namespace Greenstack.Game;

/// <summary>
/// The island for live events on the map, with the event that matters to the player now and a button to the trophies.
/// </summary>
public sealed class PopupMapEventIsland : Widget
{
    private readonly PivotPicture tent = new();
    private readonly UILabel eventLabel = new(TextStyles.Outlined(17, Palette.Ink, 4)) { MaxWidth = 200 };
    private readonly CountdownLabel timerLabel;
    private readonly Pill timerRoot;
    private readonly TextButton collect;
    private readonly string islandName = Language.Lookup("event_island");
    private readonly string endsIn = Language.Lookup("ends_in") + " {0}";
    private readonly string startsIn = Language.Lookup("starts_in") + " {0}";
    private double secondsLeft;

    public PopupMapEventIsland()
    {
        timerLabel = new CountdownLabel(() => secondsLeft, TextStyles.Outlined(14, Palette.DarkOutline));
        timerRoot = new Pill(timerLabel.Sized(136, 20), look: Pill.Timer);
        collect = new TextButton(Tone.Gold, null, OnClicked, "icons/gift") { Name = "CollectEvent", TextSize = 17 };
        collect.Caption.text = Language.Lookup("collect").ToUpperInvariant();
        var island = new GameButton(OnClicked) { Name = "EventIsland", PressedZoom = 0.97f };
        // The timer and the collect button take nearly the same spot, which works because Refresh
        // never activates both.
        this.Holding(
            island.Sized(230, 190).CenterAt(0, 0).Holding(
                new PivotPicture("map/island-event").At(115, 89),
                tent.At(115, 95),
                eventLabel.CenterAt(115, 140),
                timerRoot.CenterAt(115, 172),
                collect.Tall(44).CenterAt(115, 176)),
            new RoundButton(RoundButton.Event, "icons/trophy-3", OnTrophyClicked, size: 54)
                .Named("TrophyRoom").CenterAt(-160, 50));
    }

    private static EventManager Events => EventManager.Instance;

    public static void OnClicked() => Events.OpenEventFlow();

    public static void OnTrophyClicked() => PopupController.Required.Create<PopupEventTrophyRoom>().ShowTrophyRoom();

    public void Refresh()
    {
        tent.SetSprite(Events.IsCurrentLocationEvent ? "map/location-event-current" : "map/location-event");
        EventState? ended = Events.EventWithUncollectedRewards;
        EventSetting? running = Events.ActivePlayerEvent?.EventSetting ?? Events.FirstOpenEvent;
        // Uncollected rewards win over a running event, and that wins over the next one to come.
        // If all are null, the caption falls back to the island's own name and the timer is
        // hidden.
        EventSetting? shown = ended?.EventSetting ?? running ?? Events.NextAvailableEvent;

        eventLabel.text = shown?.Title ?? islandName;
        collect.Active = ended is not null;
        timerRoot.Active = ended is null && shown is not null;
        timerLabel.Pattern = running is null ? startsIn : endsIn;
        // A running event counts down to its end, any other to its start: a start at 1000 with the
        // time at 940 gives 60. Without an event the subtraction is null and becomes 0.
        secondsLeft = running?.TimeRemaining ?? (shown?.StartTimestamp - TimeManager.Time) ?? 0;
    }

    protected override void Poll() => Refresh();
}
