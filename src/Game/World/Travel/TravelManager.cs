namespace Greenstack.Game;

/// <summary>
/// The only way to another location. The new look is loaded behind the loading screen before anything changes, so a journey that
/// fails, or is cut short by the end of the program, leaves the player where they were.
/// </summary>
public sealed class TravelManager : BaseGameManager<TravelManager>
{
    public const string ErrorTravelingID = "error-traveling";

    /// <summary>Pictures that take longer than this fade in after the arrival.</summary>
    private const double LongestWaitForArt = 5;

    /// <summary>Nobody may wonder whether the click was noticed.</summary>
    private const double LongestWaitForCover = 0.5;

    /// <summary>The location that the play scene shows. The record forgets it when the design data drops it.</summary>
    private string? shownLocationId;

    /// <summary>The location where the last run ended.</summary>
    private string? savedLocationId;

    private bool isStranded;
    private Routine? journey;
    private double arrivedAt = double.NegativeInfinity;

    /// <summary>From the request until the player has arrived or has been told why not.</summary>
    public bool IsTraveling => journey is { IsRunning: true };

    public double SecondsSinceArrival => FrameTime.RealNow - arrivedAt;

    /// <summary>Sets off. A request made during another journey is ignored.</summary>
    /// <param name="hideAllPopups">Whether the arrival closes the screens that are open.</param>
    /// <param name="delay">Seconds before the loading screen appears, for a screen that has something to show first.</param>
    public void TravelTo(string locationId, bool hideAllPopups = true, float delay = 0)
    {
        if (!IsTraveling)
            journey = StartRoutine(Travel(locationId, hideAllPopups, delay));
    }

    /// <summary>
    /// Closes the screens that a journey leaves behind. It may begin by itself, so news that the player may not have read stays.
    /// </summary>
    public static void HideScreens() => PopupController?.HideAll(
    [
        nameof(PopupLocationLoading), nameof(PopupMessage), nameof(PopupPurchaseConfirmed), nameof(PopupCouponClaim),
    ]);

    /// <summary>Only the arrival, which needs no screen and loads no look.</summary>
    public void finishTravelTo(string locationId, bool hideAllPopups = true)
    {
        GameEvents.Trigger_BeforeLocationChange();

        // As the map closes, it pays out the location that the player is leaving.
        if (hideAllPopups)
            HideScreens();

        // Time away from a country is counted from now on, so moving around within it never counts.
        NoteVisit();
        GrowLocationState destination = GameState.FindOrCreateLocationState(locationId);
        if (GameState.CurrentLocationId != locationId)
            GameState.PreviousLocationId = GameState.CurrentLocationId;
        GameState.CurrentLocationId = locationId;
        GameEvents.Trigger_LocationChanged();
        GameScrollingArea.Instance?.ShowEntrance();

        CollectOnArrival(destination);
        NoteVisit();
        GameStateManager.SaveManager.RequestSave();
    }

    public override void OnBootupStarted() => savedLocationId = GameStateOrNull?.CurrentLocationId;

    public override void OnBootupCompleted()
    {
        NoteLocation();

        // If the locations differ, the design data no longer has the event where the player was, and the boot has brought them
        // home. Otherwise the last run may have ended with the map open, which collects the shop's earnings only when it closes.
        if (savedLocationId != GameState.CurrentLocationId)
            CollectOnArrival(LocationState);
        else
            LocationState.CollectCash();
    }

    public override void OnConfigReloaded() =>
        isStranded = shownLocationId is not null && GameSettingsManager.FindLocation(shownLocationId) is null;

    protected override void OnStart() => Listen(GameEvents.OnLocationChanged, NoteLocation);

    protected override void OnUpdate()
    {
        if (!isStranded || IsTraveling)
            return;
        isStranded = false;
        TravelTo(GameState.FirstLocationId);
    }

    private static Wait WaitFor(Func<bool> condition, double atMostSeconds)
    {
        double end = FrameTime.RealNow + atMostSeconds;
        return Wait.Until(() => condition() || FrameTime.RealNow > end);
    }

    private static string NameOf(string locationId) =>
        GameSettingsManager.FindLocation(locationId) is null ? locationId : GameState.FindOrCreateLocationState(locationId).Name;

    private static bool IsLongAway(GrowLocationState location) =>
        location.LastVisitTs >= 1 && TimeManager.TimeSince(location.LastVisitTs) >= DefaultSettings.IdleProfitPopupMinTimeAway;

    /// <summary>
    /// Collects garbage after each room. All of a new shop survives, so a single collection at the end would cost a frame.
    /// </summary>
    private static IEnumerator<Wait> AwaitRooms()
    {
        yield return Wait.NextFrame;
        while (GameScene is { GrowRoom.IsBuilding: true })
        {
            GC.Collect(0);
            yield return Wait.NextFrame;
        }

        yield return Wait.NextFrame;
    }

    private void NoteLocation()
    {
        shownLocationId = GameState.CurrentLocationId;
        isStranded = false;
    }

    private IEnumerator<Wait> Travel(string locationId, bool hideAllPopups, float delay)
    {
        yield return Wait.RealSeconds(delay);

        // Loading it only when the screen draws it would hold up the first frames of the fade.
        using AtlasHold coverArt = SpriteCatalog.Current.Hold("journey", "outdoor/sky-day");
        yield return WaitFor(() => coverArt.IsDone, LongestWaitForCover);

        // The arrival would close a video that has begun meanwhile, and it wouldn't pay.
        yield return Wait.Until(static () => !AdManager.Instance.IsVideoShowing);

        PopupLocationLoading? cover = PopupController?.Create<PopupLocationLoading>();
        try
        {
            yield return Wait.Until(() => cover.OrNull() is not { IsFading: true });

            bool? isLoaded = null;
            LocationSkinManager.LoadForNextLocation(locationId, answer => isLoaded = answer);
            yield return Wait.Until(() => isLoaded is not null);
            if (isLoaded == false)
            {
                cover.OrNull()?.Hide();
                yield return Wait.Until(() => cover.OrNull() is not { IsVisible: true });
                OverlayMessageManager.Say(ErrorTravelingID, NameOf(locationId));
                yield break;
            }

            using AtlasHold arrivalArt = HoldArrivalArt(GameState.FindOrCreateLocationState(locationId));
            yield return WaitFor(() => LocationSkinManager.ArtProgress >= 1 && arrivalArt.IsDone, LongestWaitForArt);
            finishTravelTo(locationId, hideAllPopups);
            cover.OrNull()?.MoveToTop();
            yield return Wait.For(AwaitRooms());
        }
        finally
        {
            // Whatever fails on the way, the player must not be left behind the loading screen.
            arrivedAt = FrameTime.RealNow;
            cover.OrNull()?.MoveToTop();
            cover.OrNull()?.Hide();
        }
    }

    /// <summary>
    /// Includes the pictures of the welcome-back screen, so that no frame the player sees has to load a whole atlas.
    /// </summary>
    private static AtlasHold HoldArrivalArt(GrowLocationState destination)
    {
        bool isAbroad = destination.CountryId != GameState.CurrentCountryId;
        return destination.CountryState.UntoldAbsence is not null || (isAbroad && IsLongAway(destination))
            ? SpriteCatalog.Current.Hold("badges", PopupIdleIncome.PictureIn(destination.CountryId), Stage.Night)
            : SpriteCatalog.Current.Hold("badges");
    }

    private static void NoteVisit()
    {
        foreach (GrowLocationState location in GameStateQuery.GetLocationsUnlockedByCountry(GameState.CurrentCountryId))
            location.LastVisitTs = TimeManager.Time;
    }

    /// <summary>
    /// After a long time abroad the whole country pays out, with a welcome; otherwise only the destination does.
    /// </summary>
    private static void CollectOnArrival(GrowLocationState destination)
    {
        double waiting = GameStateQuery.GetLocationsUnlockedByCountry(GameState.CurrentCountryId)
            .Sum(location => location.UncollectedCash);
        if (IsLongAway(destination) && waiting > 0)
        {
            long seconds = TimeManager.TimeSince(destination.LastVisitTs);
            IdleIncomeManager.Instance.PayTimeAway(new() { Seconds = seconds, Income = waiting, Reason = TimestepReason.Sync });
        }
        else if (destination.CollectCash() is > 0 and var cash)
        {
            DooberController?.DropCash(cash, Vector2.Zero);
        }
    }
}
