/*
 * Follows the manager banners of the rooms through hiring, calling, working and resting. The tests
 * change the manager's state through Home or by taps, let the game run so that the banner catches
 * up, and then read its texts. "Hire" or "Call" shows what the player can do next, and an empty
 * banner means that the manager rests.
 */
namespace Greenstack.Tests;

public sealed class ManagerBannerTests : GrowRoomTest
{
    public ManagerBannerTests() => Game.Run(0.3, frame: 0.1);

    [Theory]
    [InlineData(ManagerRoles.GrowRoom, "Bud value x")]
    [InlineData(ManagerRoles.StockRoom, "Bottling x")]
    public void AManagerIsCalledWorksRestsAndIsReadyAgain(ManagerRoles role, string toast)
    {
        CollectionCheats.StaffRooms();
        // Only the grow room's banner has to be brought into view first.
        if (role == ManagerRoles.GrowRoom)
            LookAt(Table(5));
        Game.Step();
        RoomManagerController post = Game.World.FindWidget($"{role} manager").FindAbove<RoomManagerController>()!;
        ManagerLocationState slot = post.GetAssignedManager()!;
        Assert.Equal(["Call", "READY!"], post.Owner.Texts());

        Game.World.Tap(post.Owner.FindNamed("Call")!.Find<Widget>()!);
        Game.Run(1);
        Assert.StartsWith(toast, Assert.Single(ToastManager.Required.ActiveToastObjects).Message.Text);
        // While the ability runs, the time left replaces both the call and the ready text.
        Assert.Equal([AbilityTexts.Time(slot.ActiveTimeLeft)], post.Owner.Texts());
        Assert.True(Assert.Single(ManagerCharacterController.Required.Characters).IsActiveInScene);

        Game.RunUntil(() => !slot.IsBoostActive, slot.Duration + 5, frame: 1);
        // Activating during the cooldown must do nothing: the count stays at 1 and no character
        // comes back.
        post.BoostButton.ActivateBoost();
        Game.Run(2);
        Assert.Empty(post.Owner.Texts());
        Assert.Equal(1, slot.ManagerState.ActivatedCount);
        Assert.Empty(ManagerCharacterController.Required.Owner.Children);

        Game.RunUntil(() => slot.IsReady, slot.Cooldown + 5, frame: 1);
        Assert.Contains("Call", post.Owner.Texts());
    }

    [Fact]
    public void AGrowRoomAsksForAManagerOnceItGrowsAndHasEarned()
    {
        Home.CountryState.AddCash(1);
        // Cash earned is not enough to ask for a manager; a table must be planted too.
        Assert.False(Room.PlotGroups[0].ManagerSlot.ShowHireManager);

        PlantTables(1);
        LookAt(Table(5));
        Game.Step();
        GrowRoomManagerController post = Room.PlotGroups[0].ManagerSlot;
        Assert.Equal(["Hire"], post.Owner.Texts());
        Assert.True(post.ShowBadge);
        // The cheapest manager costs nothing here, so the badge shows whatever the cash is.
        Assert.Equal(0, post.FindCheapestManagerCostForLocation());

        Home.Hire("manager-02").ActivateBoost();
        Assert.Equal((false, false), (post.ShowHireManager, post.ShowBadge));
    }

    [Fact]
    public void TheDispensaryHiresNewManagersAndCallsThoseWhoHaveWorkedThere()
    {
        Home.CountryState.AddCash(1);
        Game.Run(1);
        RoomManagerController post =
            Game.World.FindWidget($"{ManagerRoles.Dispensary} manager").FindAbove<RoomManagerController>()!;
        Assert.Equal(["Hire"], post.Owner.Texts());

        ManagerLocationState manager = Home.Hire("manager-01");
        manager.ActivateBoost();
        manager.StartCooldown();
        Game.Run(1);
        // A resting manager does not occupy the dispensary's post, which therefore goes on
        // offering to hire. Once he is ready again, the banner offers to call him instead.
        Assert.Equal((null, "Hire"), (post.GetAssignedManager(), Assert.Single(post.Owner.Texts())));

        Game.RunUntil(() => manager.IsReady, manager.Cooldown + 5, frame: 1);
        Game.Run(1);
        Assert.Equal(["Call"], post.Owner.Texts());
    }

    [Fact]
    public void ALockAlsoHoldsForARoomThatIsBuiltLater()
    {
        // The lock is set before Arrive builds the room, so the new banner has to take it over
        // when it is made. Unlocking the production manager level afterwards must reach that same
        // banner.
        RightHUDManager.Required.setInteractableAll(false);
        Arrive();
        LookAt(Table(5));

        Game.World.Tap("GrowRoom manager");
        Assert.Null(PopupController.Required.TopPopup);

        RightHUDManager.Required.setInteractableSpecific(RightHUDButtonToAmbient.eLevelToManage.ProductionManagerLevel, true);
        Game.World.Tap("GrowRoom manager");
        Assert.Equal(Room.PlotGroups[0].PlotGroupId, PopupController.Required.Find<PopupManagers>()?.PlotGroupId);
    }
}
