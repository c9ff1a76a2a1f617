/*
 * Follows chests in the store from tile to payout: price, listing, badge count and the banner for
 * free crates. TapTile opens the store at the chests and taps one, after which a test buys on the
 * info screen or unpacks what opened.
 */
namespace Greenstack.Tests;

public sealed class StoreChestTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The chest costs 90 gems. With 90 it is bought and opens; with 89 nothing is charged and a
    /// purchase is offered over the info screen, which stays open.
    /// </summary>
    [Theory]
    [InlineData(90, 0, nameof(PopupCrateOpen))]
    [InlineData(89, 89, nameof(PopupLazyPurchase))]
    public void AChestIsBoughtOnItsScreenOrTheMissingGemsAreOffered(int gems, int gemsLeft, string nextScreen)
    {
        Cheats.SetGems(gems);
        TapTile("chest-Crate3");
        Assert.Contains("70 - 110 Elixir", Popups.Owner.Texts());

        game.World.Tap("Buy");

        Assert.Equal((gemsLeft, nextScreen), (game.State.Gems, Popups.TopPopup?.PopupName));
        Assert.Equal(gemsLeft > 0, Popups.IsVisible(nameof(PopupChestInfo)));
    }

    [Fact]
    public void AChestIsPaidOutAlthoughItsShowRunsIntoAFault()
    {
        // The fault below is deliberate, so the handler ignores it.
        game.World.OnFault = _ => { };
        Cheats.SetGems(90);
        TapTile("chest-Crate3");
        // Added after the tile was tapped, so that it strikes during the purchase and not on the
        // way to it.
        GameEvents.OnPopupStateChanged.Add(static () => throw new InvalidOperationException());

        game.World.Tap("Buy");
        game.Unpack();

        Assert.Equal(0, game.State.Gems);
        Assert.InRange(game.State.Tokins, 70, 110);
    }

    [Fact]
    public void AChestThatIsNotForSaleIsListedAndCountedOnlyWhileItIsOwned()
    {
        InventoryManager.Required.AddItem("chest-Crate1", 1);
        int gems = game.State.Gems;
        // The owned chest is one of the three; opening it brings the badge down to 2.
        Assert.Equal(3, StoreChestsButtonBadge.Count);

        TapTile("chest-Crate1");
        game.Unpack();

        Assert.DoesNotContain(Popups.Owner.FindAllBelow<StoreChestListItem>(), tile => tile.Name == "chest-Crate1");
        Assert.Equal((1, 2), (game.State.TotalCratesOpened, StoreChestsButtonBadge.Count));
        // The crate may hold gems itself, so the balance can rise but must not fall.
        Assert.True(game.State.Gems >= gems, "It was charged.");
    }

    [Theory]
    [InlineData("1", "1", true)]
    [InlineData("3", "5", false)]
    [InlineData("3", "", true)]
    public void AChestIsListedWithinItsStretchOfTowns(string first, string last, bool isListed) =>
        Assert.Equal(
            isListed, new StoreChestSetting { ShowInStore = true, StoreMinLocation = first, StoreMaxLocation = last }.IsListed);

    [Fact]
    public void TheBannerLeadsToTheFreeCrateAndLeavesWithTheLastOne()
    {
        game.Run(0.5, frame: 0.1);
        FreeCrateAlertController banner = game.World.Root.FindBelow<FreeCrateAlertController>()!;
        game.World.Tap(banner.Alert!);
        game.Run(1, frame: 0.1);

        for (int taps = 0; taps < 3; taps++)
        {
            game.World.Tap(Popups.Owner.FindBelow<FreeCrateUIController>()!);
            // Two free crates are ready. The third tap opens nothing to unpack and brings the
            // message about the wait instead.
            if (taps < 2)
                game.Unpack();
        }

        Assert.StartsWith("The next crate comes in 15m", OverlayMessageManager.Required.ShownText);
        Assert.Equal((2, null), (game.State.TotalFreeChestsCollected, banner.Alert));
    }

    /// <summary>
    /// The pauses let the store, and then the screen behind the tile, finish opening before the
    /// next tap.
    /// </summary>
    private void TapTile(string chest)
    {
        StoreDoor.Open(PopupStoreGoToSelection.Chest);
        game.Run(1, frame: 0.1);
        game.World.Tap(chest);
        game.Run(0.4, frame: 0.1);
    }
}
