/*
 * Checks the mode in which planted tables get another strain, from entering it to swapping,
 * sorting and leaving. The constructor unlocks a legendary strain that differs from the emerald of
 * freshly planted tables, so a swap can be read from the strain keys. Tests plant tables, enter
 * the mode through StartReplanting and then tap through the popups, and some restart the game or
 * call a popup directly to reach a case that touches can't.
 */
namespace Greenstack.Tests;

public sealed class ReplantingTests : SpendingTest
{
    private readonly StrainSetting legend;

    public ReplantingTests()
    {
        legend = StrainStateQuery.Instance.LegendaryStrainSettings.First(row => !row.IsEventStrain);
        Game.State.FindOrCreateStrainState(legend.Key).Level = 1;
    }

    private static double Cooldown => TimerManager.Instance.GetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN);

    [Fact]
    public void TheModeSwapsTheButtonsOfPlantedTablesAndTheBackKeyEndsIt()
    {
        PlantTables(1, 1);
        (int, int, int) Buttons() => (
            Room.Owner.FindAllBelow<PlotReplantButton>().Count,
            Room.Owner.FindAllBelow<PlotUpgradeButton>().Count,
            Room.Owner.FindAllBelow<PlotBuyButton>().Count);

        StartReplanting();
        // The room has five tables: two planted ones with a replant button, and three empty ones
        // whose buy buttons are hidden until the mode ends.
        Assert.Equal((2, 0, 0), Buttons());
        Arrive();
        Assert.Equal((2, 0, 0), Buttons());

        Game.World.PressKey(Key.Escape);
        Assert.Equal((0, 2, 3), Buttons());
        Assert.False(Popups.IsPopupVisible);
    }

    /// <summary>
    /// The fee is set to 50 and applies from level 10. Level 9 swaps for nothing, 80 elixir leaves
    /// 80 - 50 = 30, and 30 is too little, so strain and balance stay as they are.
    /// </summary>
    [Theory]
    [InlineData(9, 0, true, 0)]
    [InlineData(10, 80, true, 30)]
    [InlineData(10, 30, false, 30)]
    public void ASwapCostsTheNewStrainsFeeFromTheFirstMilestoneOn(int level, int tokins, bool swaps, int left)
    {
        PlantTables(level);
        (Defaults.ReplantTokinFeeLegendary, Game.State.Tokins) = (50, tokins);
        StartReplanting();
        Press(Table(1).Owner.FindBelow<PlotReplantButton>()!.Button);
        Game.Run(0.5, frame: 0.1);

        Button button = Game.World.FindWidget(legend.Key).FindBelow<PriceButton>()!;
        Game.World.Tap(button);
        // The second tap lands where the button was, and must neither charge again nor pick
        // something else.
        Game.World.TapAt(button.ScreenRect.Center);
        // Killing the game right after the taps proves that the strain and the payment were saved
        // together with the swap.
        if (swaps)
            Game.Restart(killed: true).FinishBoot();

        Assert.Equal((swaps ? legend.Key : "emerald", left), (Home.FindOrCreatePlot(1).StrainKey, Game.State.Tokins));
    }

    [Fact]
    public void SortingGivesTheBestTableTheBestStrainAsPromisedAndThenRests()
    {
        PlantTables(1, 200, 1);
        // The best strain starts on a table of level 1, so sorting has to move it to the table of
        // level 200 in the middle.
        Table(1).ReplantStrain(legend);
        StartReplanting();
        Tap("popup-title-autoSort");
        // Taken before the sort, and refreshed because the strain has just been changed behind the
        // cached value.
        double promised = GameStateQuery.Instance.GetOptimizedGrowRoomOutput(forceRefresh: true);

        Tap("button-sort");

        Assert.Equal(["emerald", legend.Key, "emerald"], Home.AssignedPlots.Select(plot => plot.StrainKey));
        Assert.Equal(promised, Home.GrowRoom.ProductionPerSecond, tolerance: promised * 1e-9);
        Assert.InRange(Cooldown, Defaults.ReplantAdCooldown - 2, Defaults.ReplantAdCooldown);
        Tap("popup-title-autoSort");
        Game.Step();
        Assert.Null(Popups.Owner.FindNamed("button-sort"));
    }

    [Fact]
    public void OneTableIsNotSortedAndKeepsTheFreeSort()
    {
        PlantTables(1);
        StartReplanting();
        Tap("popup-title-autoSort");
        Assert.Contains("Plant at least two tables to sort them", Popups.Owner.Texts());
        Assert.Null(Popups.Owner.FindNamed("button-sort"));

        // The popup shows no button in this case, so the sort is called directly. It has to refuse
        // by itself and leave both the cooldown and the time of the last sort at zero.
        Popups.Find<PopupAutoSort>()!.ActivateSort(triggeredFromAd: false);

        Assert.StartsWith("Plant at least two", Message);
        Assert.Equal((0, 0), (Cooldown, Home.TimeLastAutoSorted));
    }

    [Theory]
    [InlineData("renovation")]
    [InlineData("new room")]
    [InlineData("way to the dispensary")]
    public void ReplantingEndsWhenItWouldHideWhatComesNext(string sequel)
    {
        // All five tables are planted, so a buy button at the end can only come from the renovated
        // or new room.
        PlantTables(1, 1, 1, 1, 1);
        StartReplanting();

        if (sequel == "renovation")
        {
            Home.Prestige();
        }
        else if (sequel == "new room")
        {
            TimerManager.Instance.SetTimeLeft(Home.ExpansionTimerKey, 0);
            Roof.OnFinishExpansionClick();
        }
        else
        {
            Popups.Create<PopupIdleDetails>().OnAreaButtonPress(GameScene.Required.Dispensary.UpgradeButton.Owner);
        }

        Game.Run(2, frame: 0.1);
        Assert.False(ReplantingModeManager.Instance.IsReplanting);
        if (sequel == "way to the dispensary")
            Assert.True(Screen.Bounds.Contains(GameScene.Required.Dispensary.UpgradeButton.UIButton.ScreenRect.Center));
        else
            Assert.NotEmpty(Room.Owner.FindAllBelow<PlotBuyButton>());
    }

    private void StartReplanting()
    {
        LookAt(Table(1));
        Tap("Replant");
    }
}
