/*
 * Lays the event store out as one window in which the menu buttons jump to a place in the list
 * instead of swapping pages. A button calls ShowSection, which records and reports the section,
 * shows the popup if it is hidden, and then heads for the matching anchor. OnShow reloads the
 * banner from the live event, so one popup can serve different events.
 */
namespace Greenstack.Game;

/// <summary>
/// The store at an event: its offers, its own boosts and coins, and the usual gems and Elixir, in one long list.
/// </summary>
public sealed class PopupEventStore() : BaseStorePopup(ConsumableBoostType.GrowthMultiplier)
{
    private readonly EventBanner _specialOfferBanner = new(zoom: 1.32f, EventBanner.OnDark);

    /// <summary>
    /// Stays 0, the number of Home, until a section is first asked for.
    /// </summary>
    public int LastTabId { get; private set; }

    public void ShowSection(PopupEventStoreTabs tab) => ShowSection((int)tab);

    public void ShowSection(int id)
    {
        LastTabId = id;
        // An id that the enum doesn't name, such as 1, is reported as an empty string and still
        // goes on to the anchor.
        AnalyticsManager.Send("event_store_section_open", new() { ["Section"] = Enum.GetName((PopupEventStoreTabs)id) ?? "" });
        if (!IsVisible)
            Show();
        // The cast carries the bare number across, so renumbering one enum without the other would
        // send buttons to the wrong section.
        GoToAnchorOnShow((PopupStoreGoToSelection)id);
    }

    public override void OnShow()
    {
        AnalyticsManager.Send("event_store_open");
        base.OnShow();
        if (EventManager.CurrentLocationEventSetting is { } liveEvent)
            _specialOfferBanner.Load(liveEvent, skin => skin.EventStoreBanner);
    }

    protected override Widget Build()
    {
        // A missing event state fails the pattern just as a count of 0 does, so the row is hidden
        // in both cases.
        Row offers = new Row { Gap = 12, Justify = Alignment.Center }.With(new EventStoreOfferList())
            .ShownWhen(static () => EventManager.CurrentLocationEventState is { ActiveOfferCount: > 0 });
        var window = new Window(WindowFrame.EventStore, "event-store-title") { MaxHeight = Screen.Height };
        return Furnish(window, "ui/awning-event", footHeight: 0, _specialOfferBanner.Tall(156), offers, BuildMenu());
    }

    private Grid BuildMenu()
    {
        var menu = new Grid { Columns = 2, Gap = new Vector2(12, 10) };
        return menu.With(new EventStoreMenuResizer(menu)).Holding(
            MenuButton(PopupEventStoreTabs.Boost, "store-tab-boosts", "icons/boost-growth-2")
                .Holding(new StoreBoostsButtonBadge(ConsumableBoostType.GrowthMultiplier)).With(new BoostDooberTarget()),
            MenuButton(PopupEventStoreTabs.Coins, "event-store-coins", "icons/event-coin")
                .Holding(new StoreBoostsButtonBadge(ConsumableBoostType.InstantIncome)),
            MenuButton(PopupEventStoreTabs.Gems, "store-gems", "icons/gem")
                .Holding(new Widget().Sized(98, 52).Pin(Anchor.Right, -4).Holding(new StoreGemsButtonController())),
            MenuButton(PopupEventStoreTabs.Elixir, "store-elixir", "icons/elixir"));
    }

    private TextButton MenuButton(PopupEventStoreTabs section, string textKey, string icon)
    {
        var button = new TextButton(Tone.Violet, textKey, () => ShowSection(section), icon);
        // The icon follows the button's current height at each refresh: a button 80 high gives
        // 51.2, rounded to 51.
        button.OnRefresh = () => button.Icon.Sized(MathF.Round(button.Size.Y * 0.64f));
        return button;
    }
}
