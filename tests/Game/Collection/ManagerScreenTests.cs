/*
 * Plays the manager screens in a running game: hiring, replacing, moving, resting, levelling up,
 * and the characters that appear in the rooms. The tests prepare Home and the player's cash, gems
 * or cards, open PopupManagers by taps or through Open, and act through Tile or the game world.
 * They then check the slots that Slot returns. Game.Run between the steps gives popups time to
 * open or close, so that the next tap meets the right screen.
 */
namespace Greenstack.Tests;

public sealed class ManagerScreenTests : GrowRoomTest
{
    /// <summary>
    /// Odda works in the grow room and doubles the profit there. Fenno and Brusk both belong to the
    /// dispensary, so that one can replace the other.
    /// </summary>
    private const string Odda = "manager-02";
    private const string Pavo = "manager-04";
    private const string Fenno = "manager-01";
    private const string Brusk = "manager-05";

    private static PopupController Popups => PopupController.Required;

    private static List<ManagerCharacter> Characters => ManagerCharacterController.Required.Characters;

    private CountryState Country => Home.CountryState;

    [Fact]
    public void AFirstHireCostsItsPriceOnceAndStartsTheAbility()
    {
        Country.AddCash(Slot(Fenno).HiringCost * 2);
        Game.World.Tap("Dispensary manager");
        Game.Run(0.5);
        // Found before the first tap, because the hire closes the popup. The second click goes
        // straight to the same button and mustn't take the price again.
        Button hire = Tile(Fenno).Owner.FindNamed("label-hire")!.Find<Button>()!;

        Game.World.Tap(hire);
        hire.Click();

        Assert.Equal(Slot(Fenno).HiringCost, Country.Cash);
        Assert.Equal((Slot(Fenno), 1), (Home.Dispensary.Manager, Home.Dispensary.ManagerPurchaseCount));
        Assert.True(Slot(Fenno).IsBoostActive);
        Assert.False(Popups.IsPopupVisible);
    }

    [Fact]
    public void MissingCashIsOfferedForGemsAndTheHireThenGoesThrough()
    {
        PlantTables(50);
        Country.AddCash(Slot(Fenno).HiringCost - 100);
        Cheats.SetGems(1000);
        Open(ManagerRoles.Dispensary);

        Tile(Fenno).Purchase();
        Assert.False(Home.Dispensary.HasAssignedManager);
        Game.Run(0.5);
        Popups.Find<PopupLazyPurchase>()!.PurchaseRequiredCurrency();

        Assert.Equal(Slot(Fenno), Home.Dispensary.Manager);
        // Some gems are gone but not all, so the check holds whatever the missing 100 cash cost in
        // gems.
        Assert.InRange(Game.State.Gems, 1, 999);
    }

    [Fact]
    public void AManagerAtWorkIsReplacedOnlyAfterAQuestionAndGoesToRest()
    {
        Home.Hire(Fenno).ActivateBoost();
        // Exactly one price, so that a cash of 0 at the end shows it was taken in full.
        Country.AddCash(Slot(Brusk).HiringCost);
        Open(ManagerRoles.Dispensary);

        Tile(Brusk).Assign();
        Game.World.Tap("label-keep-manager");
        Assert.Equal((Slot(Fenno), false), (Home.Dispensary.Manager, Slot(Brusk).HasPurchased));

        Tile(Brusk).Assign();
        Game.World.Tap("label-change-manager");
        Assert.Equal((Slot(Brusk), 0), (Home.Dispensary.Manager, Country.Cash));
        // The replaced manager begins a full rest although the ability hadn't run out; the
        // tolerance covers the game time that passes meanwhile.
        Assert.Equal(Slot(Fenno).Cooldown, Slot(Fenno).CooldownTimeLeft, tolerance: 1.1);
        Assert.True(Slot(Brusk).IsBoostActive);
    }

    [Fact]
    public void TheQuestionClosesWhenTheAbilityInQuestionEnds()
    {
        Home.Hire(Fenno).ActivateBoost();
        Country.AddCash(Slot(Brusk).HiringCost);
        PopupManagers screen = Open(ManagerRoles.Dispensary);
        Tile(Brusk).Assign();
        // Makes sure that the question is open, as the null below would otherwise prove nothing.
        Assert.Equal(Slot(Brusk), screen.ManagerPendingConfirm);

        Game.Run(Slot(Fenno).Duration + 1, frame: 0.25);

        Assert.Null(screen.ManagerPendingConfirm);
        Assert.True(screen.IsVisible);
    }

    [Fact]
    public void AManagerWhoIsMovedAtWorkTakesTheAbilityAndThePersonAlong()
    {
        PlantTables(1, 1, 1, 1, 1, 1);
        (double lower, double upper) = (Table(1).PlotState.ProfitPerSecond, Table(6).PlotState.ProfitPerSecond);
        // Hired without naming a room, Odda starts in room 1 with table 1. Table 6 stands in room
        // 2, for which the screen is opened next.
        Home.Hire(Odda).ActivateBoost();
        Game.Run(2);
        Open(ManagerRoles.GrowRoom, room: 2);

        Game.World.Tap("label-move-here");
        Game.Run(2);

        Assert.Equal(lower, Table(1).PlotState.ProfitPerSecond);
        Assert.Equal(2 * upper, Table(6).PlotState.ProfitPerSecond, tolerance: 1);
        Assert.Equal((BoosterTypes.None, BoosterTypes.Profit), (Table(1).TableFxCntrl.Shown, Table(6).TableFxCntrl.Shown));
        // Single also rules out a second character left behind in the first room.
        Assert.Equal(Table(6).Group.ManagerWalkArea.Owner.WorldPosition, Assert.Single(Characters).Owner.WorldPosition);
    }

    /// <summary>
    /// With 100 gems the rest is skipped and paid for; with none it goes on. In the last row the
    /// rest ends while the question is open, so the popup closes by itself and the gems stay.
    /// </summary>
    [Theory]
    [InlineData(100, false, true, true)]
    [InlineData(0, false, false, false)]
    [InlineData(100, true, true, false)]
    public void SkippingARestCostsGemsOnlyWhileTheRestLasts(int gems, bool endsMeanwhile, bool isReady, bool pays)
    {
        Home.Hire(Odda).StartCooldown();
        Cheats.SetGems(gems);
        Open(ManagerRoles.GrowRoom);
        // Read before the skip, since the price may be another one once the rest is over.
        int price = Slot(Odda).CooldownSkipCost;

        Game.World.Tap("Skip");
        Game.Run(endsMeanwhile ? Slot(Odda).Cooldown + 2 : 0.5, frame: 0.25);
        Assert.Equal(!endsMeanwhile, PopupController.Required.IsVisible(nameof(PopupConfirmPurchase)));
        if (!endsMeanwhile)
            Game.World.Tap("Confirm");

        Assert.Equal((isReady, pays ? gems - price : gems), (Slot(Odda).IsReady, Game.State.Gems));
    }

    [Fact]
    public void ALockedScreenStaysOpenAndALockedManagerCantBeHired()
    {
        PopupManagers screen = Open(ManagerRoles.StockRoom);
        Assert.Equal(["Purchase", "Locked"], screen.ManagersList.currentDisplayItems.Select(tile => tile.ShownState));
        // Goes past the locked tile to the post itself: TryHire has to refuse as well, not just
        // the screen.
        Assert.False(screen.Post!.TryHire(Slot("manager-07")));

        screen = Open(ManagerRoles.GrowRoom);
        screen.LockPopupOpen = true;
        Game.World.Tap("label-put-to-work");
        Game.World.PressKey(Key.Escape);
        Assert.True(screen.HasManagerAssigned && screen.IsVisible);
    }

    [Fact]
    public void ALevelIsBoughtFromTheCollectionAndCelebrated()
    {
        ManagerState pavo = Slot(Pavo).ManagerState;
        // Gives exactly the cards the level takes, and 15 tokins are exactly its price, so both
        // end at 0.
        pavo.AwardCards(pavo.CardsRequiredForNextLevel, "test");
        Cheats.SetTokins(15);
        Game.Step();
        Assert.Contains("1", HUDController.Required.ManagersButton.Texts());

        // The order matters: each tap needs the screen that the one before has opened, and the
        // last one buys the level.
        foreach (string button in (string[])["feature-managers", Pavo, "label-level-up"])
        {
            Game.World.Tap(button);
            Game.Run(0.5);
        }

        Assert.Equal((2, 0, 0), (pavo.Level, pavo.CardCount, Game.State.Tokins));
        // Except leaves the texts that aren't shown, so an empty rest means that all three are.
        Assert.Empty(((string[])["35s", "-45%", "5 Rows"]).Except(Popups.Find<PopupManagerUpgrade>()!.Owner.Texts()));
        Assert.Contains("-50%", Popups.Find<PopupManagerDetails>()!.Owner.Texts());
    }

    [Fact]
    public void ADispensaryManagerLeavesWhenTheAbilityEndsWhileTheGameIsClosed()
    {
        Home.Hire(Fenno).ActivateBoost();

        // 600 seconds outlast the ability, so its end falls into the time away and has to be dealt
        // with on the next start.
        Game.Restart(TimeSpan.FromSeconds(600)).FinishBoot().Run(1);

        Assert.False(Home.Dispensary.HasAssignedManager);
    }

    [Fact]
    public void EachManagerAtWorkAppearsOnceOnArrivalAndIsNotTakenAlong()
    {
        Home.Hire(Odda).ActivateBoost();
        Home.Hire("manager-03").ActivateBoost();
        // Hired but not activated, so Fenno gets no character and two of the three managers
        // appear.
        Home.Hire(Fenno);
        Arrive();
        Game.Step();
        Assert.Equal(2, Characters.Count);

        Game.TravelTo("2");
        Game.Run(1);
        Assert.Empty(Characters);
    }

    [Theory]
    [InlineData("1.5", true)]
    [InlineData("1.7", false)]
    public void ManagerLevelsAreIntroducedOnceAndOnlyToPlayersOfOlderVersions(string installed, bool isTold)
    {
        Game.State.Unlocked("2");
        Game.State.InstallVersion = installed;
        // Cleared so that the first start has to decide. The second start must show nothing in
        // either row, so the decision has to outlive a restart.
        Game.State.HasCheckedToShowManagerUpgrades = false;

        Game.Restart().FinishBoot().Run(1);
        Assert.Equal(isTold, Popups.IsVisible(nameof(PopupManagersIntro)));

        Game.Restart().FinishBoot().Run(1);
        Assert.False(Popups.IsVisible(nameof(PopupManagersIntro)));
    }

    /// <summary>
    /// Needs an open PopupManagers. Tiles without a manager are passed over, and Single throws if
    /// the key is on no tile or on two.
    /// </summary>
    private static PopupManagerListItem Tile(string key) =>
        Popups.Find<PopupManagers>()!.ManagersList.currentDisplayItems.Single(tile => tile.Manager?.ManagerKey == key);

    /// <summary>
    /// Creates the slot if the home has none yet, so it can be asked for a price before anybody is
    /// hired.
    /// </summary>
    private ManagerLocationState Slot(string key) => Home.FindOrCreateManager(GameSettingsManager.Instance.FindManager(key)!);

    private PopupManagers Open(ManagerRoles role, int room = 1)
    {
        PopupManagers screen = Popups.Create<PopupManagers>();
        // Rooms count from 1 and must be built, as the index goes into BuiltPlotGroups. The other
        // roles have no plot group, and room is ignored for them.
        screen.ShowForRole(role, role == ManagerRoles.GrowRoom ? Home.BuiltPlotGroups[room - 1].PlotGroupId : "");
        Game.Run(0.5);
        return screen;
    }
}
