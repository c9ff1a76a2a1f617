/*
 * Lists the unlocked shops of the current country and lets one video act on all of them.
 * GetDataItems fills UnlockedLocations, from which TotalCash, the figures and the collect button's
 * state are derived. A press on either button first records the country, and for collecting also
 * the sum, then starts the video; PayDouble or ExtendBoosts runs when it pays and works from what
 * was recorded. That order matters, because the current country and the waiting cash can change in
 * between.
 */
namespace Greenstack.Game;

/// <summary>
/// The map's offer of a video for all the shops of the current country: their cash doubled, or their profit boosted.
/// </summary>
public sealed class PopupMapAdsList : UIListController<PopupMapAdsListItem, GrowLocationState>
{
    private readonly WatchButton collectButton;
    private readonly WatchButton boostButton;
    private readonly UILocSheet boostTerms = new(null, TextStyles.On(Tone.Violet, 14)) { Align = TextAlign.Left };

    /// <summary>By the time the video pays, the player may be in another country.</summary>
    private CountryState countryOfVideo = GameState.CurrentCountryState;

    /// <summary>The sum on the button when the video was requested, before any multiplying.</summary>
    private double cashToDouble;

    public PopupMapAdsList()
        : base(() => new PopupMapAdsListItem())
    {
        collectButton = new WatchButton(AdPlacements.CollectAllLocations, PayDouble, "popup-map-collect-double")
        {
            Name = "CollectAll",
            SaysFailure = false,
            EnabledWhen = () => TotalCash > 0,
            OnPress = CollectAllLocations,
        };
        // Grey and not disabled when no shop has room for more boost, so that a press still
        // reaches BoostAllLocations, which tells the player why nothing happens.
        boostButton = new WatchButton(AdPlacements.BoostAllLocations, ExtendBoosts, "popup-map-boost-all")
        {
            Tone = Tone.Violet,
            OnPress = BoostAllLocations,
            GreyWhen = static () => GlobalAdBoostManager.Instance.LocationsWithRoom.IsEmpty,
        };
    }

    /// <summary>
    /// Empty until GetDataItems has run; TotalCash is 0 until then, which keeps the collect button
    /// disabled.
    /// </summary>
    public List<GrowLocationState> UnlockedLocations { get; private set; } = [];

    /// <summary>
    /// Added up anew at each read, because cash keeps coming in while the popup is open. Shops
    /// holding 200 and 300 give 500.
    /// </summary>
    private double TotalCash
    {
        get
        {
            double total = 0;
            foreach (GrowLocationState location in UnlockedLocations)
                total += location.UncollectedCash;
            return total;
        }
    }

    private static string? CountryName => GameState.CurrentCountryState.Setting?.Name;

    public Widget BuildView()
    {
        var doubled = new AmountLabel(() => IdleIncomeManager.AdMultiplier * TotalCash, TextStyles.On(Tone.Blue, 18))
        {
            Align = TextAlign.Left,
        };

        // The sum changes in every frame, so it has a label of its own, which creates no garbage.
        var total = new UILocSheet(null, TextStyles.OnPaper(15, FontWeight.SemiBold));
        total.SetText("label-totalEqual-wData", "");
        return new Column { Gap = 10 }.Holding(
            new ScrollList(new Column { Gap = 8 }.With(this)),
            new Panel(Panel.Inset).Tall(52).Holding(new Row { Gap = 6, Padding = new Edges(6, 0, 2, 0) }.Holding(
                total,
                new Spacer(),
                new AmountLabel(() => TotalCash, TextStyles.Gain with { Size = 20 }) { Align = TextAlign.Right }.Sized(120, 26),
                new Icon(null, 34).With(new CurrencySprite()))),
            new Row { Gap = 12 }.Holding(
                WithSecondLine(collectButton,
                    new Row { Gap = 4 }.Holding(new Icon(null, 24).With(new CurrencySprite()), doubled.Sized(90, 22)))
                    .Flexible(1.2f),
                WithSecondLine(boostButton, boostTerms).Flexible()));
    }

    /// <summary>
    /// Besides returning the rows, this stores them for TotalCash, so the total covers the same
    /// shops as the list. Event locations are left out of both.
    /// </summary>
    public override IReadOnlyList<GrowLocationState> GetDataItems() =>
        UnlockedLocations = GameStateQuery.GetLocationsUnlockedByCountry(GameState.CurrentCountryId)
            .FindAll(l => !l.IsEventLocation);

    public override void RefreshDisplayItem(PopupMapAdsListItem displayItem, GrowLocationState dataItem) =>
        displayItem.Show(dataItem);

    /// <summary>
    /// The terms come from the settings and are written again after a refresh, not fixed when the
    /// label is created.
    /// </summary>
    public override void PostRefresh() => boostTerms.SetText(
        "popup-map-boost-terms",
        Money.Factor(DefaultSettings.AdViewMultiplierBoost),
        DefaultSettings.AdViewMultiplierBoostTimePerAd.ToDuration().ToReadableString(maxParts: 2));

    public void CollectAllLocations()
    {
        // Country and sum must be recorded before Watch, since PayDouble reads both.
        countryOfVideo = CountryState;
        cashToDouble = TotalCash;
        collectButton.Watch();
    }

    public void BoostAllLocations()
    {
        // Recorded before the check, which is harmless when no video follows: the next press
        // overwrites it.
        countryOfVideo = CountryState;
        if (GlobalAdBoostManager.Instance.LocationsWithRoom.IsEmpty)
            OverlayMessageManager.Say("popup-MapAdsMaxBoost", CountryName);
        else
            boostButton.Watch();
    }

    /// <summary>
    /// Changes the given button and returns it. Calling it again for the same button would add
    /// another line.
    /// </summary>
    private static WatchButton WithSecondLine(WatchButton button, Widget line)
    {
        button.TextSize = 16;
        button.AddLine(line);
        return button.Tall(68);
    }

    /// <summary>
    /// Uses the recorded sum, so the player gets the amount that was on the button, whatever has
    /// come in during the video. The flying cash starts from that sum before multiplying.
    /// </summary>
    private void PayDouble()
    {
        IdleIncomeManager.Instance.CollectMultiplied(countryOfVideo, cashToDouble);
        OverlayMessageManager.Say("popup-MapAds2xMessage", countryOfVideo.Setting?.Name);
        DooberController?.DropCashForCountry(countryOfVideo, cashToDouble, Vector2.Zero);
    }

    /// <summary>
    /// Extends by country id, so the boost goes to the country where the video was requested, even
    /// if the map now shows another.
    /// </summary>
    private void ExtendBoosts()
    {
        GlobalAdBoostManager.Instance.ExtendWhereThereIsRoom(countryOfVideo.CountryId);
        OverlayMessageManager.Say("popup-MapAdsExtendTimers", "", countryOfVideo.Setting?.Name);
    }
}
