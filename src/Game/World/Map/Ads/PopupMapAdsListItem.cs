/*
 * Shows one shop as a row whose cash and boost time are read live through LocationState, while
 * Show sets the icons and the name once per call. A row can therefore be given another shop by
 * calling Show again.
 */
namespace Greenstack.Game;

/// <summary>A shop in the map's video offer: the cash that waits there, and what is left of its boost.</summary>
public sealed class PopupMapAdsListItem : Panel
{
    private readonly Icon icon = new(null, 50);
    private readonly Icon cashIcon = new(null, 34);
    private readonly UILabel locationLabel = new(TextStyles.Name) { Align = TextAlign.Left };

    public PopupMapAdsListItem()
    {
        Height = 68;
        Icon bolt = new("icons/lightning", 20);
        var boostTime = new CountdownLabel(() => BoostSeconds, TextStyles.Small)
        {
            Align = TextAlign.Left,
            ReadableParts = 2,
            TextID = "popup-map-boost-left",
            EndedID = "label-noBoost",
        };
        Row boost = new Row { Gap = 4 }.Holding(bolt, boostTime.Sized(190, 18));
        // Dims the bolt and the text together once no boost time is left; the row keeps its place,
        // so the layout doesn't shift.
        boost.OnRefresh = () => boost.Alpha = BoostSeconds > 0 ? 1 : 0.55f;
        AddChild(new Row { Gap = 8 }).Holding(
            icon,
            new Column { Justify = Alignment.Center }.Flexible().Holding(locationLabel, boost),
            new AmountLabel(() => LocationState.UncollectedCash, TextStyles.Figure) { Align = TextAlign.Right }.Sized(90, 24),
            cashIcon);
    }

    /// <summary>
    /// Starts with the current shop so that the labels' functions have something to read before the
    /// first call of Show.
    /// </summary>
    public GrowLocationState LocationState { get; private set; } = LiveState.Required.CurrentLocationState;

    private double BoostSeconds => GlobalAdBoostManager.Instance.LocationBoostTimeRemaining(LocationState.LocationId);

    public void Show(GrowLocationState location)
    {
        // Switches the cash and the countdown to the new shop, since both look it up here.
        LocationState = location;
        icon.SetSprite($"UI_SubHUD_Location icon {location.LocationSetting?.IconName}");
        cashIcon.Sprite = Money.CashIcon(location.CountryState);
        locationLabel.text = location.Name;
    }
}
