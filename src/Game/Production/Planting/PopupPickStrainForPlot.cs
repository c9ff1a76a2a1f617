/*
 * Offers strains for the selected plot in three sections: those with free seeds, those that have
 * run out and those still locked. ShowForPlot stores the plot and the callback, and OnShow then
 * refreshes every section for that plot. A choice arrives in OnStrainSelected, which closes the
 * popup before it reports the strain. The selected plot lives in GrowRoomController, where the
 * list with seeds reads it too, so it has to be set before a refresh.
 */
namespace Greenstack.Game;

/// <summary>Lets the player choose what to grow on a table, and passes the choice on to whoever opened the screen.</summary>
public sealed class PopupPickStrainForPlot : BasePopup
{
    private readonly UILocSheet plotName = new(null, TextStyles.Name) { Align = TextAlign.Left };
    private readonly UILocSheet longerTrip =
        new("popup-pick-strain-longer-trip", TextStyles.OnPaper(15) with { Color = Palette.LossText }) { Wrap = true };
    private readonly ProfitOutlook outlook = new();
    private readonly PickUnlockedStrainList withSeeds = new() { MarksBest = true };
    private readonly OutOfSeedsStrainList withoutSeeds = new();
    private readonly PickLockedStrainList locked = new();
    private readonly Widget StrainsWithoutSeedsBanner = Banner("label-all-planted");
    private readonly Widget StrainsWithoutSeedsList = new Column { Gap = 10 };
    private readonly Widget LockedStrainsBanner = Banner("label-still-to-find");
    /// <summary>
    /// Held only while the popup is open; OnHide drops it.
    /// </summary>
    private Action<StrainSetting>? StrainSelectedCallback;

    public PopupPickStrainForPlot() => ShowTopBar();

    public PlotComponent? SelectedPlot => GrowRoomController.Instance?.SelectedPlot;

    /// <summary>
    /// Stays null if the popup is closed without a choice, and otherwise keeps its value until the
    /// next ShowForPlot.
    /// </summary>
    public StrainSetting? LastStrainSelected { get; private set; }

    public bool ShowStrainsWithoutSeeds { get; set; } = true;

    public bool HasStrainsWithoutSeeds => StrainStateQuery.AllStrainSettings.Any(OutOfSeedsStrainList.IsOutOfSeeds);

    public void ShowForPlot(PlotComponent plot, Action<StrainSetting>? callback)
    {
        // Comes before Show, since the refresh on showing reads the plot for the title, the
        // warning and the strain to leave out.
        GrowRoomController.Required.SelectedPlot = plot;
        LastStrainSelected = null;
        StrainSelectedCallback = callback;
        Show();
        Content.FindBelow<ScrollView>()?.VerticalPosition = 1;
    }

    public void OnStrainSelected(StrainSetting strain)
    {
        LastStrainSelected = strain;
        // Copied first because OnHide clears the field. Invoked last, so a callback that opens
        // this popup again doesn't have its new callback wiped by the closing of the old one.
        Action<StrainSetting>? callback = StrainSelectedCallback;
        Hide();
        callback?.Invoke(strain);
    }

    public void Refresh()
    {
        plotName.SetText("label-table-number", SelectedPlot?.Index);
        // False without a selected plot as well, so neither the warning nor the outlook for a new
        // table shows then.
        bool isNewTable = SelectedPlot is { IsAssigned: false };
        // Warns that with one more table the cart would bring in less than the room yields now. It
        // has to be settled before the outlook, which leaves out its figure for a new table while
        // the warning is up.
        longerTrip.Active = isNewTable
            && LocationState.ProcessingRoom.BaseCartIncomeAfterNextTable < RoomRates.WithoutAbilities(LocationState).Throughput;
        outlook.Show(ManagerRoles.GrowRoom, isNewTable && !longerTrip.Active ? 1 : null);
        withSeeds.Refresh();
        withoutSeeds.Refresh();
        locked.Refresh();
        StrainsWithoutSeedsBanner.Active = StrainsWithoutSeedsList.Active = ShowStrainsWithoutSeeds && HasStrainsWithoutSeeds;
        // Reads the rows that the refresh above has just made, so it can't move ahead of it. The
        // owner is the grid from Sections.
        LockedStrainsBanner.Active = locked.Owner.Active = locked.currentDisplayItems.Count > 0;
    }

    public override void OnShow() => Refresh();

    public override void OnHide() => StrainSelectedCallback = null;

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-pick-strain-title")
    {
        Padding = new Edges(26, 50, 26, 21),
        Gap = 5,
        Children =
        [
            new Row { Gap = 6 }.Holding(
                new Icon("icons/table-add", 45),
                new Column { Justify = Alignment.Center }.Flexible()
                    .Holding(plotName, new MultipliersLabel(TextStyles.Footnote) { Align = TextAlign.Left }),
                withSeeds.CreateSortButton()),
            longerTrip,
            outlook,
            new ScrollList(Sections(), new Edges(11, 0)).Flexible(),
        ],
    }.At(30, 85).Tall(765);

    private static Widget Banner(string textKey) =>
        new() { Padding = new Edges(0, 8, 0, 2), Children = [new Section(textKey) { MinWidth = 238 }] };

    /// <summary>
    /// The list with seeds has to sit inside the scroll view, because its sort button looks for one
    /// above it to reset the position.
    /// </summary>
    private Column Sections() => new()
    {
        Gap = 10,
        Padding = new Edges(0, 16, 0, 24),
        Children =
        [
            new Column { Gap = 10 }.With(withSeeds),
            StrainsWithoutSeedsBanner,
            StrainsWithoutSeedsList.With(withoutSeeds),
            LockedStrainsBanner,
            new Grid { Columns = 4, CellSize = new Vector2(100, 148), Gap = new Vector2(9.3f, 12) }.With(locked),
        ],
    };
}
