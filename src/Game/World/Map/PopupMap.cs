namespace Greenstack.Game;

/// <summary>
/// The world map. While it is open, the shop rests and the economy step pays its rate instead, as cash that waits at the
/// location. That cash is collected when the map closes, however it closes.
/// </summary>
public sealed class PopupMap : BasePopup
{
    private const string Theme = "Map-Theme";
    private const float ScrollSeconds = 0.2f;

    /// <summary>
    /// How far above the middle of the view a country's centre may lie if its name and price are to be readable.
    /// </summary>
    private const float SignReach = 365;

    private readonly PopupMapPrestigeList prestigeList = new();
    private readonly PopupMapAdsList adsList = new();
    private readonly List<PopupMapTile> tiles = [.. MapLayout.Current.Places.Select(place => new PopupMapTile(place))];
    private readonly List<PopupMapCountry> countries =
        [.. MapLayout.Current.Countries.Select(country => new PopupMapCountry(country, MapLayout.Current.Clouds))];
    private readonly PopupMapEventIsland eventIsland = new();
    private readonly UILabel payingCountry = new(TextStyles.On(Tone.Blue, 15)) { Align = TextAlign.Left };
    private bool hasMapOpenedThisSession;
    private string? locationIdWhenShown;

    public PopupMap()
    {
        ShowTopBar();
        Entrance = PopupEntrance.Fade;
        TapAnywhereToHide = false;
        Overlay.Color = Palette.Hex(0x35b2e0);
        ScrollRect = new ScrollView(BuildWorld(MapLayout.Current)) { HasSoftEdge = false };
        PrestigeBarRoot = new MapSheet("popup-map-renovations", prestigeList.BuildView(), HidePrestigeBar);
        AdBarRoot = new MapSheet("popup-map-collect-double", adsList.BuildView(), HideAdsBar);
        AdViewButtonRoot = new TextButton(Tone.Blue, "popup-map-collect-double", ShowAdsBar, "ui/sym-ad") { TextSize = 18 };
        AdViewButtonRoot.AddLine(payingCountry);
    }

    public override float FootHeight => HUDController.MainBarHeight;

    public ScrollView ScrollRect { get; }

    public MapSheet PrestigeBarRoot { get; }

    public MapSheet AdBarRoot { get; }

    public TextButton AdViewButtonRoot { get; }

    /// <summary>The tile of the second location.</summary>
    public Widget VarrowdownMapBtnObj => tiles[1];

    private static bool OffersAds =>
        GameStateQuery.LocationUnlockedCount >= DefaultSettings.MinLocationsForCollectAll && !EventManager.IsCurrentLocationEvent;

    public override void Show()
    {
        PrestigeBarRoot.Active = AdBarRoot.Active = false;
        payingCountry.text = CountryState.Setting?.Name ?? "";
        base.Show();
        if (!hasMapOpenedThisSession)
            popupController.StartRoutine(ScrollToLocation(GameState.CurrentLocationId));
        hasMapOpenedThisSession = true;
        tiles.ForEach(tile => tile.MessageFrame.Active = false);
    }

    public override void OnShow()
    {
        locationIdWhenShown = GameState.CurrentLocationId;
        GameStateManager.EnableConstantUpdate = true;
        SoundManager.PlayTheme(Theme);
    }

    public override void OnHide() => GiveBackShop();

    public override void OnBackKey()
    {
        if (PrestigeBarRoot.Active)
            HidePrestigeBar();
        else if (AdBarRoot.Active)
            HideAdsBar();
        else
            Hide();
    }

    public void ShowPrestigeBar()
    {
        HideAdsBar();
        PrestigeBarRoot.Open();
        prestigeList.Refresh();
    }

    public void HidePrestigeBar() => PrestigeBarRoot.Close();

    public void ShowAdsBar()
    {
        HidePrestigeBar();
        AdBarRoot.Open();
        adsList.Refresh();
    }

    public void HideAdsBar() => AdBarRoot.Close();

    public void OpenPurcasableLocation(string location) =>
        tiles.Find(tile => tile.LocationId == location && tile.CanBePurchased)?.OnClicked();

    public void OpenPurcasableLocationAvailable() => tiles.Find(tile => tile.CanBePurchased)?.OnClicked();

    /// <summary>
    /// Scrolls a location to the middle, or as close to it as possible while a country that can be bought is still in view.
    /// </summary>
    public IEnumerator<Wait> ScrollToLocation(string locationId)
    {
        yield return Wait.NextFrame;
        Widget? target = EventManager.IsEventId(locationId) ? eventIsland : tiles.Find(tile => tile.LocationId == locationId);
        if (!IsAlive || target is null)
            yield break;

        // The next country always lies further north.
        Vector2 way = ScrollRect.ScrollThatCenters(target);
        if (countries.Find(country => country.CanAffordUnlock) is { } forSale)
            way.Y = Math.Min(way.Y, ScrollRect.ScrollThatCenters(forSale).Y + SignReach);
        ScrollRect.KillTweens();
        ScrollRect.TweenScroll(way, ScrollSeconds).Unscaled();
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
        ScrollRect.Stretch(new Edges(0, 0, 0, FootHeight)),
        new CloseCross().CenterAt(506, 94),
        BuildBar(),
        PrestigeBarRoot,
        AdBarRoot);

    protected override void OnStart()
    {
        ScrollRect.ForceLayout();
        ScrollRect.VerticalPosition = 0;
    }

    // The destination mustn't change once the player has chosen it.
    protected override void OnUpdate() => Content.Interactable = !TravelManager.Instance.IsTraveling;

    // A screen that is destroyed isn't told that it is being hidden.
    protected override void OnDestroy() => GiveBackShop();

    private Widget BuildWorld(MapLayout layout)
    {
        // Sea above the northernmost island, so that it can be scrolled clear of the top bar and the close button.
        const float Headroom = 50;

        // The open sea south of the first island is cut off, so that the next country's price is in sight from there.
        const float SouthCut = 70;
        Widget land = new Widget().At(0, Headroom, layout.Size[0], layout.Size[1]).Holding(
            new MapScenery(layout).Stretch(),
            new Widget().Stretch().Holding([.. tiles.AsEnumerable().Reverse()]),
            new MapFlight(layout).Stretch(),
            eventIsland.CenterAt(layout.Event.At[0], layout.Event.At[1]));
        land.Holding([.. countries.AsEnumerable().Reverse()]);
        var sea = new PivotPicture("map/sea");
        return new Widget().Sized(layout.Size[0], layout.Size[1] + Headroom - SouthCut)
            .Holding(sea.At(0, Headroom - sea.Sprite!.Bounds.Height), land);
    }

    private Widget BuildBar()
    {
        var renovations = new TextButton(Tone.Violet, "popup-map-renovations", ShowPrestigeBar, "icons/renovate")
        {
            TextSize = 18,
            MaxWidth = 330,
            Components = [new RenovateButton()],
        };
        renovations.Icon.Sized(36);
        AdViewButtonRoot.Icon.Sized(34);
        Image badge = renovations.AddChild(new Image("ui/badge-alert").Pin(Anchor.TopRight, -6, 6, Anchor.Center));
        renovations.Add(new PrestigeMapButtonController(badge));
        return new Widget { CatchesPointer = true }.Sized(Screen.Width, FootHeight).Pin(Anchor.Bottom).Holding(
            new Image("hud/nav-bar").Pin(Anchor.Bottom),
            new Row { Gap = 12, Justify = Alignment.Center }.Stretch(new Edges(14, 20, 14, 14)).Holding(
                renovations.Tall(58).Flexible(),
                AdViewButtonRoot.Tall(58).Flexible().ShownWhen(static () => OffersAds)));
    }

    private void GiveBackShop()
    {
        if (locationIdWhenShown is not { } locationId)
            return;
        locationIdWhenShown = null;
        if (GameStateManager.InstanceOrNull is not { } economy)
            return;
        economy.EnableConstantUpdate = false;

        // When the whole scene goes, the cash stays in the record and is collected at the next start.
        if (PopupController is null || GameScene is null)
            return;
        GameState.FindLocationState(locationId)?.CollectCash();
        SoundManager.EndTheme(Theme);
    }
}
