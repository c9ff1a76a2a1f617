/*
 * Lets the player replace the strain on one table, which is kept in
 * GrowRoomController.SelectedPlot and not in the popup. ShowForPlot sets that table before
 * showing, Refresh reads it to fill the planted card, the list and the profit outlook, and
 * TokinCost and SwapItem read it again. SwapItem takes the fee, replants and closes; if the fee
 * can't be paid, it offers elixir and passes itself on as the step to follow.
 */
namespace Greenstack.Game;

/// <summary>Offers other strains for a planted table. One tap pays the fee and replants.</summary>
public sealed class PopupSwapItem : BasePopup
{
    private readonly MiniStrainCard plantedCard = new(zoom: 1.04f);
    private readonly UILocSheet plotName = new(null, TextStyles.Small);
    private readonly UILabel rateLabel = new(TextStyles.Figure);
    private readonly PickUnlockedStrainList unlockedList = new(PickItemForSwap.CreateRow);
    private readonly ProfitOutlook outlook = new() { Padding = new Edges(0, 6, 0, 0) };

    public PopupSwapItem() => ShowTopBar();

    public static PlotComponent? SelectedPlot => GrowRoomController.Instance?.SelectedPlot;

    /// <summary>
    /// The fee for planting that strain on the selected table. It is free until the table reaches its first milestone.
    /// </summary>
    public static int TokinCost(StrainSetting? replacement) =>
        SelectedPlot is { } plot ? plot.PlotState.ReplantFee(replacement ?? plot.StrainSetting) : 0;

    public void ShowForPlot(PlotComponent plot)
    {
        // Has to come before Show, because Refresh reads the table from here and would otherwise
        // fill the popup for an earlier one, or not at all.
        GrowRoomController.Required.SelectedPlot = plot;
        Show();
    }

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        // Without a table, a strain on it or its settings row, the popup keeps whatever it showed
        // before.
        if (SelectedPlot is not { StrainSetting: { } strain, PlotSetting: { } row } plot)
            return;

        plantedCard.Info.Show(strain);
        plotName.SetText("label-growing-on-table", plot.Index);
        double planted = StrainStateQuery.ExactProfitPerSecondAtPlot(strain.Key, row);
        rateLabel.text = StrainFigures.Rate(planted);
        unlockedList.Refresh();

        // The planted strain's own rate is added so that Max has a value when the list is empty,
        // where it would throw, and so that best is never below planted.
        double best = unlockedList.currentDisplayItems.Select(static item => item.ProfitPerSecond).Append(planted).Max();
        double tables = LocationState.GrowRoom.ProductionPerSecond;
        // Exchanges this table's share of the total for the best one: with 100 in all, 20 from
        // this table and 50 at best, (100 - 20 + 50) / 100 gives 1.3.
        outlook.Show(ManagerRoles.GrowRoom, best > planted ? (tables - planted + best) / tables : null);
    }

    public void SwapItem(StrainSetting newItem, int cost)
    {
        // The table no longer exists if the room was rebuilt behind the screen.
        if (SelectedPlot is { IsAssigned: true } plot)
        {
            // Checking and paying are one step, so nothing is replanted before the fee is paid.
            // The fee is worked out from newItem; cost only sets the size of the elixir offer.
            if (!plot.PlotState.TryPayReplantFee(newItem))
            {
                OverlayMessageManager.Say("label-notEnoughElixir");
                // The retry goes through the whole method, so the table is looked up and the fee
                // tried again after the purchase. Until then the popup stays open.
                LazyPurchase.OfferElixir(cost, () => SwapItem(newItem, cost));
                return;
            }

            plot.ReplantStrain(newItem);
        }

        Hide();
    }

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-swap-title")
    {
        Padding = new Edges(26, 54, 26, 21),
        Gap = 0,
        Children =
        [
            BuildPlanted(),
            outlook,
            new Row { Gap = 6, Padding = new Edges(6, 8, 0, 4) }.Holding(
                new Column { Justify = Alignment.Center }.Flexible().Holding(
                    new UILocSheet("label-replace-with", TextStyles.Name) { Align = TextAlign.Left },
                    new MultipliersLabel(TextStyles.Footnote) { Align = TextAlign.Left }),
                unlockedList.CreateSortButton()),
            BuildNothingToOffer().ShownWhen(() => unlockedList.currentDisplayItems.Count == 0),
            new ScrollList(new Column { Gap = 10, Padding = new Edges(0, 10, 0, 24) }.With(unlockedList), new Edges(11, 0))
                .Flexible(),
        ],
    }.At(30, 85).Tall(765);

    /// <summary>
    /// The event or regular wording is chosen while the layout is built, whereas the list's count
    /// decides later whether it shows.
    /// </summary>
    private Column BuildNothingToOffer() => new Column { Gap = 20, Padding = new Edges(40, 140, 40, 0) }.Holding(
        new EmptyPotsPicture(),
        new UILocSheet(
            LocationState.IsEventLocation ? "popup-swap-nothing-event" : "popup-swap-nothing", TextStyles.Body with { Size = 17 })
        {
            Wrap = true,
        });

    private Panel BuildPlanted()
    {
        var name = new UILabel(TextStyles.Figure);
        plantedCard.Info.NameLabel = name;
        return new Panel(Panel.Inset).Tall(93).Holding(
            plantedCard.CenterAt(46, 46),
            plotName.At(92, 22, Anchor.Left),
            name.At(92, 44, Anchor.Left),
            new Image(Money.CashIcon()).Sized(23).CenterAt(103, 70),
            rateLabel.At(117, 69, Anchor.Left));
    }
}
