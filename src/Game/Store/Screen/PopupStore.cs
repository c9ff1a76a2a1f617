/*
 * Builds the store's screen and keeps its lower bar and its list in step. A tab calls ShowSection,
 * which scrolls by way of AnchorOf and the inherited GoToAnchor, then records and reports the
 * section. In the other direction, each tab asks SectionInView whether it should be golden, so the
 * colour follows the scroll position and not the last click. The Tabs table drives both the bar
 * and this lookup, and its order has to match the list's.
 */
namespace Greenstack.Game;

/// <summary>The store: one long list under an awning, with all sections in it.</summary>
public sealed class PopupStore() : BaseStorePopup(ConsumableBoostType.ProfitMultiplier, new StoreCratesController())
{
    private const float BarHeight = 84;

    /// <summary>A section counts as in view when its heading is this close to where it comes to rest.</summary>
    private const float InViewSlack = 250;

    /// <summary>The buttons of the lower bar, in the order of the list.</summary>
    private static readonly (PopupStoreTabs Section, string Icon, string TextKey)[] Tabs =
    [
        (PopupStoreTabs.DailyDeals, "icons/deal", "store-tab-deals"),
        (PopupStoreTabs.Crates, "goods/crate-2", "store-tab-crates"),
        (PopupStoreTabs.Boosts, "icons/lightning", "store-tab-boosts"),
        (PopupStoreTabs.Gems, "icons/gem", "store-gems"),
        (PopupStoreTabs.Tokins, "icons/elixir", "store-elixir"),
    ];

    private readonly List<string> tabHistory = [];

    public StoreDailyDealsController DailyDeals { get; } = new();

    /// <summary>The sections that were opened, without repetitions in a row.</summary>
    public IReadOnlyList<string> TabHistory => tabHistory;

    /// <summary>
    /// The last entry that the history had before the latest section was opened. Opening Gems,
    /// Crates and Crates again gives Home, Gems and Crates here, while the history ends as Gems,
    /// Crates.
    /// </summary>
    public string LastTabId { get; private set; } = nameof(PopupStoreTabs.Home);

    public override float FootHeight => BarHeight;

    public void ShowSection(PopupStoreTabs tab) => ShowSection(tab.ToString());

    public void ShowSection(string id)
    {
        // Comes first because the list doesn't scroll to a section that isn't active in the scene.
        // An unknown id still opens the store.
        if (!IsVisible)
            Show();
        // Checking against the names also refuses a number such as "3", which Enum.Parse would
        // accept.
        if (!Enum.GetNames<PopupStoreTabs>().Contains(id))
        {
            Log.Warning("Couldn't find settings for section with id: " + id);
            return;
        }

        PopupStoreTabs section = Enum.Parse<PopupStoreTabs>(id);
        SoundManager.Play(GameButton.DefaultSound);
        GoToAnchor(AnchorOf(section));
        if (section == PopupStoreTabs.ManagerCrates)
        {
            Owner.FindBelow<StoreCratesController>()?.ScrollToManagerCrates();
            // Recorded as Crates, since both share one anchor and one tab; going from one to the
            // other adds nothing to the history.
            id = nameof(PopupStoreTabs.Crates);
        }

        LastTabId = tabHistory.LastOrDefault(nameof(PopupStoreTabs.Home));
        if (LastTabId != id)
            tabHistory.Add(id);
        AnalyticsManager.Send("store_section_open", new() { ["Section"] = id });
    }

    public override void OnShow()
    {
        AnalyticsManager.Send("store_open");
        base.OnShow();
    }

    protected override Widget Build() =>
        Furnish(new Window(WindowFrame.Full, "feature-store"), "ui/awning", BarHeight, new FeaturedDealCard(), DailyDeals)
            .Holding(IAPProfitBoostHUD.IconForScreen().CenterAt(94, 34), BuildBar());

    /// <summary>
    /// Home and DailyDeals take the last case, whose anchor is the whole list and so its top.
    /// </summary>
    private static PopupStoreGoToSelection AnchorOf(PopupStoreTabs section) => section switch
    {
        PopupStoreTabs.Crates or PopupStoreTabs.ManagerCrates => PopupStoreGoToSelection.Chest,
        PopupStoreTabs.Boosts => PopupStoreGoToSelection.Boost,
        PopupStoreTabs.Gems => PopupStoreGoToSelection.Gems,
        PopupStoreTabs.Tokins => PopupStoreGoToSelection.Elixir,
        PopupStoreTabs.Cash => PopupStoreGoToSelection.Coins,
        _ => PopupStoreGoToSelection.DailyPromotion,
    };

    /// <summary>
    /// Walks up from the lowest tab and takes the first whose section has been reached; the top one
    /// is the fallback and needs no test. With a slack of 250, a section that rests at scroll 1000
    /// counts from 750, or from 1 short of the list's end if that comes sooner. Cash has no tab, so
    /// Boosts stays golden there until Gems is near.
    /// </summary>
    private PopupStoreTabs SectionInView()
    {
        int index = Tabs.Length - 1;
        while (index > 0 && !ButtonToAnchor.HasReached(AnchorOf(Tabs[index].Section), InViewSlack))
            index--;
        return Tabs[index].Section;
    }

    private Grid BuildBar()
    {
        var bar = new Grid { Gap = new Vector2(8, 0), Padding = new Edges(5, 9, 5, 7), CatchesPointer = true };
        bar.Sized(Screen.Width, BarHeight).Pin(Anchor.Bottom)
            .Add(new StoreMenuResizer(bar) { ColumnCount = Tabs.Length, RowCount = 1 });
        bar.AddChild(new Image("hud/nav-bar").Pin(Anchor.Bottom, 0, HUDController.MainBarHeight - BarHeight));
        foreach ((PopupStoreTabs section, string icon, string textKey) in Tabs)
        {
            var tab = new StoreTab(icon, textKey, () => ShowSection(section), () => SectionInView() == section);
            Decorate(bar.AddChild(tab), section);
        }

        return bar;
    }

    private static void Decorate(StoreTab tab, PopupStoreTabs section)
    {
        switch (section)
        {
            case PopupStoreTabs.DailyDeals:
                tab.AddChild(new Badge(static () => DailyDealManager.Instance.HasFreeDailyDeal));
                break;
            case PopupStoreTabs.Crates:
                tab.Add(new CrateDooberTarget());
                tab.AddChild(new StoreChestsButtonBadge());
                break;
            case PopupStoreTabs.Boosts:
                tab.Add(new BoostDooberTarget());
                // This tab's badge covers both kinds, as instant income has a section in the list
                // but no tab of its own.
                tab.AddChild(new StoreBoostsButtonBadge(ConsumableBoostType.ProfitMultiplier, ConsumableBoostType.InstantIncome));
                break;
            case PopupStoreTabs.Gems:
                tab.AddChild(new StoreGemsButtonController());
                break;
        }
    }
}
