/*
 * Draws a place on the map and answers taps on it by travelling there, opening PopupMapDetails or
 * saying that it is still to come. Look derives the tile's condition from the design data and the
 * live state; Poll compares it with the look last drawn and redraws only on a change. Earnings,
 * price and alert read the live state through delegates or Poll, so a purchase made elsewhere
 * shows up without a call to the tile. A place without design data gets only a house, a pin and a
 * name.
 */
namespace Greenstack.Game;

/// <summary>A location on the map: its house, and below it what has been earned there or what it costs.</summary>
public sealed class PopupMapTile : GameButton
{
    /// <summary>The tile is a square of this side around the middle of the plot.</summary>
    private const float Side = 120;
    private const float Middle = Side / 2;
    private const float PinHeight = 104;

    /// <summary>Finding the bottleneck takes a pass over all tables, so the tiles take turns.</summary>
    private const int FramesBetweenAlertChecks = 30;

    private readonly PivotPicture house = new();
    private readonly PivotPicture pin = new("map/pin");
    private readonly UILocSheet alertMessage = new(null, TextStyles.OnDark with { Size = 14 });
    private readonly Widget alertRoot = new();
    private readonly Widget plates = new();
    private readonly int turn;
    /// <summary>
    /// Null until the first Poll, which therefore always draws the house and checks the alert.
    /// </summary>
    private MapTileLook? shownLook;

    public PopupMapTile(MapLayout.Place place)
    {
        LocationId = place.Id;
        Name = $"Tile {place.Id}";
        // The tile's position in the list sets the frame in which it checks its alert. Places are
        // compared by reference, so the place must be one from MapLayout.Current; any other would
        // give -1.
        turn = Array.IndexOf(MapLayout.Current.Places, place);
        ClickSound = null;
        // Lets taps count on what hangs out of the square. The price is centred at 60 + 73 = 133
        // and 46 tall, so it ends at 156, which is 36 below the side of 120 and within the margin
        // of 40.
        TouchMargin = new Edges(0, 34, 0, 40);
        Clicked += OnClicked;
        // A place without design data stays enabled so that a tap can say that it is coming soon.
        // Others wait until their country is unlocked.
        EnabledWhen = () => LocationSetting is null || State.CountryState.IsUnlocked;
        // Made even for a place without design data, because PopupMap switches it off on every
        // tile when it opens.
        MessageFrame =
            new Image(TooltipComponent.Look) { Active = false, MinWidth = 120, Height = 40, Padding = new Edges(14, 0) };
        var name = new Label(LocationSetting?.Name ?? place.Name, TextStyles.Outlined(16, Palette.Ink, 4));
        plates.Stretch().Holding(name.CenterAt(Middle, Middle + 37));
        if (LocationSetting is not null)
            plates.Holding(BuildEarnings(), BuildPrice(), BuildAlert());
        this.Sized(Side).CenterAt(place.At[0], place.At[1]);
        this.Holding(house.At(Middle, Middle), pin.At(Middle, Middle - PinHeight), plates);
    }

    public string LocationId { get; }

    /// <summary>The message that the red mark opens.</summary>
    public Image MessageFrame { get; }

    /// <summary>Null for a place that the design data doesn't have yet.</summary>
    public LocationGameSettings? LocationSetting => GameSettingsManager.Instance.FindLocation(LocationId);

    /// <summary>
    /// Reading this creates the record if there is none, so members that may meet a place without
    /// design data check LocationSetting first.
    /// </summary>
    public GrowLocationState State => LiveState.Required.FindOrCreateLocationState(LocationId);

    public bool CanBePurchased => LocationSetting is not null && State.CanAffordUnlock;

    /// <summary>
    /// The order of the cases matters. Missing design data is settled before State is touched, and
    /// a locked country comes before the price, so a town that could be paid for still counts as
    /// under clouds.
    /// </summary>
    public MapTileLook Look => LocationSetting is null ? MapTileLook.ComingSoon : State switch
    {
        { IsUnlocked: true } when LocationId == LiveState.Required.CurrentLocationId => MapTileLook.Current,
        { IsUnlocked: true } => MapTileLook.Unlocked,
        { CountryState.IsUnlocked: false } => MapTileLook.UnderClouds,
        { CanAffordUnlock: true } => MapTileLook.ReadyToUnlock,
        _ => MapTileLook.Locked,
    };

    /// <summary>The text key of what most needs the player's attention at a location, if anything does.</summary>
    public static string? AlertOf(GrowLocationState location) => location switch
    {
        { IsUnlocked: false } => null,
        { CanAffordRenovation: true } => "map-alert-renovation",
        { IsExpansionReady: true } => "map-alert-expansion",
        _ when GameStateQuery.Instance.LocationProfitPerSecond(location) <= 0 => "map-alert-no-income",
        _ => GameStateQuery.Instance.FindLaggard(location) switch
        {
            ManagerRoles.StockRoom => "map-alert-processing",
            ManagerRoles.Dispensary => "map-alert-dispensary",
            _ => null,
        },
    };

    /// <summary>
    /// Runs for the tile, for its price button and for PopupMap's methods that open a location for
    /// sale. A locked location only opens its details here; the sale takes place in that popup.
    /// </summary>
    public void OnClicked()
    {
        MoveToFront();
        this.PunchZoom(0.1f, 0.25f).Unscaled();
        FindAbove<PopupMap>()?.HideAdsBar();
        if (LocationSetting is null)
        {
            OverlayMessageManager.Say("map-coming-soon");
        }
        else if (!State.IsUnlocked)
        {
            PopupController.Required.Create<PopupMapDetails>().Show(LocationId);
        }
        else
        {
            // The current location is also passed to TravelTo, but without the sound of a change
            // of city.
            if (Look != MapTileLook.Current)
                SoundManager.Play("Switch-City");
            TravelManager.Instance.TravelTo(LocationId);
        }
    }

    public void ToggleAlertMessage()
    {
        SoundManager.Play("Toggle-Max-Upgrade");
        MessageFrame.Active = !MessageFrame.Active;
        MessageFrame.TweenZoom(1, 0.15f).From(0.8f).Eased(Ease.OutBack).Unscaled();
        // Neighbouring tiles could otherwise cover the message, which reaches beyond the tile's
        // own square.
        MoveToFront();
    }

    protected override void Poll()
    {
        MapTileLook look = Look;
        // This must come before Dress, which overwrites shownLook: a new look then updates the
        // alert at once instead of waiting for the tile's turn, up to 30 frames later.
        if (look != shownLook || TimeManager.ShouldUpdateThisFrame(FramesBetweenAlertChecks, turn))
            RefreshAlert();
        if (look != shownLook)
            Dress(look);
        // The absolute value makes the pin hop between 0 and 6 instead of swinging through its
        // resting point.
        pin.Offset = new Vector2(0, 6 * (float)Math.Abs(Math.Sin(FrameTime.RealNow * 3)));
    }

    private void Dress(MapTileLook look)
    {
        shownLook = look;
        house.SetSprite(look switch
        {
            MapTileLook.Current => $"map/location-{LocationId}-current",
            MapTileLook.Unlocked => $"map/location-{LocationId}",
            MapTileLook.ReadyToUnlock => $"map/location-{LocationId}-ready",
            _ => $"map/location-{LocationId}-locked",
        });
        pin.Active = look == MapTileLook.Current;
        // Under clouds the name, price and alert all go, as they share this parent; the country's
        // own sign shows a price instead.
        plates.Active = look != MapTileLook.UnderClouds;
    }

    private void RefreshAlert()
    {
        string? alert = LocationSetting is null ? null : AlertOf(State);
        alertRoot.Active = alert is not null;
        // The text is set only when its key changes, so the regular checks don't lay it out again
        // for nothing.
        if (alert is not null && alert != alertMessage.TextID)
            alertMessage.SetText(alert);
    }

    private Icon CashIcon(float size) => new Icon(null, size).With(new CurrencySprite { CountryId = State.CountryId });

    /// <summary>
    /// Earnings and price sit in the same spot below the house. Their conditions are opposites, so
    /// just one of them shows at a time.
    /// </summary>
    private Image BuildEarnings() => new Image(TooltipComponent.Look) { Padding = 0 }
        .Sized(118, 46)
        .At(Middle, Middle + 49, Anchor.Top)
        .ShownWhen(() => State.IsUnlocked)
        .Holding(
            CashIcon(28).CenterAt(21, 23),
            new AmountLabel(() => State.UncollectedCash, TextStyles.OnDark with { Weight = FontWeight.Bold })
            {
                Align = TextAlign.Left,
            }.At(40, 4, 74, 20),
            new RateLabel(() => State, TextStyles.OnDark with { Size = 12.5f, Color = Palette.GainOnDark })
            {
                Align = TextAlign.Left,
            }.At(40, 23, 74, 18));

    private PriceButton BuildPrice()
    {
        // The button calls the tile's own handler, so it opens the details and doesn't spend cash
        // itself.
        var price = new PriceButton(Tone.Orange, "icons/cash", () => LocationSetting?.UnlockCost ?? 0, OnClicked)
        {
            Name = $"Unlock {LocationId}",
            TextSize = 18,
            MinWidth = 116,
            AffordableWhen = () => CanBePurchased,
        };
        price.Icon.Sized(26).Add(new CurrencySprite { CountryId = State.CountryId });
        return price.Tall(46).CenterAt(Middle, Middle + 73).ShownWhen(() => !State.IsUnlocked);
    }

    private Widget BuildAlert()
    {
        // The mark's centre is at (14, -2), the upper left corner of the square, and the message
        // stands above it with its foot at -28.
        const float MarkX = Middle - 46;
        const float MarkY = Middle - 62;
        var mark = new GameButton("ui/badge-alert", ToggleAlertMessage)
        {
            Name = $"Alert {LocationId}",
            ClickSound = null,
            TouchMargin = 10,
        };
        MessageFrame.Holding(new Image("ui/tooltip-tail").Pin(Anchor.Bottom, 0, -2, Anchor.Top), alertMessage);
        return alertRoot.Stretch().Holding(
            mark.Wide(32).CenterAt(MarkX, MarkY), MessageFrame.At(MarkX, MarkY - 26, Anchor.Bottom));
    }
}
