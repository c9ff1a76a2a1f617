/*
 * Covers the way into an event: invitation, refusal, choice of strains, loading, arrival, and what
 * differs from home once there. Tests of the entry itself start from WaitFor and tap through the
 * screens, while those about life at the event use Join to skip them. Invitations open by
 * themselves as time passes, so NextInvitation runs the game second by second to catch one.
 */
namespace Greenstack.Tests;

public sealed class JoiningEventsTests : EventTest
{
    [Fact]
    public void TheProfitScreenMentionsTheBoostInsteadOfCallingTheRoomsBalanced()
    {
        EventState record = Join();
        record.LocationState.Plant(1, record.StrainsInDeck.First());
        // Raises the limit so that a shop with a single planted table counts as balanced, which
        // gives the screen the tip that the boost must later replace.
        GameSettingsManager.Instance.Defaults.BalancedIdleRatio = 30;
        PopupIdleDetails screen = Popups.Create<PopupIdleDetails>();
        Game.Run(0.5);
        Assert.Contains(LocalizationController.Format("popup-idle-details-tip-balanced"), screen.Owner.Texts());

        ConsumableBoostSetting boost = GameSettingsManager.Instance.FindConsumableBoost("growth-5x-1h")!;
        // The huge multiplier makes the boost outweigh the rest, and the price of one gem keeps it
        // affordable. Both change the design data before the purchase reads them.
        boost.Multiplier = 1000;
        boost.GemCost = 1;
        ConsumableBoostManager.Instance.BuyBoost(boost);
        Game.Run(0.5);

        Assert.Contains(LocalizationController.Format("popup-idle-details-tip-boosted"), screen.Owner.Texts());
        Assert.Empty(screen.Owner.FindOverflows());
    }

    /// <summary>
    /// The player has opened the map without leaving, so tapping the island has nowhere to travel
    /// to: it must close the map and leave the location as it is.
    /// </summary>
    [Fact]
    public void TheIslandClosesTheMapForAPlayerWhoIsAtTheEvent()
    {
        EventState record = Join();
        Events.ExitEvent();
        PopupMap map = WaitForScreen<PopupMap>();

        Game.World.Tap("EventIsland");
        Game.Run(1);

        Assert.False(map.IsAlive);
        Assert.Equal(record.Key, Game.State.CurrentLocationId);
    }

    [Fact]
    public void AnEventInvitesOnceBeforeItsStartAndOnceAfterIt()
    {
        Game.Run(10, frame: 0.25);
        CloseScreens();
        Game.Run(125, frame: 0.25);
        // Takes the second upcoming event, then stays away until 30 seconds before it starts, so
        // both its invitations fall within the test.
        EventSetting next = GameSettingsManager.Instance.Settings.Events.Where(row => row.TimeUntilStart > 0).ElementAt(1);
        Game.StayAway(TimeSpan.FromSeconds(next.TimeUntilStart - 30));
        Assert.Equal(next.Key, NextInvitation(withinSeconds: 10)?.Key);
        Assert.DoesNotContain("Start", Popups.Owner.Texts());

        Popups.HideAll();
        // This quiet stretch runs across the start: from about 30 seconds before it, 115 seconds
        // lead to at least 85 after it. The second invitation thus comes some time after the
        // start, not right at it.
        Assert.Null(NextInvitation(withinSeconds: 115));

        Assert.Equal(next.Key, NextInvitation(withinSeconds: 15)?.Key);
        Assert.Contains("Start", Popups.Owner.Texts());
        Popups.HideAll();
        Assert.Null(NextInvitation(withinSeconds: 135));
    }

    [Fact]
    public void APlayerWithOneShopIsNeitherInvitedNorLetIn()
    {
        // Takes back the second shop that the base class unlocked. The caches must be cleared too,
        // or queries could still answer from before.
        Game.State.FindOrCreateLocationState("2").IsUnlocked = false;
        GameStateQuery.Instance.ClearAllCaches();
        EventSetting open = WaitFor(EventTypes.AssignedStrains);
        Assert.Null(PopupEventBegin.EventToShowInterstitialFor);

        const string reason = "Events open with your second shop.";
        Events.OpenEventFlow();
        Assert.Contains(reason, WaitForScreen<PopupEventBegin>().Owner.Texts());
        // The button still answers, but with the reason in place of a journey. That the event is
        // open is checked next, so the refusal is due to the player's shops.
        Game.World.Tap("event-start");

        Assert.Same(open, Events.FirstOpenEvent);
        Assert.Equal(reason, OverlayMessageManager.Required.ShownText);
    }

    [Fact]
    public void StartLeadsIntoACopyOfTheVenueWithTheAssignedStrains()
    {
        EventSetting open = WaitFor(EventTypes.AssignedStrains);
        Game.World.Tap("Event");
        WaitForScreen<PopupEventBegin>();
        Game.World.Tap("event-start");
        ArriveAt(open.Key);

        EventState record = Events.ActivePlayerEvent!;
        Assert.Equal((open.Key, 0d), (Game.State.CurrentCountryId, record.CountryState.Cash));
        // The event lends its own strains: seeds for all 20 tables are there, while a strain seen
        // at the event stays locked in the home country.
        Assert.Equal(20, StrainStateQuery.Instance.TotalSeedsAvailable);
        Assert.False(Game.State.FindStrainState("flamingrow", "1")!.IsUnlocked);
        Assert.Equal(open.Key, record.LocationState.FindOrCreatePlot(20).PlotSetting?.LocationId);
        // Event cash pays for a renovation at the event, but the map, which deals with the shops
        // at home, must not announce one.
        record.CountryState.AddCash(record.LocationState.NextPrestige!.Cost);
        Assert.True(record.LocationState.CanAffordRenovation);
        Assert.False(MapQuery.CanAffordAnyRenovation);
        Assert.Equal(12, record.RewardGoalState.Count);
        Assert.Equal(open.Key, Assert.Single(Game.Analytics.Named("event_start"))["event_id"]);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void StrainsAndManagersCannotLevelUpAtAnEvent()
    {
        // Currency and cards are given before joining, so that a lack of either can't be why the
        // level-ups fail. The check for country 1 confirms that the same manager could level up at
        // home.
        Game.State.AddTokins(1000, "test");
        Game.State.FindOrCreateManagerState("manager-03").AwardCards(50, "test");
        Game.State.FindOrCreateStrainState("shellabelle").AwardCards(50, "test");

        EventState record = Join();

        Assert.False(record.FindOrCreateManagerState("manager-03").LevelUp());
        Assert.False(record.FindOrCreateStrainState("shellabelle").LevelUp());
        Assert.True(Game.State.FindOrCreateManagerState("manager-03", "1").CanAffordLevelUp);
        PopupManagerDetails.ShowIfUnlocked(GameSettingsManager.Instance.FindManager("manager-03"));
        Assert.DoesNotContain(Popups.Owner.Texts(), text => text.Contains("Only in"));
    }

    [Fact]
    public void AnInvitationWhoseArtFailsCanBeTriedAgain()
    {
        EventSetting open = WaitFor(EventTypes.AssignedStrains);
        // A skin that doesn't exist makes the art fail to load, so the screen has to offer a retry
        // instead of Start.
        open.LocationSkinId = "Nowhere";
        Events.OpenEventFlow();
        IReadOnlyList<string> texts = WaitForScreen<PopupEventBegin>().Owner.Texts();
        Assert.DoesNotContain("Start", texts);
        Assert.Contains(LocalizationController.GetText("preload-server"), texts);

        open.LocationSkinId = "Event-Beach";
        Game.World.Tap("preload-retry");

        // This wait is the check itself: it ends once the retried load has brought the Start
        // button back.
        Game.RunUntil(() => Popups.Owner.Texts().Contains("Start"));
    }

    [Fact]
    public void ThePlayerPacksSeedsUpToTheLimitAndStrainsKeepTheirLevel()
    {
        EventSetting open = WaitFor(EventTypes.PickStrains);
        open.MaxSeeds = 6;
        Game.State.FindOrCreateStrainState("emerald").Level = 3;
        Popups.Get<PopupEventStrainSelect>().ShowEventStrainSelect(open);
        PopupEventStrainSelect screen = WaitForScreen<PopupEventStrainSelect>();

        // With an empty bag the start button must not begin the event.
        Game.World.Tap("event-start");
        Assert.Null(Events.ActivePlayerEvent);

        Game.World.Tap("emerald");
        Game.World.Tap("amber");
        Game.World.Tap("frost");
        // Emerald brings 4 seeds and amber 2, which fills the bag of 6, so the tap on frost adds
        // nothing. Emerald has no seeds left to pack and drops out of the list.
        Assert.Equal(new Dictionary<string, int> { ["emerald"] = 4, ["amber"] = 2 }, screen.Bag.Seeds);
        Assert.DoesNotContain(screen.EventStrainList.currentDisplayItems, row => row.Name == "emerald");

        // Gives back one seed: the bag goes from 4 + 2 to 3 + 2 = 5, and emerald returns to the
        // list with 1. Being one short of the limit is what brings up the warning.
        screen.DeselectCard(GameSettingsManager.Instance.FindStrain("emerald")!);
        Assert.Contains(screen.EventStrainList.currentDisplayItems, row => row is { Name: "emerald", CurrentSeedCount: 1 });
        Game.World.Tap("event-start");
        WaitForScreen<PopupEventSeedWarning>();
        Game.World.Tap("event-seeds-start-anyway");
        ArriveAt(open.Key);

        Assert.False(Popups.IsPopupVisible);
        // The pair is level and packed seeds. A missing strain would give (0, 0) and fail.
        Assert.Equal((3, 3),
            Events.ActivePlayerEvent!.FindStrainState("emerald") is { } packed ? (packed.Level, packed.EventSeedCount) : default);
        Assert.Equal(5, Assert.Single(Game.Analytics.Named("event_start"))["selected_seed_count"]);
    }

    /// <summary>Closes whatever else opens by itself meanwhile.</summary>
    private EventSetting? NextInvitation(int withinSeconds)
    {
        for (int second = 0; second < withinSeconds; second++)
        {
            Game.Run(1, frame: 0.25);
            Popups.HideAll(nameof(PopupEventBegin));
            if (Popups.Find<PopupEventBegin>() is { IsVisible: true } invitation)
            {
                Game.Run(0.5, frame: 0.1);
                return invitation.EventSetting;
            }
        }

        return null;
    }
}
