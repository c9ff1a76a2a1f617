namespace Greenstack.Game;

/// <summary>The button of an empty table. It shows the price, and a press on it leads to planting the table.</summary>
public sealed class PlotBuyButton(PlotComponent plot) : PlotControl(plot)
{
    private const string AddItemID = "add-item-to-table";
    private const double HighestFreePrice = 0.001;

    private readonly ColorButton button = new(Tone.Orange) { Name = "Buy table" };

    public Button Button => button;

    private double Price => Plot.PlotSetting?.UnlockCost ?? double.MaxValue;

    private bool CanBuy => Plot.isNextPlot && CountryState.Cash >= Price;

    private static bool IsReviewDue =>
        GameStateQuery.HighestAssignedPlotIndex >= DefaultSettings.ShowReviewRow
        && !GameState.HasClickedReviewPopup
        && TimeManager.TimeSince(GameState.TimeLastReviewPrompt) >= DefaultSettings.MaxReviewPromptInterval
        && GameState.ReviewPromptCount < DefaultSettings.MaxReviewPromptCount;

    /// <param name="_CheckTouchController">False for a press that didn't come from a finger on the button.</param>
    public void ButtonClicked(bool _CheckTouchController = true)
    {
        if (!_CheckTouchController || !IsScrollPress)
            GeneralClickAction();
    }

    public void GeneralClickAction()
    {
        if (Plot.IsAssigned || !IsActiveInScene)
            return;

        if (!Plot.isNextPlot)
            OverlayMessageManager.Say(AddItemID, Plot.Index - 1);
        else if (StrainStateQuery.TotalSeedsAvailable <= 0)
            PopupController.Required.Create<PopupNoSeeds>();
        else if (CountryState.Cash < Price)
            LazyPurchase.OfferCash(Price, GeneralClickAction);
        else
            PopupController.Required.Get<PopupPickStrainForPlot>().ShowForPlot(Plot, OnStrainPicked);
    }

    public void HighlightPrograssBar() => ButtonShine.Highlight(button);

    protected override void OnAttach()
    {
        base.OnAttach();
        button.GreyWhen = () => !CanBuy;
        button.Clicked += () => ButtonClicked();
        Mount(button).Holding(
            new ButtonShine(() => CanBuy),
            new Icon("ui/sym-plus", 20).Pin(Anchor.Center, 0, -11).ShownWhen(() => Plot.isNextPlot),
            new Icon("ui/badge-lock", 22).Pin(Anchor.Center, 0, -10.5f).ShownWhen(() => !Plot.isNextPlot),
            new PlotPriceLabel(Tone.Orange, () => Price, FormatPrice, () => Plot.isNextPlot && button.IsEnabled));

        // Only the table that can be bought next has a plus on its dust sheet.
        Canvas.AddChild(new Image("growroom/table-plus").Pin(Anchor.Center, -220, 12).ShownWhen(() => Plot.isNextPlot));
        Owner.Add(new ReplantVisibility());
    }

    private static string FormatPrice(double price) =>
        price is >= 0 and <= HighestFreePrice ? LocalizationController.Format("button-free") : price.ToFigure();

    private static IEnumerator<Wait> AskForReview()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => QuietMoment.IsNow);
        if (IsReviewDue)
            PopupController.Required.Create<PopupRateUs>();
    }

    /// <summary>A new table can only lower the income if the cart is the slowest of the three rooms.</summary>
    private void SayWhyIncomeFell() => OverlayMessage?.Show(
        LocalizationController.Format(LocationState.ProcessingRoom.MaxLevelReached
            ? "message-longer-trip-maxed"
            : "message-longer-trip-advice"),
        LocalizationController.Format("message-longer-trip"));

    private void OnStrainPicked(StrainSetting strain)
    {
        // While the picker was open, the table may have disappeared or been planted in another way.
        if (!IsAlive || Plot.IsAssigned)
            return;

        // Like the picker's own warning, this leaves out managers at work, since levels for the cart might soon be wasted.
        double rateBefore = RoomRates.WithoutAbilities(LocationState).Throughput;
        if (!Plot.AssignStrain(strain))
            Shortfall.SayCash(Price - CountryState.Cash);
        else if (RoomRates.WithoutAbilities(LocationState).Throughput < rateBefore)
            SayWhyIncomeFell();
        else if (IsReviewDue)
            CoroutineManager.Spawn(AskForReview());
    }
}
