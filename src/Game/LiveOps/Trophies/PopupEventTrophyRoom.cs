/*
 * Builds the trophy room's layout once and brings its contents up to date in OnShow. Two lists
 * supply the cups and the missed events, while the shelf boards are rebuilt by hand behind the
 * grid of cups. Boards and grid share one parent and the measurements in TrophyNiche, so they line
 * up only while both use the same cell size and column count.
 */
namespace Greenstack.Game;

/// <summary>The cups that the player has won, on shelves, and below them the events that ended without one.</summary>
public sealed class PopupEventTrophyRoom : BasePopup
{
    /// <summary>
    /// Equals PerShelf times Room.X, 3 * 166, so a change to either needs a new width here.
    /// </summary>
    private const float ShelfWidth = 498;

    private readonly Widget shelves = new();
    private readonly MissedTrophyList missedList = new();

    public PopupEventTrophyRoom() => ShowTopBar();

    public EarnedTrophyList TrophyListController { get; } = new();

    private bool HasTrophies => TrophyListController.TrophyCount > 0;

    /// <summary>
    /// A completion record alone doesn't count as a win: an ended event whose record has
    /// HasCompleted false is still listed as missed.
    /// </summary>
    public static EventSetting[] GetAllMissedEvents() => Array.FindAll(EventManager.LifetimeEvents, row =>
        row.HasEventEnded && !GameState.AllEventCompletedState.Any(won => won.Key == row.Key && won.HasCompleted));

    public void ShowTrophyRoom() => Show();

    public override void OnShow()
    {
        // The lists come first because the number of shelves, and HasTrophies inside Shelf, depend
        // on the refreshed TrophyCount.
        TrophyListController.Refresh();
        missedList.Refresh();
        shelves.DestroyChildrenImmediate();
        int cups = TrophyListController.TrophyCount;
        // Rounds up to whole shelves: 3 cups give 5 / 3 = 1 and 4 give 6 / 3 = 2. With none, the
        // minimum keeps one shelf for the empty outlines.
        int rows = Math.Max(1, (cups + TrophyNiche.PerShelf - 1) / TrophyNiche.PerShelf);
        for (int row = 0; row < rows; row++)
            shelves.AddChild(Shelf(firstRecord: row * TrophyNiche.PerShelf).At(0, row * TrophyNiche.Room.Y));
        shelves.Height = rows * TrophyNiche.Room.Y;
    }

    protected override Widget Build() =>
        new Window(WindowFrame.Full, "popup-trophies-title") { MaxHeight = Screen.Height }.Holding(
        new ScrollList(new Column { Gap = 12 }.Holding(
            new Section("popup-trophies-yours").ShownWhen(() => HasTrophies),
            new Widget().Wide(ShelfWidth).Holding(
                shelves,
                new Grid { Columns = TrophyNiche.PerShelf, CellSize = TrophyNiche.Room }.With(TrophyListController)),
            new Column { Gap = 8, Padding = new Edges(90, 0, 90, 20) }.ShownWhen(() => !HasTrophies).Holding(
                new UILocSheet("popup-trophies-none", TextStyles.Title),
                new UILocSheet("popup-trophies-how",
                    TextStyles.OnDark with { Size = 16, Color = Palette.QuietOnDark })
                { Wrap = true }),
            new Section("popup-trophies-missed").ShownWhen(() => missedList.currentDisplayItems.Count > 0),
            new Column { Gap = 10 }.With(missedList))));

    /// <summary>A board with its three niches, lit where a cup stands.</summary>
    private Widget Shelf(int firstRecord)
    {
        Widget shelf = new Widget().Sized(ShelfWidth, TrophyNiche.Room.Y);
        for (int i = 0; i < TrophyNiche.PerShelf; i++)
        {
            float x = (i + 0.5f) * TrophyNiche.Room.X;
            // Past the last record this yields null, which fails the pattern, so the remaining
            // niches stay dim.
            bool hasCup = GameState.AllEventCompletedState.ElementAtOrDefault(firstRecord + i) is { HasCompleted: true };
            Color light = hasCup ? Color.White : Palette.Hex(0x6a3f9a, alpha: 0.55f);
            shelf.AddChild(new PivotPicture("ui/trophy-niche") { Color = light }.At(x, TrophyNiche.BoardY - 8));
            if (!HasTrophies)
                shelf.AddChild(new Icon($"icons/trophy-{i + 1}-empty", TrophyNiche.CupSize)
                    .At(x, TrophyNiche.BoardY - 2, Anchor.Bottom));
        }

        return shelf.Holding(new PivotPicture("ui/trophy-shelf").At(ShelfWidth / 2, TrophyNiche.BoardY));
    }
}
