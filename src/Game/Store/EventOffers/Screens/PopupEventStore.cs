namespace Greenstack.Game;

/// <summary>
/// The store at an event: its offers, its own boosts and coins, and the usual gems and Elixir, in one long list.
/// </summary>
public sealed class PopupEventStore : BasePopup
{
    private const float HeadHeight = 64;

    private readonly EventBanner _specialOfferBanner = new(zoom: 1.32f, EventBanner.OnDark);
    private readonly Column shelves = new() { Gap = 18, Padding = new Edges(14, 65, 14, 22) };
    private readonly Widget boosts = StoreBoostList.Section(ConsumableBoostType.GrowthMultiplier);
    private readonly Widget coins = StoreBoostList.Section(ConsumableBoostType.InstantIncome);
    private readonly StoreGemsSection gems = new();
    private readonly StoreElixirSection elixir = new();
    private readonly PopupStoreButtonToAnchor sbta;

    public PopupEventStore()
    {
        ShowTopBar();
        sbta = new PopupStoreButtonToAnchor(new ScrollView(shelves))
        {
            Offset = 55,
            DailyPromotionTransform = shelves,
            BoostTransform = boosts,
            CoinsTransform = coins,
            GemsTransform = gems,
            ElixirTransform = elixir,
        };
    }

    public PopupStoreGoToSelection AnchorSaved { get; private set; } = PopupStoreGoToSelection.none;

    public int LastTabId { get; private set; }

    public void ShowSection(PopupEventStoreTabs tab) => ShowSection((int)tab);

    public void ShowSection(int id)
    {
        LastTabId = id;
        AnalyticsManager.Send("event_store_section_open", new() { ["Section"] = Enum.GetName((PopupEventStoreTabs)id) ?? "" });
        if (!IsVisible)
            Show();
        GoToAnchorOnShow((PopupStoreGoToSelection)id);
    }

    public void GoToAnchor(PopupStoreGoToSelection section) => sbta.GoToAnchor(section);

    /// <summary>Scrolls in the next frame, when the sections of a new screen have filled themselves.</summary>
    public void GoToAnchorOnShow(PopupStoreGoToSelection section)
    {
        AnchorSaved = section;
        StartRoutine(Routine.Delay(Wait.NextFrame, () => GoToAnchor(section)));
    }

    public override void OnShow()
    {
        AnalyticsManager.Send("event_store_open");
        if (EventManager.CurrentLocationEventSetting is { } liveEvent)
            _specialOfferBanner.Load(liveEvent, skin => skin.EventStoreBanner);
    }

    protected override Widget Build()
    {
        Row offers = new Row { Gap = 12, Justify = Alignment.Center }.With(new EventStoreOfferList())
            .ShownWhen(static () => EventManager.CurrentLocationEventState is { ActiveOfferCount: > 0 });
        shelves.Holding(_specialOfferBanner.Tall(156), offers, BuildMenu(), boosts, coins, gems, elixir);
        Owner.Add(new StoreBoostController());
        var window = new Window(WindowFrame.EventStore, "event-store-title") { MaxHeight = Screen.Height };
        window.AddChild(sbta.ListToMove.At(0, HeadHeight, Screen.Width, Screen.Height - HUDController.TopBarHeight - HeadHeight));
        return window.Holding(new Image("ui/awning-event").At(0, HeadHeight - 2), new StoreOfferwallIcon().CenterAt(34, 32));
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
            MenuButton(PopupEventStoreTabs.Elixir, "label-elixir", "icons/elixir"));
    }

    private TextButton MenuButton(PopupEventStoreTabs section, string textKey, string icon)
    {
        var button = new TextButton(Tone.Violet, textKey, () => ShowSection(section), icon);
        button.OnRefresh = () => button.Icon.Sized(MathF.Round(button.Size.Y * 0.64f));
        return button;
    }
}
