namespace Greenstack.Game;

/// <summary>Everything that a crate held, side by side below the showman, with the button that closes the screen.</summary>
public sealed class CrateSummary : Widget
{
    /// <summary>This many cards fit without scrolling.</summary>
    private const int MostInSight = 9;

    private const float CardZoom = 0.92f;
    private const float PopSeconds = 0.25f;
    private const float PopInterval = 0.05f;
    private const float SettleSeconds = 0.7f;

    private readonly Widget showman =
        new Widget { Zoom = 0.5f }.Holding(new SceneObject().With(new BustPuppet("diziz", "happy")));
    private readonly TitleRibbon flag = new("ui/title-ribbon", minWidth: 290) { MaxWidth = 420 };
    private double shownAt;

    public CrateSummary(IReadOnlyList<CardFace> faces)
    {
        Items = [.. faces.Select(face => new CrateDroppedItem(face))];
        var grid = new Grid { Columns = 3, Gap = new Vector2(26, 6), Justify = Alignment.Center, Padding = new Edges(0, 8) };
        foreach (CrateDroppedItem item in Items)
            grid.AddChild(item);
        // One or two cards would look lost at the size that suits nine.
        grid.Zoom = Items.Count switch { 1 => 1.9f, 2 => 1.5f, 3 => 1.12f, _ => 1 };
        this.Stretch().Holding(
            showman.CenterAt(270, 246),
            Scrolls ? new ScrollView(grid).At(40, 274, 460, 562) : grid.CenterAt(270, 546).Wide(460),
            flag.CenterAt(270, 236).Holding(new UILocSheet("popup-crate-summary", TextStyles.Title)),
            CloseButton.CenterAt(270, 882).Sized(280, 60).With(new HidePopupButton()));
    }

    public IReadOnlyList<CrateDroppedItem> Items { get; }

    public TextButton CloseButton { get; } = new(Tone.Green, "label-collect") { TextSize = 24 };

    public bool Scrolls => Items.Count > MostInSight;

    /// <summary>
    /// False while the cards pop in, since a hasty player's taps would otherwise carry on into the store below and spend gems
    /// there. A summary that scrolls gets dragged, so only its button closes it.
    /// </summary>
    public bool ClosesOnAnyTap => !Scrolls && FrameTime.WatchedNow - shownAt > SettleSeconds;

    public void PopIn()
    {
        shownAt = FrameTime.WatchedNow;
        showman.TweenFade(1, PopSeconds).From(0);
        flag.TweenZoom(1.15f, PopSeconds).From(0.5f).Eased(Ease.OutBack);
        CloseButton.TweenZoom(1, PopSeconds).From(0.5f).Eased(Ease.OutBack);
        for (int i = 0; i < Items.Count; i++)
            Items[i].TweenZoom(CardZoom, PopSeconds).From(0).Eased(Ease.OutBack).Delayed(PopInterval * Math.Min(i, MostInSight));
    }
}
