/*
 * Covers the roof sign above the grow rooms, where the next room is bought, waited for, skipped
 * with gems and opened, or a renovation is offered. Home keeps the expansion itself and a timer
 * its wait, while Roof shows the state that follows from both. StartBuilding brings a test to the
 * running wait. Several tests repeat a click or change the game in between, to prove that a
 * payment or a room is counted once.
 */
namespace Greenstack.Tests;

public sealed class GrowRoomExpandUITests : SpendingTest
{
    private PlotGroupSetting SecondRoom => Home.LocationSetting!.PlotGroups[1];

    /// <summary>
    /// Each row breaks one condition: a table is unplanted, another location is required, or half
    /// the cash is missing.
    /// </summary>
    [Theory]
    [InlineData(4, 1, "1", "Plant every table first")]
    [InlineData(5, 1, "2", "First reach renovation level 1 in Snowmelt")]
    [InlineData(5, 0.5, "1", "Not enough cash")]
    public void ARefusedPurchaseSaysWhyAndTakesNothing(int tables, double cashShare, string requiredLocation, string reason)
    {
        PlantTables([.. Enumerable.Repeat(1, tables)]);
        SecondRoom.LocationUnlockReq = requiredLocation;
        double before = Cash = SecondRoom.Cost * cashShare;

        TapOnRoof("Build room");

        Assert.Contains(reason, Game.World.Root.Texts());
        // The rule must hold in the state too, not only behind the button.
        Assert.False(Home.TryStartExpansion());
        Assert.Equal((before, false), (Cash, Home.HasStartedExpansion));
    }

    [Fact]
    public void ARoomIsPaidForBuiltAndOpenedOnceDespiteCrashes()
    {
        StartBuilding();
        // A second click on a room already paid for must not charge again. Of the three prices
        // given by StartBuilding, two are left.
        Roof.OnPurchaseClicked();
        Assert.Equal(2 * SecondRoom.Cost, Cash);

        // The game is killed during the wait and comes back a second after its end, so the
        // expansion must have been saved at the purchase.
        Game.Restart(TimeSpan.FromSeconds(SecondRoom.TimeCost + 1), killed: true).FinishBoot();
        Game.Run(1, frame: 0.1);
        // Popups from the restart would catch the tap meant for the roof.
        Popups.RemoveAll();
        TapOnRoof("button-open-room");
        // Finishing again must not add a third room: the count stays at 10 tables.
        Roof.OnFinishExpansionClick();
        Assert.Equal(10, Room.Plots.Count);

        // The second kill checks that the opened room was saved, and that neither event is sent
        // again.
        Game.Restart(killed: true).FinishBoot();
        Assert.Equal((1, 1, false), (Home.ExpansionsAdded, Game.State.RoomExpansionCount, Home.HasStartedExpansion));
        Assert.Equal(1, Assert.Single(Game.Analytics.Named("expand_location_start"))["expansion_number"]);
        Assert.Equal(1, Assert.Single(Game.Analytics.Named("expand_location_finish"))["expansion_number"]);
    }

    /// <summary>
    /// The confirmation closes when the wait ends or the player travels. When the gems vanish it
    /// stays open, but confirming buys nothing.
    /// </summary>
    [Theory]
    [InlineData("nothing", true, true)]
    [InlineData("the room gets ready", false, false)]
    [InlineData("travel", false, false)]
    [InlineData("the gems go", true, false)]
    public void SkippingCostsGemsOnlyIfItEndsTheWait(string meanwhile, bool staysOpen, bool pays)
    {
        StartBuilding();
        Game.State.mFreeGems = 500;
        TapOnRoof("Skip wait");

        if (meanwhile == "the room gets ready")
            TimerManager.Instance.AdvanceTimers(SecondRoom.TimeCost);
        else if (meanwhile == "travel")
            Game.TravelTo("2");
        else if (meanwhile == "the gems go")
            Game.State.mFreeGems = 0;
        // Read after the interruption, so that only gems spent by the confirmation count.
        int before = Game.State.Gems;
        Game.Run(0.5, frame: 0.1);
        // The price has to be read before confirming, while there is still a wait to skip.
        int price = Roof.GemCost;
        Assert.Equal(staysOpen, Popups.IsVisible(nameof(PopupConfirmPurchase)));
        if (staysOpen)
            Game.World.Tap("Confirm");

        Assert.Equal((pays ? before - price : before, pays ? 1 : 0), (Game.State.Gems, Home.ExpansionsAdded));
        // A skip confirmed for one location must not start anything in the one travelled to.
        Assert.False(Game.State.FindOrCreateLocationState("2").HasStartedExpansion);
    }

    [Fact]
    public void NobodyPaysForARoomThatWouldStandEmptyWithoutBeingTold()
    {
        StartBuilding();
        string warning = LocalizationController.Format("popup-no-seeds-crate");
        Roof.OnSkipWaitClick();
        Assert.DoesNotContain(Popups.Owner.Texts(), text => text.Contains(warning));

        // With no seeds left, the new room could not be planted, and the confirmation has to say
        // so.
        Home.PlantAllSeeds();
        Roof.OnSkipWaitClick();

        Assert.Contains(Popups.Owner.Texts(), text => text.Contains(warning));
    }

    /// <summary>
    /// With a requirement of 3, a count of 1 still asks for a renovation and a count of 2 already
    /// offers the room. Once all rooms are built, only renovations remain, until there are none
    /// left and the roof is blank.
    /// </summary>
    [Theory]
    [InlineData(false, 1, GrowRoomExpandUI.RoomStates.Renovation, "Needed for room 2")]
    [InlineData(false, 2, GrowRoomExpandUI.RoomStates.Purchase, "Room 2 of")]
    [InlineData(true, 0, GrowRoomExpandUI.RoomStates.ExtraRenovation, "Renovation: Profit x5")]
    [InlineData(true, 2, GrowRoomExpandUI.RoomStates.ExtraRenovation, "Renovation: Profit x4.8")]
    [InlineData(true, 99, GrowRoomExpandUI.RoomStates.None, null)]
    public void WhereNoRoomIsForSaleTheRoofOffersTheRenovation(
        bool allBuilt, int renovations, GrowRoomExpandUI.RoomStates state, string? text)
    {
        SecondRoom.RenoUnlockReq = 3;
        (Home.ExpansionsAdded, Home.PrestigeCount) = (allBuilt ? Home.LocationSetting!.PlotGroups.Length - 1 : 0, renovations);
        Arrive();
        LookAtRoof();

        Assert.Equal(state, Roof.RoomState);
        if (text is null)
            Assert.Empty(Roof.Owner.Texts());
        else
            Assert.Contains(Roof.Owner.Texts(), shown => shown.StartsWith(text, StringComparison.Ordinal));
    }

    [Fact]
    public void EveryStateOfTheRoofAndAFinishedTableFitInEveryLanguage()
    {
        PlantTables(Home.FindOrCreatePlot(1).MilestoneSettings[^1].Level);
        foreach (SupportedLanguage language in Enum.GetValues<SupportedLanguage>().Except([SupportedLanguage.Default]))
        {
            LocalizationController.Instance.SetLanguage(language.ToString());
            // The table of the new language arrives some time later; measuring earlier would test
            // the previous texts.
            Game.RunUntil(() => LocalizationData.TableLanguage == language);
            // The checks below go through the roof without a timer, with a running one, with one
            // that has ended, and with all rooms built. The timer is removed again so that the
            // next language starts from the same state.
            Home.ExpansionsAdded = 0;
            AssertFits();
            TimerManager.Instance.SetTimeLeft(Home.ExpansionTimerKey, 172_799);
            AssertFits();
            TimerManager.Instance.SetTimeLeft(Home.ExpansionTimerKey, 0);
            AssertFits();
            TimerManager.Instance.RemoveTimer(Home.ExpansionTimerKey);
            Home.ExpansionsAdded = Home.LocationSetting!.PlotGroups.Length - 1;
            AssertFits();
        }

        static void AssertFits()
        {
            // Texts that have just changed are laid out at once, so the overflow search does not
            // measure old sizes.
            Room.Owner.FindAllBelow<WorldCanvas>().ForEach(canvas => canvas.ForceLayout());
            // Comparing joined text puts all the overflows into the failure message, not just the
            // first.
            Assert.Equal("", string.Join('\n', Room.Owner.FindOverflows()));
        }
    }

    private void LookAtRoof() => Reach(Roof.Owner.FindBelow<WorldCanvas>()!);

    private void TapOnRoof(string name)
    {
        LookAtRoof();
        Tap(name);
    }

    private void StartBuilding()
    {
        PlantTables(1, 1, 1, 1, 1);
        Cash = 3 * SecondRoom.Cost;
        TapOnRoof("Build room");
    }
}
