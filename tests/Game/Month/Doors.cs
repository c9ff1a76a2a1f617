/*
 * Maps names of screens to ways there, which press buttons, change the state or restart the game,
 * and sends a Wanderer along them. SeekTheUnseen and GoAnyWay choose the ways, and Go walks one
 * and then brings the player back to the open shop, where the next one starts. A way is mostly a
 * chain of steps joined by &&, so the first step that fails ends it. Whether a screen was met is
 * read from the player's ScreensSeen, which is filled while the game steps, and not from the way's
 * result.
 */
using System.Text.Json.Nodes;
using Ways = System.Collections.Generic.Dictionary<string, System.Func<bool>>;

namespace Greenstack.Tests;

/// <summary>
/// How a player gets to the screens that chance seldom leads to: from the shop by the game's own buttons, or through something
/// that the outside world does. A way returns false if it is closed today, as an event's is between two events.
/// </summary>
public sealed class Doors(TestGame game, Wanderer player)
{
    /// <summary>
    /// With absences of 11 hours, a month has about 65 sittings if no clock jumps, so four visits
    /// in each still leave room for every screen.
    /// </summary>
    private const int MostVisitsAtOnce = 4;
    private const int RoomsBeforeReview = 3;

    /// <summary>Only the cheat panel opens these.</summary>
    private static readonly string[] Doorless =
    [
        nameof(CraftTablePrototype), nameof(InformationPrototype), nameof(ItemUnlocked), nameof(ManagerDetailsPrototype),
        nameof(PopupAd2xBoost), nameof(PopupFakeAd), nameof(PopupInternetConnection), nameof(PopupPnPrompt),
    ];

    /// <summary>Those that progress closes for good come first.</summary>
    private KeyValuePair<string, Func<bool>>[] All => field ??=
        [.. InTheShop(), .. OnTheMap(), .. AtEvents(), .. InTheCollection(), .. AmongFriends(), .. FromOutside(), .. ByCheat()];

    /// <summary>
    /// Reads the same TopMostPopup that the player's ScreensSeen is filled from, so both know a
    /// screen by the same name. Null when nothing is open.
    /// </summary>
    private static BasePopup? Top => PopupController.Instance?.TopMostPopup as BasePopup;

    private static EventManager Events => EventManager.Instance;

    /// <summary>
    /// Looked up at each use, because a way may move the player to another shop between two steps.
    /// </summary>
    private GrowLocationState Here => game.State.CurrentLocationState;

    /// <summary>Tries the ways to screens that the player hasn't seen yet, and returns the screens that were reached.</summary>
    public List<string> SeekTheUnseen()
    {
        List<string> reached = [];
        foreach ((string screen, Func<bool> way) in All)
        {
            // Only successes count towards the limit. A way that is closed today costs nothing and
            // is tried again at the next call, and a screen that an earlier way met in passing is
            // skipped.
            if (reached.Count == MostVisitsAtOnce || player.ScreensSeen.Contains(screen))
                continue;
            Go(screen, way);
            // The way's own result won't do here: it may be true without the screen, or false
            // although the screen came up on the way.
            if (player.ScreensSeen.Contains(screen))
                reached.Add(screen);
        }

        return reached;
    }

    /// <summary>So that the rare screens are also met late in the game.</summary>
    public void GoAnyWay()
    {
        (string screen, Func<bool> way) = player.Pick(All);
        Go(screen, way);
    }

    private void Go(string screen, Func<bool> way)
    {
        // The extra second lets a screen appear that comes with a delay. The player looks around
        // only if the wanted screen is on top, not one that came up instead.
        if (way() && player.Rest(1) && Top?.PopupName == screen)
            player.LookAround();

        // Only other design data lets the player past that screen.
        if (screen == nameof(PopupForceUpgrade))
            RestartWith(_ => { });
        // Needed after a failed way too, since it may have stopped with a menu open. GetOut also
        // restores the network, which the way to PopupMustBeOnline cuts.
        player.GetOut();
    }

    /// <summary>
    /// PopupRateUs may take three rounds of Grow. Any popup ends the series early with false, but
    /// if it is the wanted one, the player has seen it all the same.
    /// </summary>
    private Ways InTheShop() => new()
    {
        [nameof(PopupNoSeeds)] = () => Do(JoinEventWithOneSeed) && Grow(),
        [nameof(PopupRateUs)] = () => AtHome() && Do(SpeedUpCart)
            && Enumerable.Range(0, RoomsBeforeReview).All(_ => Top is null && Grow()),
        [nameof(PopupPickStrainForPlot)] = Grow,
        [nameof(PopupSwapItem)] = () => Tap("Replant", "Replant table"),
        [nameof(PopupAutoSort)] = () => Tap("Replant", "popup-title-autoSort"),
        [nameof(PopupRenovatedShop)] = () => AtHome() && Renovate(),
        [nameof(PopupAdOffer)] = () => Tap("Host offer"),
        [nameof(PopupDailyRewards)] = () => player.Tap(DailyRewardAlertController.Required.Alert),
        [nameof(PopupPermanentOffer)] = () => Tap("feature-store", "PermanentOffer"),
        [nameof(ConfirmReplaceOverlay)] = () => Tap("feature-goals", "ReplaceGoal"),
    };

    private Ways OnTheMap() => new()
    {
        [nameof(PopupCountryDetails)] = () => Tap("feature-map") && TapNextCountry(),
        [nameof(PopupMapDetails)] = () => Tap("feature-map") && (TapLockedTown() || BuyNextCountry()),
        [nameof(PopupEventTrophyRoom)] = () => Tap("feature-map", "TrophyRoom"),
        [nameof(PopupLocationLoading)] = () => Tap("feature-map") && Tap<PopupMapTile>(tile => tile.Look == MapTileLook.Unlocked),
    };

    /// <summary>
    /// Two screens share PackOneSeed, because it passes through the choice of strains and stops at
    /// the seed warning. The way to PopupTournamentName first makes the game forget that a name was
    /// set, or it would be asked for only once.
    /// </summary>
    private Ways AtEvents() => new()
    {
        [nameof(PopupEventBegin)] = () => Tap("Event"),
        [nameof(PopupEventStrainSelect)] = PackOneSeed,
        [nameof(PopupEventSeedWarning)] = PackOneSeed,
        [nameof(PopupEventRewards)] = () => AtEvent() && Tap("feature-goals"),
        [nameof(PopupEventStore)] = () => AtEvent() && Tap("feature-store"),
        [nameof(PopupEventOffer)] = () => AtEvent() && Tap("feature-store") && Tap<EventOfferUI>(),
        [nameof(PopupGrowthBoostDetails)] = () => AtEvent() && Tap("Growth boost"),
        [nameof(PopupEventEnd)] = () => AtEvent() && Tap("Event"),
        [nameof(PopupTournamentAnnounce)] = AwaitAnnouncement,
        [nameof(PopupTournament)] = OpenTournament,
        [nameof(PopupTournamentName)] = () => Do(() => game.State.HasSetPlayerName = false) && OpenTournament(),
        [nameof(PopupTournamentRewards)] = () => OpenTournament() && Tap("tournament-goals-and-rewards"),
    };

    /// <summary>
    /// PopupStrainUpgraded and PopupLazyPurchase take the same path and differ in the purse. Both
    /// add the cards, so that cards don't hold up the level, but the second then empties the
    /// currency, so that the price can't be paid.
    /// </summary>
    private Ways InTheCollection() => new()
    {
        [nameof(PopupStrainUnlocked)] = () => Do(CollectionCheats.UnlockNextStrain),
        [nameof(PopupStrainDetails)] = OpenStrain,
        [nameof(PopupStrainInfo)] = () => OpenStrain() && Tap("Info"),
        [nameof(PopupStrainUpgraded)] = () => Do(CollectionCheats.AddStrainCards) && OpenStrain() && Tap("label-level-up"),
        [nameof(PopupLazyPurchase)] = () => Do(CollectionCheats.AddStrainCards) && Do(Cheats.ResetCurrency)
            && OpenStrain() && Tap("label-level-up"),
        [nameof(PopupManagerDetails)] = OpenManager,
        [nameof(PopupManagerUpgrade)] = () => Do(CollectionCheats.AddManagerCards) && OpenManager() && Tap("label-level-up"),
        [nameof(PopupManagersIntro)] = ComeBackAsVeteran,
    };

    /// <summary>
    /// The way to PopupCloudSave first looks for the button that finds a save, and signs in to Play
    /// Games only if that button isn't there.
    /// </summary>
    private Ways AmongFriends() => new()
    {
        [nameof(PopupChooseName)] = () => Tap("Settings", "popup-name-title"),
        [nameof(PopupChooseAvatar)] = () => Tap("Settings", "popup-name-title", "Avatar"),
        [nameof(PopupLanguage)] = () => Tap("Settings", "Language"),
        [nameof(PopupTestSignIn)] = () => Tap("Settings", "Play Games"),
        [nameof(PopupCloudSave)] = () => Tap("Settings")
            && (Tap("popup-settings-find-save") || Tap("Play Games", "popup-signin-succeed", "popup-settings-find-save")),
        [nameof(PopupSocial)] = OpenFriends,
        [nameof(PopupAddFriend)] = () => OpenFriends() && Tap("popup-social-add"),
        [nameof(PopupRewardedCrates)] = () => OpenFriends() && Tap("popup-social-invite"),
        [nameof(PopupShareSheet)] = () => OpenFriends() && Tap("popup-social-invite", "popup-referrals-invite"),
        [nameof(PopupCouponClaim)] = () => Tap("News", "page-news-redeem"),
    };

    private Ways FromOutside() => new()
    {
        [nameof(PopupMessage)] = () => Push(("alert", "Hello")),
        [nameof(PopupAdminReward)] = () => Push(("adminReward", "1"), ("reward", """[{"reward":"Gems","qty":"5"}]""")),
        [nameof(PopupMustBeOnline)] = () =>
            Do(() => game.Settings.Offline = true) && Do(() => player.Minimise(TimeSpan.FromMinutes(10))),
        [nameof(PopupPrivacyAgreement)] = () => RestartWith(defaults => defaults["RequirePrivacyAgreement"] = 1),
        [nameof(PopupForceUpgrade)] = () => RestartWith(defaults => defaults["AndroidRequiredVersion"] = "99.0"),
    };

    private Ways ByCheat() =>
        Doorless.ToDictionary(screen => screen, Func<bool> (screen) => () => Do(() => EveryScreenTests.Open(game, screen)));

    /// <summary>
    /// True says only that the shop is still there half a second later, not that the deed had any
    /// effect.
    /// </summary>
    private bool Do(Action deed)
    {
        deed();
        return player.Rest(0.5);
    }

    private bool Push(params (string Key, string Value)[] link) => Do(() => game.Push(link));

    /// <summary>One button after the other.</summary>
    private bool Tap(params string[] names) => names.All(name => Tap<Button>(button => button.Name == name));

    /// <summary>The first of its kind on the top screen, or else in the shop.</summary>
    private bool Tap<T>(Predicate<T>? fits = null) where T : Button =>
        player.Tap((Top?.Owner ?? game.World.Root).FindAllBelow<T>().Find(fits ?? (_ => true)));

    private bool TapLockedTown() => Tap<PopupMapTile>(tile => tile.Look is MapTileLook.Locked or MapTileLook.ReadyToUnlock);

    private bool TapNextCountry() => Tap<Button>(button => button.Name.StartsWith("Unlock country", StringComparison.Ordinal));

    private bool BuyNextCountry()
    {
        if (!TapNextCountry() || Top is not PopupCountryDetails { PopupCountryState: { Setting: { } row } country })
            return false;
        // The price is paid by PayingCountry, which need not be the country on sale, so the cash
        // goes there.
        country.PayingCountry?.AddCash(row.UnlockCost);
        // Arrive closes whatever is open, so this way doesn't end at the map's details. It changes
        // the map, and a later try may then find a locked town.
        return Tap<PriceButton>() && Arrive();
    }

    /// <summary>
    /// A player who is already in a town stays there. From an event, the way leads over the map to
    /// the first tile, and the location is checked again on arrival.
    /// </summary>
    private bool AtHome() =>
        !Events.IsCurrentLocationEvent || (Tap("feature-map", "Tile 1") && Arrive() && !Events.IsCurrentLocationEvent);

    private bool AtEvent()
    {
        // One return serves two cases: true if the player is at the event already, false if there
        // is none to go to.
        if (Events.IsCurrentLocationEvent || Events is { FirstOpenEvent: null, ActivePlayerEvent: null })
            return Events.IsCurrentLocationEvent;
        // The results of these taps are dropped on purpose, because not every event asks for
        // strains and the seed warning needn't appear. The location after the journey decides.
        if (Tap("Event", "event-start") && Tap<PickEventStrainListItem>())
            Tap("event-start", "event-seeds-start-anyway");
        return Arrive() && Events.IsCurrentLocationEvent;
    }

    /// <summary>
    /// Loading gets three seconds before GetOut clears away what the arrival brings. If the shop
    /// isn't there by then, the result is false and GetOut isn't called.
    /// </summary>
    private bool Arrive() => player.Rest(3) && Do(player.GetOut);

    /// <summary>
    /// Stops with the seed warning still open, so a caller who wants to travel must confirm it. The
    /// pattern is also false when no event is open.
    /// </summary>
    private bool PackOneSeed() =>
        Events is { ActivePlayerEvent: null, FirstOpenEvent.EventType: EventTypes.PickStrains }
        && Tap("Event", "event-start") && Tap<PickEventStrainListItem>() && Tap("event-start");

    /// <summary>In a town, crates bring more seeds than there are tables.</summary>
    private void JoinEventWithOneSeed()
    {
        if (PackOneSeed())
            Tap("event-seeds-start-anyway");
        Arrive();
    }

    /// <summary>The announcement waits for a moment without input, and for a pause after the last offer.</summary>
    private bool AwaitAnnouncement() =>
        game.State.ActiveTournamentState is { HasSeenTournamentStartedInterstitial: false } ? player.Rest(25) : OpenTournament();

    /// <summary>A ban is among the mishaps, and only the backend can lift it.</summary>
    private bool OpenTournament() =>
        (!game.State.IsTournamentBanned || Push(("tournamentBan", "1"), ("assign", "0"))) && Tap("Tournament");

    /// <summary>Plants tables until something else comes up, and then builds the next room without the wait.</summary>
    private bool Grow()
    {
        // Each round either fills one table or returns, so the loop ends. The cost is added before
        // each tap so that cash is never the obstacle.
        while (GrowRoomController.Required.Plots.FirstOrDefault(plot => !plot.IsAssigned) is { } empty)
        {
            Here.CountryState.AddCash(empty.PlotSetting!.UnlockCost);
            if (!player.Tap(empty.PBB.Button) || Top is not PopupPickStrainForPlot picker)
                return true;
            PickStrainListItem? best = picker.Owner.FindBelow<PickStrainListItem>();
            // Without a seed to choose, the tap on null is false and the picker stays open. True
            // here means that something interrupted the planting, and the caller finds out what
            // from the top screen.
            if (!player.Tap(best?.SelectButton) || !player.Rest(1) || !empty.IsAssigned || Top is not null)
                return true;
        }

        if (GrowRoomExpandUI.Required.OffersRenovation)
            return Renovate();
        Here.CountryState.AddCash(Here.NextPlotGroupSetting?.Cost ?? 0);
        // A new site takes two taps, one to start the work and one to open the room once its timer
        // is at zero. If work is already under way, only the second is due.
        if (!Here.HasStartedExpansion)
            TapBuildingSite();
        return Here.HasStartedExpansion && Do(() => TimerManager.Instance.SetTimeLeft(Here.ExpansionTimerKey, 0))
            && TapBuildingSite() && player.Rest(2);
    }

    /// <summary>Without this, a new table may lower the income, and then the game doesn't ask how the player likes it.</summary>
    private void SpeedUpCart() => Here.ProcessingRoom.ProductionMultiplier = 1e9;

    private bool TapBuildingSite() => player.Tap(GrowRoomExpandUI.Required.Owner.FindBelow<Button>());

    private bool Renovate()
    {
        // The cost is 0 when there is no next prestige, and then the missing button makes the way
        // fail.
        Here.CountryState.AddCash(Here.NextPrestige?.Cost ?? 0);
        return Tap("Place", "label-renovate");
    }

    /// <summary>
    /// Needs at least one unlocked strain, as MinBy gives null for an empty list. The lowest level
    /// leaves the most room for the ways that go on to level up.
    /// </summary>
    private bool OpenStrain() => AtHome() && Tap("hud-strains")
        && Tap(StrainStateQuery.Instance.UnlockedStrains.MinBy(strain => strain.Level)!.Key);

    private bool OpenManager() => AtHome() && Tap("feature-managers")
        && Tap<Button>(button => button.FindAbove<PopupManagerCollectionListItem>() is { Manager.IsUnlocked: true });

    private bool OpenFriends()
    {
        // This result is ignored because a detour may come first: a player without a name is asked
        // for one, and the crates may then cover the friends. Hence the order of the two checks,
        // and only the last screen counts.
        Tap("Friends");
        if (Top is PopupChooseName)
            game.Enter("Wanderer");
        if (Top is PopupRewardedCrates)
            Tap("Close");
        return Top is PopupSocial;
    }

    /// <summary>With a save from before the managers had levels.</summary>
    private bool ComeBackAsVeteran()
    {
        if (GameStateQuery.Instance.LocationUnlockedCount < 2 || Events.IsCurrentLocationEvent)
            return false;
        // Both values must be set before the restart, since it is the next start that looks at
        // them.
        game.State.InstallVersion = "1.0.0";
        game.State.HasCheckedToShowManagerUpgrades = false;
        player.Restart(TimeSpan.FromSeconds(5));
        return player.Rest(1);
    }

    private bool RestartWith(Action<JsonNode> changeDefaults)
    {
        // Design data is read at the start, so a change shows only after the restart. Go passes an
        // empty change to get rid of the previous one, which relies on PublishDesign starting from
        // the unchanged design.
        game.PublishDesign(design => changeDefaults(design["Defaults"]!));
        player.Restart(TimeSpan.FromSeconds(5));
        return player.Rest(1);
    }
}
