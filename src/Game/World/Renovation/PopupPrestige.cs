/*
 * Shows two cards, the location now and after its next renovation, with stars for its level.
 * ShowFor creates the popup and hands it an id, and LocationState looks the state up from that id
 * at each read, so the price, the cards and the purchase concern the same location. The button
 * runs DoLocationPrestige, which renovates or else offers cash. Success leads to FinishedPrestige,
 * which shows the new figures and opens PopupRenovatedShop.
 */
namespace Greenstack.Game;

/// <summary>Shows a location as it is next to what its next renovation would make of it, and sells that renovation.</summary>
public sealed class PopupPrestige : BasePopup
{
    private const int MostStars = 9;

    private readonly UILocSheet title = new(null, TextStyles.Name with { Size = 18 });
    private readonly Icon[] stars = [.. Enumerable.Range(0, MostStars).Select(_ => new Icon("ui/star-empty", 36))];
    private readonly RenovationCard now = new(Panel.Tile, "popup-prestige-now", Palette.Text);
    private readonly RenovationCard after = new(Panel.TileGold, "popup-prestige-after", Palette.GainText);
    private readonly UILocSheet startsAfresh = new(null, TextStyles.Small);
    private string? selectedLocationId;

    public PopupPrestige()
    {
        ShowTopBar();

        // The lesson that leads here only makes an offer.
        StaysForTutorials = false;
        // The cost and the affordability are lambdas because no location has been selected when
        // the constructor runs. The cost of 0 stands in when there is no next stage.
        PrestigePurchaseButton = new PriceButton(
            Tone.Orange, "icons/cash", () => LocationState.NextPrestige?.Cost ?? 0,
            DoLocationPrestige, "label-renovate", Axis.Horizontal)
        {
            TextSize = 23,
            AffordableWhen = () => LocationState.CanAffordRenovation,
        };
    }

    public PriceButton PrestigePurchaseButton { get; }

    /// <summary>
    /// Falls back to the current location until an id has been selected.
    /// </summary>
    public override GrowLocationState LocationState =>
        GameState.FindOrCreateLocationState(selectedLocationId ?? GameState.CurrentLocationId);

    public override CountryState CountryState => LocationState.CountryState;

    /// <summary>
    /// Does nothing while there is no popup controller.
    /// </summary>
    public static void ShowFor(string locationId) => PopupController?.Create<PopupPrestige>().ShowPrestigePopup(locationId);

    public void ShowPrestigePopup(string locationId)
    {
        // The id has to be stored before showing, since OnShow reads everything through
        // LocationState.
        selectedLocationId = locationId;
        ShowPrestigePopup();
    }

    public void ShowPrestigePopup() => Show();

    public override void OnShow()
    {
        GrowLocationState location = LocationState;
        title.SetText("popup-prestige-level", location.Name, location.DisplayPrestigeLevel);
        startsAfresh.SetText("popup-prestige-afresh", location.Name);
        PrestigePurchaseButton.Icon.Sprite = Money.CashIcon(CountryState);

        // Keeps the count within the stars that exist: a maximum of 12 shows nine, and 0 still
        // shows one.
        int starCount = Math.Clamp(GameSettingsManager.GetMaxPrestigeCount(location.LocationId), 1, MostStars);
        for (int i = 0; i < MostStars; i++)
        {
            // With a maximum of 5 and a level of 2, the first two stars are filled, the next three
            // empty and the last four hidden.
            stars[i].Active = i < starCount;
            stars[i].SetSprite(i < location.DisplayPrestigeLevel ? "ui/star" : "ui/star-empty");
        }

        string max = LocalizationController.Format("label-max");
        now.Show(
            LocationPictures.House(location),
            Money.Factor(location.PrestigeProfitMultiplier),
            TablesIn(GameSettingsManager.GetMaxAvailableRooms(location)));
        // With no next stage there is nothing to compare, so the card shows the word for the
        // maximum in place of the figures.
        after.Show(
            LocationPictures.CelebratedHouse(location),
            location.NextPrestige is { } next ? Money.Factor(next.Multiplier) : max,
            location.IsMaxPrestigeLevel ? max : TablesIn(GameSettingsManager.GetNextMaxAvailableRooms(location)));
    }

    public void DoLocationPrestige()
    {
        // Also covers calls that don't come from the button, such as the callback handed to
        // OfferCash below.
        if (LocationState.NextPrestige is not { } next)
            return;
        if (LocationState.TryRenovate())
        {
            SoundManager.Play("ExpandArea");
            FinishedPrestige();
        }
        else
        {
            // Passes this method as the callback, so a retry goes through the same checks and
            // reads the next stage afresh.
            LazyPurchase.OfferCash(next.Cost, DoLocationPrestige, CountryState);
        }
    }

    public void FinishedPrestige()
    {
        // Comes before the animation, so that the stars are already set for the new level when one
        // of them zooms in.
        ShowPrestigePopup();
        // PrestigeCount serves as the index, held to the last star: a count of 2 zooms the third
        // star, and 12 the ninth.
        stars[Math.Min(LocationState.PrestigeCount, MostStars - 1)].TweenZoom(1, 0.3f).From(0).Eased(Ease.OutBack).Unscaled();
        popupController.Create<PopupRenovatedShop>().SetPopup(LocationState.LocationId);
    }

    /// <summary>
    /// The purchase button and the gold one have the same size and opposite conditions, so one
    /// takes the other's place at the maximum. The notes on what is kept and what starts afresh
    /// disappear then too.
    /// </summary>
    protected override Widget Build() => new Window(WindowFrame.Large, "popup-title-map-renovate").Holding(
        new Column { Gap = 4, Align = Alignment.Center }.Holding(
            title,
            new Image("ui/star-row") { Height = 48, Padding = new Edges(12, 0) }.Holding(new Row { Gap = 6 }.Holding(stars))),
        new Row().Holding(now.Flexible(), new Icon("icons/arrow", 46) { Rotation = -90 }, after.Flexible()),
        new Panel(Panel.Inset).ShownWhen(() => !LocationState.IsMaxPrestigeLevel).Holding(
            Note("icons/check", new UILocSheet("popup-prestige-keep", TextStyles.Small)),
            Note("icons/refresh", startsAfresh)),
        new Row { Justify = Alignment.Center }.Holding(
            PrestigePurchaseButton.Sized(320, 62).ShownWhen(() => !LocationState.IsMaxPrestigeLevel),
            new TextButton(Tone.Gold, "popup-prestige-done") { BlocksRays = false }
                .Sized(320, 62).ShownWhen(() => LocationState.IsMaxPrestigeLevel)));

    private static Row Note(string icon, Label text)
    {
        text.Wrap = true;
        text.Align = TextAlign.Left;
        return new Row { Gap = 8 }.Holding(new Icon(icon, 24), text.Flexible());
    }

    /// <summary>
    /// The settings count rooms, but the cards show tables, so the number is converted here.
    /// </summary>
    private static string TablesIn(int rooms) => $"{rooms * PlotGroupSetting.PlotsPerRoom}";
}
