namespace Greenstack.Game;

/// <summary>
/// The frame around the shop: the balances and the ledge above, the main buttons below, banners, offers and tools in the
/// cart's shaft. It only provides the places, and each feature fills its own (<see cref="FeatureSetup.AddToHud"/>). Each part
/// of the top bar is a canvas of its own, so that a screen can lift it above its shade.
/// </summary>
public sealed class HUDController : Singleton<HUDController>
{
    /// <summary>How much of the shop the bars cover.</summary>
    public const float TopBarHeight = 57;

    public const float MainBarHeight = 92;

    public const SortingLayer DefaultSortingLayer = SortingLayer.Hud;
    public const int DefaultSortOrder = 10;
    public const SortingLayer ShowInPopupSortingLayer = SortingLayer.Overlay;
    public const int ShowInPopupSortOrder = OverlayOrder.LiftedHud;

    /// <summary>From the top of the screen to the middle of the balances.</summary>
    private const float BarY = 27.5f;

    /// <summary>Holds the canvases of the top bar.</summary>
    public SceneObject Top { get; } = new("Top");

    public Canvas TopBarBackground { get; } = new();

    public Canvas CashHUD { get; } = new();

    public Canvas IdleIncomeHUD { get; } = new();

    public Canvas GemsHUD { get; } = new();

    public Canvas BudsHUD { get; } = new();

    public Canvas SettingsHUD { get; } = new();

    /// <summary>The cash balance itself, since its pill has no room for a plus.</summary>
    public GameButton AddCoins { get; } = new() { Name = "MoreCash" };

    public GameButton AddElixir { get; } = PlusButton("MoreElixir");

    public GameButton AddGems { get; } = PlusButton("MoreGems");

    public IdleIncomeHUD IncomeButton { get; } = new();

    public GameButton SettingsButton { get; } = new(RoundButton.Violet) { Name = "Settings", TouchMargin = 6 };

    public Ledge Ledge { get; } = new();

    public OfferColumn Offers { get; } = new();

    /// <summary>As large as the screen, for the tools at the foot of the shaft. It stays while the player replants.</summary>
    public Widget TableTools { get; } = new Widget().Stretch();

    /// <summary>How much of the shop the top bar, the ledge and an event's strip cover now.</summary>
    public float CoveredAbove => TopBarHeight + Ledge.CoveredHeight;

    /// <summary>As large as the screen, for controls of normal play. It is hidden while the player replants.</summary>
    public Widget GameplayControls { get; } = GamemodeVisibility.GameplayGroup();

    public MainButton StoreButton { get; } = new("hud/icon-store", "feature-store");

    /// <summary>The same tile, which leads to the event's store during an event.</summary>
    public MainButton EventStoreButton => StoreButton;

    public MainButton GoalsButton { get; } = new("hud/icon-goals", "feature-goals");

    public MainButton MapButton { get; } = new("hud/icon-map", "feature-map");

    public MainButton StrainsButton { get; } = new("hud/icon-strains", "hud-strains");

    public MainButton ManagersButton { get; } = new("hud/icon-managers", "feature-managers");

    public Icon CashDooberTarget { get; } = new("hud/icon-cash", 36);

    public Image GemsDooberTarget { get; } = new("hud/icon-gem");

    public Image BudDooberTarget { get; } = new("hud/icon-elixir");

    public Widget GoalPointDooberTarget => GoalsButton.Icon;

    public Widget ProfitBoostDooberTarget => Ledge.BoostSpot;

    public Widget GrowthBoostDooberTarget => Ledge.EventSpot;

    /// <summary>Where flights without a target end.</summary>
    public Widget BottomLeft { get; } = new Widget().Pin(Anchor.BottomLeft);

    public static void LocationInfoClicked() => PopupPrestige.ShowFor(GameState.CurrentLocationId);

    public void ShowCashOverPopup() => Lift(CashHUD);

    /// <summary>Lifts only the income figure, which is too small to bring the whole backdrop along.</summary>
    public void ShowIdleOverPopup() => SetHUDLayer(IdleIncomeHUD, ShowInPopupSortingLayer, ShowInPopupSortOrder);

    public void ShowBudsOverPopup() => Lift(BudsHUD);

    public void ShowGemsOverPopup() => Lift(GemsHUD);

    public void ShowSettingOverPopup() => Lift(SettingsHUD);

    public void RestoreAllHUD()
    {
        foreach (Canvas bar in (ReadOnlySpan<Canvas>)[CashHUD, IdleIncomeHUD, BudsHUD, GemsHUD, SettingsHUD])
            SetHUDLayer(bar, DefaultSortingLayer, DefaultSortOrder);
        BackDropLayerSet();
    }

    protected override void OnAttach()
    {
        BuildTopBar();
        GameplayControls.Holding(Offers, new Widget().Stretch().With(new AlertBannerController()), Ledge, BuildMainBar());
        Owner.AddChild(new Canvas(DefaultSortingLayer).Holding(GameplayControls, TableTools, BottomLeft));
        Owner.AddChild(Top.Holding(TopBarBackground, CashHUD, IdleIncomeHUD, BudsHUD, GemsHUD, SettingsHUD));
        RestoreAllHUD();
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnPopupStateChanged, OnPopupStateChanged);
        OnPopupStateChanged();
    }

    private static void SetHUDLayer(Canvas canvas, SortingLayer layer, int order)
    {
        canvas.Layer = layer;
        canvas.Order = order;
    }

    private static Label BalanceLabel(SpinValueLabel balance, TextAlign align) =>
        new Label("", TextStyles.Currency) { Align = align }.Tall(28).With(balance);

    private static GameButton PlusButton(string name) =>
        new("hud/btn-plus") { Name = name, TouchMargin = new Edges(60, 12, 8, 12) };

    /// <summary>The pill of a currency that the store sells, with its icon's middle at <paramref name="x"/>.</summary>
    private static void BuildStoreBalance(Canvas canvas, float x, Image icon, SpinValueLabel balance, GameButton plus)
    {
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
            BalanceLabel(new CashBalanceLabel(CashDooberTarget), TextAlign.Left).Wide(61).At(51, BarY, Anchor.Left),
            AddCoins.At(8, 4, 96, 48));
        IdleIncomeHUD.AddChild(IncomeButton.At(166, BarY + 0.5f, Anchor.Right));
        BuildStoreBalance(GemsHUD, 209, GemsDooberTarget, new GemBalanceLabel(), AddGems);
        BuildStoreBalance(BudsHUD, 349, BudDooberTarget, new TokinBalanceLabel(), AddElixir);

        SettingsButton.With(new HUDSettingsButton()).AddChild(new Image("hud/icon-settings").Pin(Anchor.Center, 0, -1.5f));
        SettingsHUD.AddChild(SettingsButton.Wide(46).CenterAt(508, BarY + 2));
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
        if (popup.GetShowCashHUD)
            ShowCashOverPopup();
        if (popup.GetShowIdleCashHUD)
            ShowIdleOverPopup();
        if (popup.GetShowBudsHUD)
            ShowBudsOverPopup();
        if (popup.GetShowGemsHUD)
            ShowGemsOverPopup();
        if (popup.GetShowSettings)
            ShowSettingOverPopup();
    }

    private void Lift(Canvas bar)
    {
        SetHUDLayer(bar, ShowInPopupSortingLayer, ShowInPopupSortOrder);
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
