/*
 * Runs the cheat panel: Install adds the controller to the world's root, OnUpdate watches the key,
 * and the first ToggleDebug builds the canvas with its tabs and pages. The canvas is then kept and
 * only switched on and off, so the chosen tab and the contents of fields survive closing. The
 * controller's owner stays active meanwhile, which keeps the key and running routines alive until
 * HideCheat.
 */
namespace Greenstack.Game;

/// <summary>The tester's panel, opened and closed with F2 over any scene. It is only installed in developer mode.</summary>
public sealed class CheatController : Singleton<CheatController>
{
    /// <summary>
    /// Matched by index with the pages in Build, so both lists must keep the same order and length.
    /// </summary>
    private static readonly string[] TabNames = ["Give", "Time", "Game", "Stand-ins", "Log"];

    /// <summary>
    /// Null until the panel is first opened.
    /// </summary>
    private Canvas? container;
    private int shownTab;

    public static CheatController Install()
    {
        World.Provide(new EventJournal());
        World.Current.Scenes.Register(PopupTestScene.Definition);
        CheatController panel = World.Current.Root.AddChildWith(new CheatController());
        panel.Owner.Add(new FakeTouchInputController());
        return panel;
    }

    public void ToggleDebug()
    {
        // Build returns the canvas inactive, so the flip below opens it the first time too.
        container ??= Owner.AddChild(Build());
        container.Active = !container.Active;
    }

    /// <summary>Hides the panel for the rest of the run, so that F2 does nothing.</summary>
    public void HideCheat() => Owner.Active = false;

    /// <summary>
    /// Runs on this component and not on the page's button, so closing the panel doesn't take away
    /// its owner.
    /// </summary>
    public void OpenAndUpgrade(CrateSkinType crateType) => StartRoutine(CrateWalk.OpenAndUpgrade(crateType));

    protected override void OnUpdate()
    {
        if (InputState.Current.WentDown(Key.F2))
            ToggleDebug();

        // In the shop, the flights and messages that a cheat triggers must be seen above the panel.
        int order = GameScene is null ? OverlayOrder.CheatsElsewhere : OverlayOrder.CheatsInShop;
        // Checked on every update because the scene can change while the panel is open, but
        // assigned only when the order differs.
        if (container is not null && container.Order != order)
            container.Order = order;
    }

    private static Row Head(Canvas menu)
    {
        var rate = new Label("", TextStyles.OnDark with { Size = 14, Color = Palette.GainOnDark }) { Width = 56 };
        return new Row { Gap = 8, Padding = new Edges(8, 0, 0, 6) }.Holding(
            new Label("Cheats", TextStyles.Title with { Size = 22 }),
            new NumberLabel(() => TimeManager.Time, ClockText, TextStyles.OnDark).Flexible(),
            rate.With(new FPSLabel(rate)),
            new Button("ui/btn-close").Named("Close cheats").With(new ActivateCheats(menu)));
    }

    /// <summary>
    /// The quotes make the colons literal. Unquoted, they would stand for the time separator of the
    /// current culture.
    /// </summary>
    private static string ClockText(double time) => $"{TimeManager.EpochToDateTime(time):ddd, dd MMM HH':'mm':'ss 'UTC'}";

    private static Image Stripes(Vector2 edge) => new Image("ui/stripes") { KeepsProportions = false }.Pin(edge).Sized(528, 16);

    private Canvas Build()
    {
        var menu = new Canvas(SortingLayer.Overlay) { Active = false };
        Widget[] pages = [GivePage.Build(this), TimePage.Build(), GamePage.Build(this), StandInsPage.Build(), new LogPage()];
        // All pages stay in the column, and the shared index decides which one shows.
        Column stack = new Column().Holding([.. pages.Select((page, index) => page.ShownWhen(() => shownTab == index))]);
        var sheet = new Column { Padding = new Edges(14, 10, 14, 12) };
        // The paddings of 22 and 24 keep the contents clear of the stripes, which are 16 high and
        // as wide as this body.
        var body = new Column { Width = 528, Padding = new Edges(8, 22, 8, 24), CatchesPointer = true };
        menu.AddChild(body.Pin(Anchor.Top, 0, 62).Holding(
            new ColorFill(Palette.Base).Stretch(),
            Stripes(Anchor.Top),
            Stripes(Anchor.Bottom),
            Head(menu),
            new Row { Gap = 4, Padding = new Edges(8, 0, 8, 0) }.Holding([.. TabNames.Select(Tab)]),
            sheet.Holding(new ColorFill(Palette.Paper).Stretch(), new ScrollList(stack) { MaxHeight = 640 })));
        return menu;
    }

    private Toggle Tab(string name, int index)
    {
        // The setter ignores the value it gets, so a tap on the chosen tab leaves it chosen.
        var tab = new Toggle(() => shownTab == index, _ => shownTab = index)
        {
            Name = $"{name} tab",
            Sprite = SpriteCatalog.Current.Get("ui/tab-off"),
            OnSprite = SpriteCatalog.Current.Get("ui/tab-on"),
            PressedZoom = 1,
        };
        return tab.Tall(44).Flexible().Holding(
            new Label(name, TextStyles.OnPaper(16, FontWeight.Bold)).ShownWhen(() => tab.IsOn),
            new Label(name, TextStyles.OnDark).ShownWhen(() => !tab.IsOn));
    }
}
