/*
 * Compares the outlook that a screen shows before a purchase with the profit that the purchase
 * really brings. A typical test brings tables, processing room and dispensary into a certain
 * balance with the helpers inherited from GrowRoomTest, reads the text through Outlook, makes the
 * change and looks for ShownProfit in the text read earlier. The slowest of the rooms limits the
 * profit, so the balance decides whether a gain is promised. Levels set directly need
 * GameStateQuery.ClearAllCaches before the profit is read again.
 */
namespace Greenstack.Tests;

/// <summary>If players believe what a screen says before a purchase, it must be true afterwards.</summary>
public sealed class ProfitOutlookTests : GrowRoomTest
{
    private static double Profit => GameStateQuery.Instance.ProfitPerSecond;

    /// <summary>
    /// Worked out at each use, so it gives the profit at that moment. Blanks become non-breaking
    /// ones, as in the outlook texts it is compared with.
    /// </summary>
    private static string ShownProfit => IdleIncomeHUD.Format(Profit).Replace(' ', '\u00a0');

    [Fact]
    public void ARoomsLevelsRaiseTheProfitAsFarAsTheirScreenSays()
    {
        PlantTables(100, 100, 100);
        Home.CountryState.AddCash(1e30);
        OptionsState options = Game.State.Options;
        options.ProcessingUpgradeOption = options.DispensaryUpgradeOption = LevelUpgradeOptions.Max;
        HashSet<string> openings = [];
        for (int i = 0; i < 40; i++)
        {
            // Changes rooms every five rounds: 0 to 4 upgrade the dispensary, 5 to 9 the
            // processing room, and so on. This makes each room in turn the slowest and the one
            // with room to spare.
            bool isDispensary = i / 5 % 2 == 0;
            PopupRoomDetails screen = isDispensary
                ? PopupController.Required.Create<PopupDispensaryDetails>()
                : PopupController.Required.Create<PopupProcessingRoomDetails>();
            Game.Run(0.2, frame: 0.1);
            string outlook = Outlook(screen);
            // Taken before the upgrade, since that may make another room the slowest.
            RoomRates before = RoomRates.Of(Home);

            Assert.True(screen.DoUpgrade());

            if (outlook.Length > 0)
                Assert.Contains(ShownProfit, outlook);
            else
                Assert.Equal(isDispensary ? ManagerRoles.Dispensary : ManagerRoles.StockRoom, before.Slowest);
            // Three words tell the kinds of outlook apart without their figures; an empty outlook
            // gives an empty string.
            openings.Add(string.Join(' ', outlook.Split(' ').Take(3)));
            screen.Hide();
        }

        // All three kinds must have come up, otherwise the loop would have passed without testing
        // one of them.
        Assert.Equal(["", "Your profit rises", "Your profit stays"], openings.Order());
    }

    [Fact]
    public void SortingPromisesNoProfitThatAnotherRoomHoldsBack()
    {
        PlantTables(1, 100);
        Game.State.FindOrCreateStrainState("rose").Level = 10;
        Home.Plant(1, "rose");
        PopupAutoSort screen = PopupController.Required.Create<PopupAutoSort>();
        Game.Run(0.2, frame: 0.1);
        string outlook = Outlook(screen);

        screen.ActivateSort(triggeredFromAd: true);

        // ShownProfit is read after the sort and must match what was promised before it.
        Assert.Contains(ShownProfit, outlook);
    }

    [Fact]
    public void AStrainsLevelRaisesTheProfitAsFarAsItsScreenSays()
    {
        StrainState emerald = Game.State.FindOrCreateStrainState("emerald");
        PlantTables(100, 100);
        Home.Dispensary.AddLevels(300);
        HashSet<string> openings = [];
        for (int i = 0; i < 60; i++)
        {
            // The processing room gains a level per round while the dispensary stays far ahead, so
            // the bottleneck moves from that room to the tables during the loop.
            Home.ProcessingRoom.AddLevels(1);
            // Starts each round from level 1, so that the same step to level 2 is judged against a
            // different processing room.
            emerald.Level = 1;
            GameStateQuery.Instance.ClearAllCaches();
            PopupStrainDetails screen = PopupController.Required.Create<PopupStrainDetails>();
            screen.SetItem(emerald.StrainSetting!);
            string outlook = Outlook(screen);

            emerald.Level++;
            GameStateQuery.Instance.ClearAllCaches();

            // An empty outlook meets this trivially, as any string contains the empty one; the
            // check of openings below makes sure that the other kinds came up too.
            Assert.Contains(outlook.Length > 0 ? ShownProfit : "", outlook);
            openings.Add(string.Join(' ', outlook.Split(' ').Take(3)));
        }

        Assert.Equal(["", "Your profit rises", "Your profit stays"], openings.Order());
    }

    [Theory]
    [InlineData("1", false)]
    [InlineData("2", true)]
    public void AStrainsScreenSaysWhereElseItsLevelMayPay(string otherShop, bool saysSo)
    {
        PlantTables(100, 100);
        Game.State.FindOrCreateLocationState(otherShop).Plant(3, "emerald");
        PopupStrainDetails screen = PopupController.Required.Create<PopupStrainDetails>();
        screen.SetItem(Strain("emerald"));
        Game.Step();

        Assert.StartsWith("Your profit stays", Outlook(screen));
        // Planting in shop 1 adds a table to the shop the player is in, so there is no
        // "elsewhere"; only shop 2 brings the hint.
        Assert.Equal(saysSo, screen.Owner.Texts().Contains(LocalizationController.Format("label-strain-earned-where")));
    }

    [Fact]
    public void AManagerAtWorkDoesNotHideThatALastingGainIsHeldBack()
    {
        PlantTables(100, 100);
        Home.Dispensary.AddLevels(300);
        // Stops at the first level where the processing room is no longer the slowest, so it is
        // only just ahead of the tables.
        while (RoomRates.Of(Home).Slowest == ManagerRoles.StockRoom)
            Home.ProcessingRoom.AddLevels(1);
        GameStateQuery.Instance.ClearAllCaches();
        string before = ShownProfit;
        // The ability makes the processing room the slowest for now. An outlook going by the
        // current rates would promise a gain, but without the manager the tables still limit the
        // profit, at the figure kept in before.
        StartAbility("manager-02", BoosterTypes.Profit, 10);
        Assert.Equal(ManagerRoles.StockRoom, RoomRates.Of(Home).Slowest);
        Home.CountryState.AddCash(1e30);

        PopupProcessingRoomDetails screen = PopupController.Required.Create<PopupProcessingRoomDetails>();
        Game.Run(0.2, frame: 0.1);

        Assert.Equal($"Your profit stays at {before} without managers: the tables are slower.", Outlook(screen));
    }

    [Fact]
    public void ASecondBoostSaysWhatBothAddUpTo()
    {
        Game.State.AddGems(1000, arePaid: false, "test");
        Assert.Equal("", Ask("profit-5x-1h"));
        // The multipliers are added, 5 + 2 = 7, not multiplied to 10.
        Assert.Equal("Boosts add up: 5x becomes 7x.", Ask("profit-2x-4h"));
        Assert.Equal(7, ConsumableBoostManager.Instance.ActiveProfitMultiplier("1"));
        Assert.Equal("", Ask("profit-2x-4h"));

        // Reads the outlook first and then buys, so each call leaves its boost running for the
        // next one.
        static string Ask(string key)
        {
            ConsumableBoostSetting boost = GameSettingsManager.Instance.FindConsumableBoost(key)!;
            PopupConfirmPurchase question = PopupController.Required.Create<PopupConfirmPurchase>();
            question.Confirm(boost.GemCost, "", "", null, () => ConsumableBoostManager.Instance.BuyBoost(boost), boost: boost);
            string outlook = Outlook(question);
            question.ConfirmPurchase();
            return outlook;
        }
    }

    [Fact]
    public void TheIncomeFromAStrainsTablesIncludesAllMultipliers()
    {
        StrainState rose = Game.State.FindOrCreateStrainState("rose");
        rose.Level = 1;
        Home.Plant(1, rose.Key, level: 50);
        Home.PrestigeCount = 3;
        Home.Dispensary.AddLevels(100);
        while (RoomRates.Of(Home).Slowest == ManagerRoles.StockRoom)
            Home.ProcessingRoom.AddLevels(1);
        // The loop has left the processing room only just fast enough, which still counts as
        // holding the strain back; the 100 levels below end that.
        Assert.True(rose.IsHeldBackSomewhere());

        Home.ProcessingRoom.AddLevels(100);
        GameStateQuery.Instance.ClearAllCaches();

        // Rose is the only strain planted, so its income has to equal the whole profit, within 1
        // percent plus 1.
        Assert.Equal(Profit, rose.CurrentProductionByCountry(Home.CountryState.CountryId), tolerance: 1 + (0.01 * Profit));
        Assert.False(rose.IsHeldBackSomewhere());
    }

    [Fact]
    public void ATableThatMakesTheCartTheSlowestIsWarnedOf()
    {
        PlantTables(50, 50, 50, 50);
        Home.Dispensary.AddLevels(200);
        // Gives the cart just enough speed for four tables, so the longer trip to a fifth makes it
        // the slowest and lowers the profit.
        while (RoomRates.Of(Home).Slowest == ManagerRoles.StockRoom)
            Home.ProcessingRoom.AddLevels(1);
        GameStateQuery.Instance.ClearAllCaches();
        double before = Profit;

        PopupPickStrainForPlot picker = PopupController.Required.Get<PopupPickStrainForPlot>();
        picker.ShowForPlot(Table(5), null);
        Game.Run(0.2, frame: 0.1);
        Assert.Contains(LocalizationController.Format("popup-pick-strain-longer-trip"), picker.Owner.Texts());

        Home.Plant(5);
        Assert.True(Profit < before);
    }

    /// <summary>While the dispensary's manager works, the cart may be the slowest, but levels for it would be wasted.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALongerTripIsBlamedOnlyWhereItLastinglyLowersTheProfit(bool isDispensarySlow)
    {
        PlantTables(100, 100, 100);
        // Raises the cart until it could serve another table at the dispensary's base rate. In the
        // slow case the dispensary therefore remains the lasting limit, and only its manager's
        // ability makes the cart fall behind.
        while (Home.ProcessingRoom.BaseCartIncomeAfterNextTable < Home.Dispensary.BaseProfitPerSecond)
            Home.ProcessingRoom.AddLevels(1);
        if (isDispensarySlow)
            StartAbility("manager-01", BoosterTypes.CustomerRate, 1000);
        else
            Home.Dispensary.AddLevels(200);
        Home.CountryState.AddCash(1e30);
        GameStateQuery.Instance.ClearAllCaches();
        double before = Profit;

        Table(4).PBB.GeneralClickAction();
        PopupController.Required.Find<PopupPickStrainForPlot>()!.OnStrainSelected(Strain("frost"));

        Assert.True(Profit < before);
        string? advice = OverlayMessageManager.Required.ShownText;
        // Without a message advice is null and the comparison gives false, which is what the slow
        // case expects.
        Assert.Equal(!isDispensarySlow, advice?.Contains(LocalizationController.Format("message-longer-trip")) == true);
    }

    [Fact]
    public void ATableHeldBackByTheDispensaryPromisesNoProfit()
    {
        PlantTables(100, 100);
        // With the dispensary left at its level it is the slowest, so a further table changes
        // nothing.
        Home.ProcessingRoom.AddLevels(300);
        GameStateQuery.Instance.ClearAllCaches();
        string before = ShownProfit;

        PopupPickStrainForPlot picker = PopupController.Required.Get<PopupPickStrainForPlot>();
        picker.ShowForPlot(Table(3), null);
        Game.Run(0.2, frame: 0.1);
        Assert.Contains(before, Outlook(picker));

        Home.Plant(3);
        Assert.Equal(before, ShownProfit);
    }

    [Fact]
    public void ABottleneckCausedOnlyByAManagersAbilityIsNotReported()
    {
        PlantTables(100, 100, 100);
        Home.Dispensary.AddLevels(60);
        Assert.Equal((ManagerRoles.StockRoom, true, "map-alert-processing"), Warnings());

        StartAbility("manager-03", BoosterTypes.Production, 100_000);
        Assert.Equal((null, false, null), Warnings());

        (ManagerRoles?, bool, string?) Warnings()
        {
            Game.Run(1, frame: 0.02);
            bool isSymbolShown = HUDController.Required.IncomeButton.Find<LocationInfoComponent>()!.IconImage!.Active;
            return (BottleNeckAlertController.Required.LastBottleNeck, isSymbolShown, PopupMapTile.AlertOf(Home));
        }
    }

    /// <summary>
    /// Inactive objects are searched too, so that a hidden outlook is read instead of the lookup
    /// giving null.
    /// </summary>
    private static string Outlook(BasePopup screen) =>
        screen.Owner.FindBelow<ProfitOutlook>(includeInactive: true)!.text;
}
