/*
 * Follows a journey between towns from the request to the arrival: the skin is fetched, the shop
 * is built behind a loading screen, and waiting cash is paid out. Go requests a journey and waits
 * until both the travelling and the loading popup are over. Tests that need to look or interfere
 * on the way call TravelTo themselves and step the game. Other checks break the journey with
 * faults, bad replies, a second request or a kill, and then compare town, skin and cash.
 */
namespace Greenstack.Tests;

public sealed class TravelTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static TravelManager Travel => TravelManager.Instance;

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFirstVisitChangesTheLookAndCollectsCashOnlyAtTheDestination()
    {
        game.State.Unlocked("3").UncollectedCash = 50;
        game.State.Unlocked("4").UncollectedCash = 700;
        Popups.Create<PopupMap>();

        Go("3");

        Assert.Equal(("3", "1"), (game.State.CurrentLocationId, game.State.PreviousLocationId));
        Assert.Equal("3", LocationSkinManager.Instance.CurrentLocationSkin.LocationId);
        // On a first visit only the destination's 50 are paid; town 4 lies in the same country but
        // keeps its 700.
        Assert.Equal((50, 700), (game.State.CurrentCountryState.Cash, game.State.FindLocationState("4")!.UncollectedCash));
        Assert.False(Popups.IsSomethingBeingShown);
        Assert.False(GameStateManager.Instance.EnableConstantUpdate);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void AFaultOnTheWayLeavesNobodyBehindTheLoadingScreen()
    {
        // Swallows the fault that the journey is about to raise, so that the test can go on to see
        // how it ends.
        game.World.OnFault = _ => { };
        // Without the skin manager the journey fails on its way.
        LocationSkinManager.Instance.DestroyNow();

        Travel.TravelTo("3");
        game.Run(3, frame: 0.1);

        Assert.Equal((false, false), (Travel.IsTraveling, Popups.IsSomethingBeingShown));
    }

    [Fact]
    public void AVideoThatBeginsBeforeTheArrivalIsWatchedToItsEndAndPaysWhereItBegan()
    {
        game.State.Unlocked("3");
        string? paidAt = null;

        Travel.TravelTo("3", delay: 1);
        // Stops a tenth of a second before the delayed departure, so the video opens while the
        // journey is already pending.
        game.Run(0.9);
        AdManager.Instance.ShowRewardedVideo(
            AdPlacements.DoubleProfit, wasWatched => paidAt = wasWatched ? game.State.CurrentLocationId : "nowhere");
        game.WatchVideo();
        game.RunUntil(() => game.State.CurrentLocationId == "3", frame: 0.1);

        // The reward was given while the player was still in town 1, so the departure waited for
        // the video.
        Assert.Equal("1", paidAt);
    }

    [Fact]
    public void ATallShopIsPutUpRoomByRoomAndStandsWholeAndSavedBeforeItIsSeen()
    {
        game.State.Unlocked("3").ExpansionsAdded = 7;
        GrowRoomController rooms = GameScene.Required.GrowRoom;

        Travel.TravelTo("3");
        game.RunUntil(() => game.State.CurrentLocationId == "3", frame: 1.0 / 60);
        // On arrival only the first room stands; the others follow while the scene is still
        // covered.
        Assert.Single(rooms.PlotGroups);
        game.RunUntil(() => !Popups.IsSceneCovered, frame: 1.0 / 60);

        // Once the cover is gone, all 40 tables of a shop with seven expansions must be there, in
        // order.
        Assert.Equal(Enumerable.Range(1, 40), rooms.GetPlots().Select(plot => plot.Index));
        Assert.Equal(ShopLayout.RoofY(game.State.CurrentLocationState), rooms.ExpandRoot.Y);
        string saved = Preferences.Current.GetString(GameStateSaveManager.GameDataPrefsKey);
        Assert.Equal("3", GameState.Parse(saved).CurrentLocationId);
    }

    [Fact]
    public void AManagerAtWorkInTheTopRoomIsThereAfterAJourneyOfSlowFrames()
    {
        GrowLocationState town = game.State.Unlocked("3");
        town.ExpansionsAdded = 7;
        // The last grow room post belongs to the room that is put up last, so its manager needs a
        // room that does not exist yet on arrival.
        ManagerPost topRoom = ManagerPost.AllAt(town).Last(post => post.Role == ManagerRoles.GrowRoom);
        Assert.True(topRoom.TryHire(topRoom.Candidates()[0]));

        Travel.TravelTo("3");
        // Eight seconds in steps of 0.2 are only 40 frames, few for building the rooms one after
        // another.
        game.Run(8, frame: 0.2);

        Assert.True(Assert.Single(ManagerCharacterController.Required.Characters).Owner.Active);
    }

    [Theory]
    [InlineData(5, 20, false)]
    [InlineData(600, 320, true)]
    public void AReturnAfterAWhilePaysTheWholeCountryWithAWelcome(int secondsAway, double paid, bool isWelcomed)
    {
        game.State.Unlocked("3").LastVisitTs = TimeManager.Time - secondsAway;
        game.State.Unlocked("3").UncollectedCash = 20;
        game.State.Unlocked("4").UncollectedCash = 300;

        Go("3");
        game.Step();

        Assert.Equal(isWelcomed, Popups.IsVisible(nameof(PopupIdleIncome)));
        // After 5 seconds only the 20 of town 3 are paid; after 600 it is 20 + 300 = 320 and
        // nothing is left in town 4.
        Assert.Equal(paid, game.State.CurrentCountryState.Cash);
        Assert.Equal(320 - paid, game.State.FindLocationState("4")!.UncollectedCash);
    }

    [Fact]
    public void AJourneyWithinACountryBringsNoWelcome()
    {
        game.OpenShop("1");
        game.OpenShop("2");
        // As long as the absence that earns a welcome elsewhere, but spent in the same country.
        game.Run(600, frame: 0.25);

        Go("2");
        game.Run(1);

        Assert.False(Popups.IsPopupVisible);
        Assert.Equal(0, game.State.CurrentLocationState.UncollectedCash);
    }

    [Theory]
    [InlineData(Services.BundleFault.Fail)]
    [InlineData(Services.BundleFault.Damaged)]
    [InlineData(Services.BundleFault.Slow)]
    public void ADownloadThatGoesWrongLeavesThePlayerAtHomeAndCanBeTriedAgain(Services.BundleFault fault)
    {
        game.State.CurrentCountryState.AddCash(123);
        game.State.Unlocked("3").UncollectedCash = 50;
        game.Services.Downloads.Fault = fault;

        Travel.TravelTo("3");
        game.RunUntil(() => !Travel.IsTraveling, frame: 0.2);

        Assert.Contains("Neonport", OverlayMessageManager.Required.ShownText);
        Assert.Equal(("1", "1"), (game.State.CurrentLocationId, LocationSkinManager.Instance.CurrentLocationSkin.LocationId));
        // A failed journey may neither take the 123 at home nor pay out the 50 waiting at the
        // destination.
        Assert.Equal((123, 50), (game.State.CurrentCountryState.Cash, game.State.FindLocationState("3")!.UncollectedCash));
        Assert.False(Popups.IsPopupVisible);
        Assert.Single(game.Analytics.Named("bundle_load_fail"));

        game.Services.Downloads.Fault = Services.BundleFault.None;
        Go("3");
        Assert.Equal("3", game.State.CurrentLocationId);
    }

    /// <summary>
    /// The replies are an empty object, another town's skin, an unreadable colour, and two weights
    /// whose sum, 4,294,967,294, does not fit into an int.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "LocationId": "2" }""")]
    [InlineData("""{ "LocationId": "3", "SignOutlineColor": "red" }""")]
    [InlineData("""{ "LocationId": "3", "Weather": { "RainWeight": 2147483647, "NoneWeight": 2147483647 } }""")]
    public void AReplyThatHoldsNoUsableSkinOfTheTownIsNotKeptInTheCache(string reply)
    {
        game.State.Unlocked("3");
        game.Answer("locations/3", reply);
        Travel.TravelTo("3");
        game.RunUntil(() => !Travel.IsTraveling, frame: 0.2);
        Assert.Equal("null skin from Bundle", Assert.Single(game.Analytics.Named("bundle_load_fail"))["error"]);

        // Removes the canned reply. The second journey can only succeed if the bad one was not
        // kept.
        game.Intercept = null;
        Go("3");

        Assert.Equal("3", game.State.CurrentLocationId);
    }

    [Fact]
    public void ASecondRequestIsIgnoredUntilTheArrivalAndServedRightAfterIt()
    {
        game.State.Unlocked("2");
        game.State.Unlocked("3");
        Travel.TravelTo("2");
        Travel.TravelTo("3");
        // Waits for the end of the travelling only, not for the loading popup as Go does, so that
        // the next request comes while that is still closing.
        game.RunUntil(() => !Travel.IsTraveling);
        Assert.Equal("2", game.State.CurrentLocationId);

        // The loading screen is still fading out.
        Go("3");
        Assert.Equal("3", game.State.CurrentLocationId);
        Assert.False(Popups.IsSomethingBeingShown);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(22)]
    [InlineData(40)]
    public void BeingKilledOnTheWayNeitherLosesNorDoublesCash(int frames)
    {
        game.State.Unlocked("2").UncollectedCash = 400;
        Popups.Create<PopupMap>();
        game.State.CurrentLocationState.UncollectedCash = 30;
        // Puts a known state on disk, since the kill below discards what was not saved after it.
        GameStateSaveManager.Instance.Save();

        Travel.TravelTo("2");
        // The three frame counts place the kill at an early, a middle and a late point of the
        // journey.
        game.Run(frames * TestGame.Frame);
        game.Restart(killed: true).FinishBoot().Run(1);

        // Counts paid and waiting cash together, as the kill may come before or after the payout:
        // 400 + 30 = 430 in either case.
        Assert.Equal(430, game.State.CurrentCountryState.Cash + game.State.AllNonEventLocationState.Sum(l => l.UncollectedCash));
        Assert.Equal(game.State.CurrentLocationId, LocationSkinManager.Instance.CurrentLocationSkin.LocationId);
    }

    [Fact]
    public void APlayerWhoseTownLeavesTheDesignDataIsFlownHome()
    {
        game.TravelTo("8");
        GameSettings design = GameSettingsManager.Instance.Settings;
        design.LocationSettings = Array.FindAll(design.LocationSettings, row => row.LocationId != "8");
        // Drops the cached lookups first, or the handlers of the reload event could still find
        // town 8.
        GameSettingsManager.Instance.ClearCache();
        GameEvents.Trigger_GameConfigReloaded();

        game.Run(3);

        Assert.Equal(("1", "1"), (game.State.CurrentLocationId, LocationSkinManager.Instance.CurrentLocationSkin.LocationId));
        Assert.Empty(game.Logged.Errors);
    }

    /// <summary>
    /// Travels and returns once the loading popup has gone too; IsTraveling alone ends while the
    /// popup is still fading.
    /// </summary>
    private void Go(string locationId)
    {
        Travel.TravelTo(locationId);
        game.RunUntil(() => !Travel.IsTraveling && Popups.Find<PopupLocationLoading>() is null);
    }
}
