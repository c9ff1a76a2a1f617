/*
 * Tests the hints, toasts and messages that appear as a result of play, mostly by calling the
 * handlers behind the buttons and then letting some time pass. What is shown is read back from the
 * popup, toast and overlay controllers. Time has to be played between an action and its check,
 * because screens and cards appear and move over several frames.
 */
namespace Greenstack.Tests;

/// <summary>What the shop tells and shows players without being asked.</summary>
public sealed class GuidanceTests : GrowRoomTest
{
    private static string? Message => OverlayMessageManager.Required.ShownText;

    [Theory]
    [InlineData(1, true)]
    [InlineData(300, false)]
    public void ATableThatLowersTheIncomeSaysWhy(int processingLevel, bool isTold)
    {
        // Only the level of the processing room differs between the cases: at level 1 a further
        // table costs more in a longer trip than it brings in, at level 300 it doesn't.
        Home.ProcessingRoom.AddLevels(processingLevel - 1);
        Home.ProcessingRoom.ProductionMultiplier *= 100;
        Home.Dispensary.AddLevels(400);
        PlantTables(100);
        Home.CountryState.AddCash(1e9);
        GameSettingsManager.Instance.Defaults.ShowReviewRow = 1;

        Table(2).PBB.GeneralClickAction();
        Game.Run(0.5);
        Assert.Equal(isTold, PopupController.Required.Owner.Texts().Exists(text => text.Contains("trip longer")));
        PopupController.Required.TopPopup!.Owner.FindBelow<PickStrainListItem>()!.Owner.FindBelow<ColorButton>()!.Click();

        Assert.True(Table(2).IsAssigned);
        // No message at all counts as not being told.
        Assert.Equal(isTold, Message?.Contains("cart") ?? false);
        Game.Run(5);
        // A request for a review must not follow a purchase that lowered the income.
        Assert.Equal(!isTold, PopupController.Required.IsVisible(nameof(PopupRateUs)));
    }

    [Fact]
    public void ASortThatWouldChangeNothingDoesNotStartTheCooldown()
    {
        PlantTables(1, 5, 9);
        PopupAutoSort screen = PopupController.Required.Create<PopupAutoSort>();
        Game.Step();

        // The sort is called directly although the screen offers no button for it, so the timer
        // check covers the method itself and not just the missing button.
        screen.ActivateSort(triggeredFromAd: false);

        Assert.Null(screen.Owner.FindNamed("button-sort"));
        Assert.False(TimerManager.Instance.HasTimer(TimerIds.AUTO_REPLANT_AD_COOLDOWN));
    }

    [Theory]
    [InlineData(-260)]
    [InlineData(200)]
    public void TheMilestonesOfATableShareOneToastThatDoesNotCoverItsButton(float cameraAboveTable)
    {
        PlantTables(1, 1, 1);
        LookAt(Table(3));
        // The two offsets put the table on opposite sides of the camera's centre, so a toast with
        // a fixed place would cover the button in one of them.
        GameScene.Required.DraggableCamera.Owner.Y += cameraAboveTable;
        Home.CountryState.AddCash(1e30);
        ButtonGrowUpgradeOption.UpgradeOption = LevelUpgradeOptions.Max;
        Game.Step();

        // With Max and 1e30 cash each call buys many levels, so several milestones are passed and
        // must still end up on one card.
        for (int i = 0; i < 3; i++)
            Table(3).PUB.DoUpgrade();
        Game.Run(1);

        Toast card = Assert.Single(ToastManager.Required.ActiveToastObjects);
        Assert.True(Math.Abs(card.ScreenRect.Center.Y - Table(3).PUB.Button.ScreenRect.Center.Y) > ShopLayout.RowHeight);
    }

    [Fact]
    public void AnOpeningScreenMovesToastsDownAndRemovesAnEarlierMessage()
    {
        OverlayMessageManager.Required.Show("Earlier");
        ToastManager.Required.CreateToast(null, "News");
        // The message and the toast must both be up before the screen opens, or there would be
        // nothing to remove or move.
        Game.Run(0.5);

        PopupController.Required.Create<PopupStrains>();
        Game.Run(0.5);

        Assert.Null(Message);
        Assert.InRange(ToastManager.Required.ActiveToastObjects[0].ScreenRect.Top, 0, 100);
    }
}
