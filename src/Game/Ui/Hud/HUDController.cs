namespace Greenstack.Game;

/// <summary>
/// The frame around the shop: the balances above, the main buttons below, banners and side buttons at the edges.
/// Each part of the top bar is a canvas of its own, so that a screen can have it lifted above its shade.
/// </summary>
public sealed class HUDController : Singleton<HUDController>
{
    /// <summary>How much of the shop the bars cover.</summary>
    public const float TopBarHeight = 57;

    public const float MainBarHeight = 92;

    private const SortingLayer DefaultSortingLayer = SortingLayer.Hud;
    private const int DefaultSortOrder = 10;
    private const SortingLayer ShowInPopupSortingLayer = SortingLayer.Overlay;
    private const int ShowInPopupSortOrder = OverlayOrder.LiftedHud;

    /// <summary>From the top of the screen to the middle of the balances.</summary>
    private const float BarY = 27.5f;

    public Canvas TopBarBackground { get; } = new();

    public Canvas CashHUD { get; } = new();

    public Canvas IdleIncomeHUD { get; } = new();

    public Canvas GemsHUD { get; } = new();

    public Canvas BudsHUD { get; } = new();

    public Canvas SettingsHUD { get; } = new();

    /// <summary>As large as the screen, for controls of normal play: it is gone while the player replants.</summary>
    public Widget GameplayControls { get; } = GamemodeVisibility.GameplayGroup();

    public MainButton StoreButton { get; } = MainButton.Announcing(Feature.Store, "hud/icon-store");

    public MainButton GoalsButton { get; } = MainButton.Announcing(Feature.Goals, "hud/icon-goals");

    public MainButton MapButton { get; } = MainButton.Announcing(Feature.Map, "hud/icon-map");

    public MainButton StrainsButton { get; } = new("hud/icon-strains", "hud-strains");

    public MainButton ManagersButton { get; } = MainButton.Announcing(Feature.Managers, "hud/icon-managers");

    public Icon CashDooberTarget { get; } = new("hud/icon-cash", 36);

    public Image GemsDooberTarget { get; } = new("hud/icon-gem");

    public Image BudDooberTarget { get; } = new("hud/icon-elixir");

    public Widget StoreDooberTarget => StoreButton.Icon;

    public Widget GoalPointDooberTarget => GoalsButton.Icon;

    public Widget StrainDooberTarget => StrainsButton.Icon;

    /// <summary>Where flights end that have no target.</summary>
    public Widget BottomLeft { get; } = new Widget().Pin(Anchor.BottomLeft);

    public void RestoreAllHUD()
    {
        foreach (Canvas bar in (ReadOnlySpan<Canvas>)[CashHUD, IdleIncomeHUD, BudsHUD, GemsHUD, SettingsHUD])
            SetHUDLayer(bar, DefaultSortingLayer, DefaultSortOrder);
        BackDropLayerSet();
    }

    protected override void OnAttach()
    {
        BuildTopBar();
        StrainsButton.Add(new StrainsButtonController(StrainsButton));
        Column sidebar = new Column { Gap = 5 }.Pin(Anchor.TopRight, -37, 73, Anchor.Top).With(new SidebarManager());
        GameplayControls.Holding(new Widget().Stretch().With(new AlertBannerController()), sidebar, BuildMainBar());
        Widget tableTools = new Widget().Stretch().With(new ButtonGrowUpgradeOption()).With(new ReplantButtonController());
        Owner.AddChild(new Canvas(DefaultSortingLayer).Holding(GameplayControls, tableTools, BottomLeft));
        foreach (Canvas bar in (ReadOnlySpan<Canvas>)[TopBarBackground, CashHUD, IdleIncomeHUD, GemsHUD, BudsHUD, SettingsHUD])
            Owner.AddChild(bar);
        RestoreAllHUD();
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnPopupStateChanged, OnPopupStateChanged);
        OnPopupStateChanged();
    }

    private static void SetHUDLayer(Canvas canvas, SortingLayer layer, int order) =>
        (canvas.Layer, canvas.Order) = (layer, order);

    private static Label BalanceLabel(SpinValueLabel balance, TextAlign align) =>
        new Label("", TextStyles.Currency) { Align = align }.Tall(28).With(balance);

    /// <summary>The pill of a currency that the store sells, with its icon's middle at <paramref name="x"/>.</summary>
    private static void BuildStoreBalance(Canvas canvas, float x, Image icon, SpinValueLabel balance, string buttonName)
    {
        var plus = new GameButton("hud/btn-plus", () => ComingSoon.Show(Feature.Store))
        {
            Name = buttonName,
            TouchMargin = new Edges(60, 12, 8, 12),
        };
        canvas.Holding(
            new Image("hud/pill").CenterAt(x + 40, BarY + 0.5f),
            icon.CenterAt(x + 0.5f, BarY + 0.5f),
            BalanceLabel(balance, TextAlign.Center).Wide(52).CenterAt(x + 46, BarY),
            plus.CenterAt(x + 95, BarY + 0.5f));
    }

    private void BuildTopBar()
    {
        TopBarBackground.Holding(
            new Image("hud/top-bar").At(0, 0),
            new Widget { CatchesPointer = true }.At(0, 0, Screen.Width, TopBarHeight));
        CashHUD.Holding(
            new Image("hud/pill-wide").CenterAt(94, BarY + 0.5f),
            CashDooberTarget.CenterAt(30, BarY + 1),
            BalanceLabel(new CashBalanceLabel(CashDooberTarget), TextAlign.Left).Wide(61).At(51, BarY, Anchor.Left));
        IdleIncomeHUD.AddChild(new IdleIncomeHUD().At(166, BarY + 0.5f, Anchor.Right));
        BuildStoreBalance(GemsHUD, 209, GemsDooberTarget, new GemBalanceLabel(), "MoreGems");
        BuildStoreBalance(BudsHUD, 349, BudDooberTarget, new TokinBalanceLabel(), "MoreElixir");

        var settings = new GameButton(RoundButton.Violet) { TouchMargin = 6, Components = [new HUDSettingsButton()] };
        settings.AddChild(new Image("hud/icon-settings").Pin(Anchor.Center, 0, -1.5f));
        SettingsHUD.AddChild(settings.Named("Settings").Wide(46).CenterAt(508, BarY + 2));
    }

    private Widget BuildMainBar()
    {
        Widget bar = new Widget { CatchesPointer = true }.Sized(Screen.Width, MainBarHeight).Pin(Anchor.Bottom);
        bar.AddChild(new Image("hud/nav-bar").Pin(Anchor.Bottom));
        MainButton[] buttons = [StoreButton, GoalsButton, MapButton, StrainsButton, ManagersButton];
        for (int i = 0; i < buttons.Length; i++)
            bar.AddChild(buttons[i].CenterAt((i + 0.5f) * Screen.Width / buttons.Length, 48));
        return bar;
    }

    private void OnPopupStateChanged()
    {
        RestoreAllHUD();
        if (PopupController?.TopMostPopup is not { } popup)
            return;
        LiftIf(popup.GetShowCashHUD, CashHUD);
        LiftIf(popup.GetShowIdleCashHUD, IdleIncomeHUD);
        LiftIf(popup.GetShowBudsHUD, BudsHUD);
        LiftIf(popup.GetShowGemsHUD, GemsHUD);
        LiftIf(popup.GetShowSettings, SettingsHUD);
    }

    private void LiftIf(bool isWanted, Canvas bar)
    {
        if (!isWanted)
            return;
        SetHUDLayer(bar, ShowInPopupSortingLayer, ShowInPopupSortOrder);

        // The income figure alone is too small to bring the whole backdrop with it.
        if (bar != IdleIncomeHUD)
            BackDropLayerSet();
    }

    private void BackDropLayerSet()
    {
        if (CashHUD.Layer == DefaultSortingLayer && IdleIncomeHUD.Layer == CashHUD.Layer && BudsHUD.Layer == CashHUD.Layer)
            SetHUDLayer(TopBarBackground, DefaultSortingLayer, DefaultSortOrder - 1);
        else
            SetHUDLayer(TopBarBackground, ShowInPopupSortingLayer, ShowInPopupSortOrder - 1);
    }
}
