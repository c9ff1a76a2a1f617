/*
 * Drives the level buttons of the processing room and the dispensary, and the screens they open,
 * by real taps, holds and drags. Most purchase tests go through Open, which picks a buying option,
 * then GiveCashFor, which supplies the cash for a chosen level, and then tap or Hold. The others
 * look at the buttons in the room: their colour, shine and mark, and how they behave when the view
 * is scrolled. One test watches the memory used while the screen is open.
 */
namespace Greenstack.Tests;

public sealed class RoomDetailsTests : GrowRoomTest
{
    private const string Buy = "label-upgradeAmount";

    public RoomDetailsTests() => Game.Run(0.3, frame: 0.1);

    private CountryState Country => Home.CountryState;

    /// <summary>
    /// The x1 option buys one level however much cash there is. The max option goes as far as the
    /// cash allows, but stops at the next milestone, so cash for level 30 reaches only 10. Cash for
    /// level 1 is none, so nothing is bought and a message appears.
    /// </summary>
    [Theory]
    [InlineData(ManagerRoles.StockRoom, "label-x1", 30, 2)]
    [InlineData(ManagerRoles.StockRoom, "label-max", 4, 4)]
    [InlineData(ManagerRoles.Dispensary, "label-max", 30, 10)]
    [InlineData(ManagerRoles.Dispensary, "label-max", 1, 1)]
    public void ATapBuysWhatTheOptionAndTheCashAllow(ManagerRoles role, string option, int cashToLevel, int reached)
    {
        StateWithLevelMilestones room = Open(role, option);
        double cash = GiveCashFor(room, cashToLevel);
        // The price taken is rounded down, while GiveCashFor rounds up, so the cash given is
        // enough despite fractions.
        double price = Math.Floor(room.GetUpgradeCostToLevel(reached));

        Game.World.Tap(Buy);

        Assert.Equal((reached, cash - price), (room.Level, Country.Cash));
        Assert.Equal(reached == 1, OverlayMessageManager.Required.ShownText is not null);
        OptionsState options = Game.State.Options;
        // The two rooms keep their options apart, so choosing one must leave the other at x1.
        var otherOption = role == ManagerRoles.StockRoom ? options.DispensaryUpgradeOption : options.ProcessingUpgradeOption;
        Assert.Equal(LevelUpgradeOptions.x1, otherOption);
    }

    [Fact]
    public void AHoldBuysLevelsWhileTheCashLasts()
    {
        StateWithLevelMilestones room = Open(ManagerRoles.StockRoom, "label-x1");
        GiveCashFor(room, 7);

        Hold();

        Assert.Equal(7, room.Level);
        // A hold that runs out of cash ends silently; the message is for a tap that buys nothing.
        Assert.Null(OverlayMessageManager.Required.ShownText);
    }

    /// <summary>
    /// The cash would pay for level 100, yet one hold ends at level 10 and only the next goes on to
    /// 20. The milestone event must therefore fire once per hold, however long the finger stays
    /// down.
    /// </summary>
    [Fact]
    public void EachHoldWithTheMaxOptionBuysAndAnnouncesOneMilestone()
    {
        StateWithLevelMilestones room = Open(ManagerRoles.Dispensary, "label-max");
        GiveCashFor(room, 100);
        int heard = 0;
        GameEvents.OnDispensaryMilestoneReached.Add(() => heard++, GameScene.Required);

        Hold();
        Assert.Equal((10, 1), (room.Level, heard));

        Hold();
        Assert.Equal((20, 2), (room.Level, heard));
        Assert.Equal(
            ["Sales x2", "Checkout time -25%"],
            ToastManager.Required.ActiveToastObjects.TakeLast(2).Select(toast => toast.Message.Text));
    }

    [Fact]
    public void TheNewsOfAMilestoneLeavesTheNextPriceInSight()
    {
        StateWithLevelMilestones room = Open(ManagerRoles.StockRoom, "label-max");
        // Starting at level 10, the hold reaches the milestone at 25, which brings two toasts at
        // once.
        room.AddLevels(9);
        GiveCashFor(room, 50);
        Hold();
        Game.Run(0.5, frame: 0.1);

        IReadOnlyList<Toast> news = ToastManager.Required.ActiveToastObjects;
        Assert.Equal((25, 2), (room.Level, news.Count));
        // The toasts may cover parts of the button, but not its words.
        Assert.All(Game.World.FindWidget(Buy).FindAllBelow<Label>(), words =>
            Assert.DoesNotContain(news, card => card.ScreenRect.Overlaps(words.ScreenRect)));
    }

    [Fact]
    public void NothingIsSoldBeyondTheFinalLevel()
    {
        int last = Home.ProcessingRoom.MilestoneSettings[^1].Level;
        // Rooms start at level 1, so this leaves two levels to buy, and the cash below would pay
        // for many more.
        Home.ProcessingRoom.AddLevels(last - 3);
        StateWithLevelMilestones room = Open(ManagerRoles.StockRoom, "label-x1");
        GiveCashFor(room, last + 20);

        Hold();
        // The cash is read after the hold, so the comparison shows that the tap on the maxed label
        // takes nothing.
        double cash = Country.Cash;
        Game.World.Tap("label-maxed");

        Assert.Equal((last, cash), (room.Level, Country.Cash));
        Assert.Equal("Max level reached", OverlayMessageManager.Required.ShownText);
    }

    [Fact]
    public void TheButtonTurnsGreenAtThePriceOfTheMilestone()
    {
        var button = (ColorButton)GameScene.Required.Dispensary.UpgradeButton.UIButton;
        Country.AddCash(Home.Dispensary.GetNextMilestoneUpgradePrice() - 1);
        Game.Step();
        Assert.Equal(Tone.Violet, button.Tone);

        // The extra 0.001 puts the cash just above the milestone's price, so that rounding cannot
        // leave it short.
        Country.AddCash(1.001);
        Game.Step();
        Assert.Equal(Tone.Green, button.Tone);
    }

    [Fact]
    public void OnlyTheSlowestRoomIsMarked()
    {
        PlantTables(100, 100, 100);
        // The added levels speed up the processing room, which leaves the dispensary as the
        // slowest.
        Home.ProcessingRoom.AddLevels(50);
        Game.Run(0.6, frame: 0.1);

        Assert.Contains("Slowest", GameScene.Required.Dispensary.UpgradeButton.Owner.Texts());
        Assert.DoesNotContain("Slowest", GameScene.Required.ProcessingRoom.UpgradeButton.Owner.Texts());
    }

    [Fact]
    public void OnlyTheSlowestRoomsButtonShinesWhenOneLevelIsAffordable()
    {
        PlantTables(100, 100, 100);
        Home.ProcessingRoom.AddLevels(10);
        GameScene scene = GameScene.Required;
        RoomUpgradeButton[] buttons = [scene.Dispensary.UpgradeButton, scene.ProcessingRoom.UpgradeButton];
        Game.Step();
        Assert.DoesNotContain(buttons, Shines);

        // The cash is measured by the processing room's next level, and still only the
        // dispensary's button may shine.
        Country.AddCash(Home.ProcessingRoom.GetUpgradeCostToLevel(Home.ProcessingRoom.Level + 1));
        Game.Step();
        Assert.Equal([true, false], buttons.Select(Shines));

        static bool Shines(RoomUpgradeButton button) => button.Owner.FindBelow<ButtonShine>() is not null;
    }

    [Fact]
    public void ADragFromTheButtonScrollsAndOpensNothing()
    {
        Vector2 start = Game.World.FindWidget("StockRoom level").ScreenRect.Center;
        float before = GameScene.Required.ScreenCenter.Y;

        // Dragging up by 120 must move the view down by more than 50, and letting go over the
        // button must not count as a tap.
        Game.World.Drag(start, start - new Vector2(0, 120));

        Assert.True(GameScene.Required.ScreenCenter.Y > before + 50);
        Assert.False(PopupController.Required.IsPopupVisible);
    }

    [Fact]
    public void AFingerThatStopsTheViewOnTheButtonOpensNothing()
    {
        // The view is still gliding when the finger comes down, so this touch only stops it and
        // must not open the screen.
        GameScene.Required.DraggableCamera.currentMomentum = new Vector2(0, 900);

        Game.World.Tap(Game.World.FindWidget("StockRoom level"));

        Assert.False(PopupController.Required.IsPopupVisible);
    }

    [Fact]
    public void TheScreenLeavesNoGarbageWhileOnlyTheCashChanges()
    {
        GiveCashFor(Open(ManagerRoles.Dispensary, "label-max"), 30);
        // One list serves all frames, so the measurement does not include a new one per frame.
        var picture = new DrawList();
        long AllocatedBy(int frames) => Garbage.Of(Earn, frames);
        void Earn()
        {
            Country.AddCash(0.001, silent: true);
            Game.World.Step(TestGame.Frame, picture);
        }

        // These frames are not judged; they let one-time allocations happen before the
        // measurement.
        AllocatedBy(120);

        // The lowest of three, since a customer who comes in for the first time is built then.
        Assert.Equal(0, Math.Min(AllocatedBy(40), Math.Min(AllocatedBy(40), AllocatedBy(40))));
    }

    /// <summary>
    /// Opens the room's screen, gives it time to appear and picks the buying option by the button's
    /// name. Single makes the test fail if the name is missing or found twice.
    /// </summary>
    private StateWithLevelMilestones Open(ManagerRoles role, string option)
    {
        Game.World.Tap($"{role} level");
        Game.Run(0.3, frame: 0.1);
        Game.World.Tap(PopupController.Required.TopPopup!.Owner.FindAllBelow<Button>().Single(button => button.Name == option));
        return role == ManagerRoles.StockRoom ? Home.ProcessingRoom : Home.Dispensary;
    }

    /// <summary>
    /// Returns all the cash in hand, not just the amount added, so that callers can compare totals.
    /// </summary>
    private double GiveCashFor(StateWithLevelMilestones room, int level)
    {
        Country.AddCash(Math.Ceiling(room.GetUpgradeCostToLevel(level)));
        return Country.Cash;
    }

    /// <summary>
    /// The step lets the button take up the new cash before its place is read. A drag that ends
    /// where it began is a finger held still for 90 frames.
    /// </summary>
    private void Hold()
    {
        Game.Step();
        Vector2 point = Game.World.FindWidget(Buy).ScreenRect.Center;
        Game.World.Drag(point, point, frames: 90);
    }
}
