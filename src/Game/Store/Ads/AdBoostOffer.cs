/*
 * The panel reads the boost of the player's current location afresh through static properties,
 * which the HUD chip uses too. Both buttons first pass CanExtendBoost, which explains a refusal to
 * the player. Gems then extend the boost at once through GlobalAdBoostManager, while a video does
 * so later, when the watch button calls Extend. The country is therefore noted at the press and
 * used again at the payout.
 */
namespace Greenstack.Game;

/// <summary>The foot of both boost screens: what is left of the video boost, and two ways to get more of it.</summary>
public sealed class AdBoostOffer : Panel
{
    private readonly WatchButton watchButton;

    /// <summary>By the time the video pays, the player may be elsewhere.</summary>
    private string countryOfVideo = "";

    public AdBoostOffer()
        : base(Inset)
    {
        Padding = new Edges(14, 12, 14, 14);
        Gap = 9;
        watchButton = new WatchButton(AdPlacements.DoubleProfit, Extend)
        {
            OnPress = WatchAdPressed,
            GreyWhen = static () => Boosts.LocationsWithRoom.IsEmpty,
        };
        // Buying is disabled while a video is awaited, since a purchase could fill the room that
        // the video is meant to use. Both buttons turn grey by the same test, so they can't
        // disagree.
        var buyButton = new GemButton(() => Defaults.GemCostProfitBoost, BuyBoostPressed)
        {
            Name = "Buy boost",
            IsRepeatable = true,
            EnabledWhen = () => !watchButton.IsWaiting,
            GreyWhen = watchButton.GreyWhen,
        };
        // The two conditions on TimeLeft exclude each other: from one second upwards the progress
        // shows, below that the text about what a video would bring.
        this.Holding(
            BuildProgress().ShownWhen(() => TimeLeft >= 1),
            new NumberLabel(() => SecondsOfUse, DescribeEffect, TextStyles.Name) { Wrap = true }.ShownWhen(() => TimeLeft < 1),
            new Row { Gap = 12 }.Holding(watchButton.Tall(60).Flexible(), buyButton.Sized(140, 60)));
    }

    /// <summary>The time left of the current location's video boost.</summary>
    public static double TimeLeft => Boosts.LocationBoostTimeRemaining(LiveState.Required.CurrentLocationId);

    /// <summary>How full the current location's supply of boost time is.</summary>
    public static float ShareLeft => (float)(TimeLeft / Defaults.AdViewMultiplierBoostMaxTime);

    /// <summary>The factor that a video would put on the current location's profit.</summary>
    public static float Multiplier => Boosts.MultiplierAt(LiveState.Required.CurrentLocationId);

    /// <summary>The name of the event, or else of the country.</summary>
    public static string? PlaceName => NameOf(LiveState.Required.CurrentCountryId);

    private static GlobalAdBoostManager Boosts => GlobalAdBoostManager.Instance;

    private static DefaultSettings Defaults => GameSettingsManager.Instance.Defaults;

    private static EventSetting? Event => EventManager.Instance.CurrentLocationEventSetting;

    /// <summary>
    /// Only the current location counts here, whereas LocationsWithRoom covers the open locations
    /// of the whole country.
    /// </summary>
    private static bool HasRoomHere => Boosts.HasRoom(LiveState.Required.CurrentLocationId);

    private static double SecondsOfUse => Boosts.SecondsOfUse(LiveState.Required.CurrentLocationId);

    public static void BuyBoostPressed()
    {
        if (!CanExtendBoost())
            return;
        // CanExtendBoost has just found room, so a refusal here means that the gems didn't
        // suffice.
        if (Boosts.TryBuyExtension())
            Celebrate(LiveState.Required.CurrentCountryId);
        else
            OverlayMessageManager.Say("not-enough-gems");
    }

    public void WatchAdPressed()
    {
        // Noted before the video starts, because Extend reads it when the reward comes. A player
        // who asks in one country and then moves to another still gets the boost in the first.
        countryOfVideo = LiveState.Required.CurrentCountryId;
        if (CanExtendBoost())
            watchButton.Watch();
    }

    private static bool CanExtendBoost()
    {
        // Room at one location is enough, even if the current one is full, because an extension
        // goes to each location of the country that has room.
        if (!Boosts.LocationsWithRoom.IsEmpty)
            return true;
        // At an event, the boost can be refused for two reasons. If more time would still be of
        // use, the limit is what stops it; otherwise the boost already lasts until the event ends.
        // Outside events the key goes unused.
        string eventKey = SecondsOfUse > 0 ? "event-boost-at-max" : "popup-confirm-boost-outlasts-event";
        OverlayMessageManager.Say(Event is null ? "popup-MapAdsMaxBoost" : eventKey, PlaceName);
        return false;
    }

    /// <summary>
    /// Events are looked up first, then countries. The result is null if the id belongs to neither.
    /// </summary>
    private static string? NameOf(string countryId) =>
        GameSettingsManager.Instance.FindEvent(countryId)?.Title ?? GameSettingsManager.Instance.FindCountry(countryId)?.Name;

    /// <summary>
    /// The id is passed in because a video's country may no longer be the current one. The country
    /// text takes the name as its second argument, after an empty one, while the event text takes
    /// it as its first.
    /// </summary>
    private static void Celebrate(string countryId)
    {
        if (EventManager.IsEventId(countryId))
            OverlayMessageManager.Say("event-boost-extended", NameOf(countryId));
        else
            OverlayMessageManager.Say("popup-MapAdsExtendTimers", "", NameOf(countryId));
        SoundManager.Play("Boost-Start");
    }

    private static string DescribeExtension(double seconds) => Describe("popup-boost-extend", seconds);

    private static string DescribeExtensionElsewhere(double seconds) => Describe("popup-boost-extend-other", seconds);

    private static string DescribeEffect(double seconds) =>
        Describe(Event is null ? "popup-boost-country" : "event-boost", seconds);

    /// <summary>
    /// The texts that come through here share one order of arguments: factor, place, time. The time
    /// has at most two parts.
    /// </summary>
    private static string Describe(string textKey, double seconds) => LocalizationController.Format(
        textKey, Multiplier, PlaceName, seconds.ToDuration().ToReadableStringLong(maxParts: 2));

    /// <summary>
    /// At most one of the two labels shows: the first if this location has room, the second if only
    /// others do. With no room anywhere, the bar stands alone.
    /// </summary>
    private static Column BuildProgress() => new Column { Gap = 10 }.Holding(
        new Bar(Tone.Gold, () => ShareLeft).Holding(
            new CountdownLabel(() => TimeLeft) { ReadableParts = 4, TextID = "boost-time-left" },
            new Icon("icons/profit-ball", 38).Pin(Anchor.Left, 8, 0, Anchor.Center)),
        new NumberLabel(() => SecondsOfUse, DescribeExtension, TextStyles.Body) { Wrap = true }
            .ShownWhen(() => HasRoomHere),
        new NumberLabel(() => SecondsOfUse, DescribeExtensionElsewhere, TextStyles.Body) { Wrap = true }
            .ShownWhen(() => !HasRoomHere && !Boosts.LocationsWithRoom.IsEmpty));

    /// <summary>
    /// The room is checked again at the payout, as it may have gone since the press. The message
    /// then names the video's country, not the current one.
    /// </summary>
    private void Extend()
    {
        if (Boosts.ExtendWhereThereIsRoom(countryOfVideo))
            Celebrate(countryOfVideo);
        else
            OverlayMessageManager.Say(
                EventManager.IsEventId(countryOfVideo) ? "event-boost-full" : "popup-MapAdsMaxBoost", NameOf(countryOfVideo));
    }
}
