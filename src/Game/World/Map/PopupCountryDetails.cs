/*
 * Shows a locked country as a small picture and carries out its purchase. ShowCountryUnlockPopup
 * chooses the country and fills the widgets that Build lays out; before it has run, the state is
 * null, the price reads 0 and a purchase does nothing. The unlock button leads to
 * PopupCountryPurchase, which either unlocks the country, hides the popup, scrolls the map and
 * books the journey, or offers cash and hands itself over as the callback.
 */
namespace Greenstack.Game;

/// <summary>Presents a locked country, and sells it for the cash of another.</summary>
public sealed class PopupCountryDetails : BasePopup
{
    private const float IslandZoom = 0.5f;

    /// <summary>Time to look at the new island once the clouds have gone.</summary>
    private const float LookingSeconds = 1.2f;

    private static readonly TextStyle FactStyle = TextStyles.OnPaper(15, FontWeight.SemiBold);

    private readonly Window window = new(WindowFrame.Large) { Width = 440 };
    private readonly Widget island = new() { Zoom = IslandZoom };
    private readonly PivotPicture emblem = new() { Zoom = 1.2f };
    private readonly UILocSheet description = new(null, TextStyles.Body) { Wrap = true };
    private readonly UILocSheet placeCount = new(null, FactStyle) { Align = TextAlign.Left };
    private readonly Icon ownCash = new(null, 36);
    private readonly PriceButton unlock;

    public PopupCountryDetails()
    {
        ShowTopBar();
        // The delegates look up the popup's present country whenever they run, so one button
        // serves whichever country is shown. An unlocked country counts as affordable whatever
        // CanAffordUnlock says after the cash is spent.
        unlock = new PriceButton(
            Tone.Orange, "icons/cash", () => PopupCountrySetting?.UnlockCost ?? 0,
            PopupCountryPurchase, "label-unlock", Axis.Horizontal)
        {
            TextSize = 23,
            AffordableWhen = () => CanAffordCountry || PopupCountryState is { IsUnlocked: true },
        };
    }

    public CountryState? PopupCountryState { get; private set; }

    public CountrySetting? PopupCountrySetting => PopupCountryState?.Setting;

    public bool CanAffordCountry => PopupCountryState is { CanAffordUnlock: true };

    public void ShowCountryUnlockPopup(CountrySetting country)
    {
        PopupCountryState = GameState.FindOrCreateCountryState(country.Id);
        window.Title.SetText("popup-country-title", country.Name);
        description.SetText("popup-country-text", GameSettingsManager.FindLocation(country.Locations.FirstOrDefault())?.Name);
        placeCount.SetText("popup-country-places", country.Locations.Length);
        ownCash.Sprite = country.CashIconSprite;
        // Two currencies meet here: the icon above stands for the cash of the country on offer,
        // this one for the cash of the country that pays for it.
        unlock.Icon.Sprite = Money.CashIcon(PopupCountryState.PayingCountry);
        ShowIsland(country.Id);
    }

    public void PopupCountryPurchase()
    {
        // Without a country, a setting or a payer there is nothing to sell, and a country that is
        // already unlocked must not be sold again, for instance when the callback below comes
        // late.
        if (PopupCountryState is not { IsUnlocked: false, Setting: { } setting, PayingCountry: { } payer } country)
            return;
        if (!country.TryUnlock())
        {
            // As the callback is this same method, the whole purchase is tried afresh, guard
            // included.
            LazyPurchase.OfferCash(setting.UnlockCost, PopupCountryPurchase, payer);
            return;
        }

        SoundManager.Play("Store-Collect-Reward");
        OverlayMessageManager.Say(PopupMapDetails.UnlockedLabelLOC, setting.Name);

        // Hides this screen, so that the player sees the clouds part before setting off. The message covers the middle of the
        // view, so the map centres on the country's last town, which leaves the destination in sight below.
        Hide();
        if (popupController.Find<PopupMap>() is { } map)
            popupController.StartRoutine(map.ScrollToLocation(setting.Locations[^1]));
        // The journey goes to the first town although the map scrolled to the last. It starts
        // after 0.8 + 1.2 = 2 seconds, so changing the time that the clouds take moves the
        // departure too.
        TravelManager.Instance.TravelTo(setting.Locations[0], delay: PopupMapCountry.PartingSeconds + LookingSeconds);
    }

    protected override Widget Build() => window.Holding(
        BuildPicture(),
        new Widget().Tall(16),
        description,
        new Panel().Tall(58).Holding(new Row { Gap = 8 }.Holding(
            new Icon("hud/icon-map", 36),
            placeCount.Flexible(),
            ownCash,
            new UILocSheet("popup-country-money", FactStyle) { Align = TextAlign.Left }.Flexible())),
        new NoSeedsWarning(),
        new Row { Justify = Alignment.Center }.Holding(unlock.Sized(310, 62)));

    /// <summary>
    /// The horizontal position doubles as the phase of the swing, so clouds with different x drift
    /// out of step, up to 6 to either side.
    /// </summary>
    private static PivotPicture Cloud(string sprite, float x, float y)
    {
        PivotPicture cloud = new PivotPicture(sprite) { Zoom = 0.8f }.At(x, y);
        cloud.OnRefresh = () => cloud.Offset = new Vector2(6 * (float)Math.Sin((FrameTime.RealNow * 0.7) + x), 0);
        return cloud;
    }

    /// <summary>
    /// Sea, island and clouds share a clipping widget, so a cloud that juts out, such as the one at
    /// x = -6, is cut at the edge. Frame and emblem stay outside it and keep their full size.
    /// </summary>
    private Widget BuildPicture() => new Widget().Tall(238).Holding(
        new Widget { Clips = true }.Stretch(4).Holding(
            new PivotPicture("map/sea").At(0, 0),
            island.CenterAt(190, 100),
            Cloud("map/cloud-b", 10, 18),
            Cloud("map/cloud-c", 374, 26),
            Cloud("map/cloud-c", -6, 118),
            Cloud("map/cloud-b", 16, 214),
            Cloud("map/cloud-a", 384, 204)),
        new Image("ui/picture-frame").Stretch(),
        emblem.Pin(Anchor.Bottom));

    /// <summary>
    /// Clears the houses of the country shown before, then rebuilds the island from the map's
    /// layout. A country that the layout doesn't draw leaves the island empty.
    /// </summary>
    private void ShowIsland(string countryId)
    {
        island.DestroyChildrenImmediate();
        MapLayout layout = MapLayout.Current;
        if (Array.Find(layout.Countries, drawn => drawn.Id == countryId) is not { } country)
            return;
        emblem.SetSprite($"map/emblem-{countryId}");
        island.AddChild(new PivotPicture($"map/island-{countryId}").At(0, 0));
        foreach (MapLayout.Place place in layout.Places.Where(place => country.Places.Contains(place.Id)))
        {
            var house = new PivotPicture($"map/location-{place.Id}") { Zoom = 1.3f };
            // The layout measures from the map's corner, the island widget from its own middle. A
            // town at [300, 900] on an island at [250, 1000] lands at (50, -100).
            island.AddChild(house.At(place.At[0] - country.Island[0], place.At[1] - country.Island[1]));
        }
    }
}
