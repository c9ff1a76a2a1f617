namespace Greenstack.Tests;

public sealed class ManagerBannerTests : GrowRoomTest
{
    public ManagerBannerTests() => Game.Run(0.3, frame: 0.1);

    private static string? Message => OverlayMessageManager.Required.ShownText;

    [Theory]
    [InlineData(ManagerRoles.GrowRoom, "Bud value x")]
    [InlineData(ManagerRoles.StockRoom, "Bottling x")]
    public void AManagerIsCalledWorksRestsAndIsReadyAgain(ManagerRoles role, string toast)
    {
        Cheats.StaffRooms();
        if (role == ManagerRoles.GrowRoom)
            LookAt(Table(5));
        Game.Step();
        Widget banner = Game.World.FindWidget($"{role} manager");
        ManagerLocationState slot = banner.FindAbove<RoomManagerController>()!.GetAssignedManager()!;
        Assert.Equal(["Call"], banner.Texts());

        Game.World.Tap(banner);
        Game.Step();
        Assert.StartsWith(toast, Assert.Single(ToastManager.Required.ActiveToastObjects).Message.Text);
        Assert.Equal([Math.Ceiling(slot.ActiveTimeLeft).ToDuration().ToReadableString()], banner.Texts());

        Game.RunUntil(() => !slot.IsBoostActive, slot.Duration + 5, frame: 1);
        Game.World.Tap(banner);
        Assert.Contains("break", Message);
        Assert.Empty(banner.Texts());
        Assert.Equal(1, slot.ManagerState.ActivatedCount);

        Game.RunUntil(() => slot.IsReady, slot.Cooldown + 5, frame: 1);
        Assert.Equal(["Call"], banner.Texts());
    }

    [Fact]
    public void AnEmptyBannerSaysThatHiringIsToCome()
    {
        Game.World.Tap("Dispensary manager");

        Assert.Contains("Coming soon", Message);
    }

    [Fact]
    public void ALockAlsoHoldsForARoomThatIsBuiltLater()
    {
        RightHUDManager.Required.setInteractableAll(false);
        Arrive();
        LookAt(Table(5));

        Game.World.Tap("GrowRoom manager");
        Assert.Null(Message);

        RightHUDManager.Required.setInteractableSpecific(RightHUDButtonToAmbient.eLevelToManage.ProductionManagerLevel, true);
        Game.World.Tap("GrowRoom manager");
        Assert.NotNull(Message);
    }
}
