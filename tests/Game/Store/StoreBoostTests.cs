/*
 * Checks boosts from the store's list through to the multiplier and the remaining time on screen.
 * Tests open the boost section with OpenBoosts, or activate boosts through the manager, then read
 * the texts of the widgets. Consumable boosts add to one another, while the global ad boost
 * doubles their sum.
 */
namespace Greenstack.Tests;

public sealed class StoreBoostTests : SpendingTest
{
    private static StoreBoostList ProfitList => Popups.Owner.FindBelow<StoreBoostList>()!;

    private static IEnumerable<string?> Listed => ProfitList.currentDisplayItems.Select(item => item.Boost?.Key);

    [Fact]
    public void HeldBoostsComeFirstAndAreUsedForFree()
    {
        InventoryManager.Required.AddItem("profit-10x-1h", 1);
        InventoryManager.Required.AddItem("profit-5x-10m", 1);
        int gems = Game.State.Gems;
        OpenBoosts();
        // Held boosts go first, the 5x before the 10x although it was added later; the ones not
        // held follow.
        Assert.Equal(["profit-5x-10m", "profit-10x-1h", "profit-2x-10m", "profit-2x-4h", "profit-5x-1h"], Listed);

        Game.World.Tap(ProfitList.FirstInventoryBoostsReferences!.CostLabel);

        Assert.Equal((gems, 5f), (Game.State.Gems, ConsumableBoostManager.Instance.ActiveProfitMultiplier("1")));
        Assert.DoesNotContain("profit-5x-10m", Listed);
        // The active 5x plus the 10x still held makes 15x, not 50x.
        Assert.Contains("Boosts add up: 5x becomes 15x.", Popups.Owner.Texts());
        Assert.True(Popups.Find<PopupStore>()!.Boosts.isBoostOverlayBeingShown);
    }

    [Theory]
    [InlineData(1, "0d 4h 10m 0s")]
    [InlineData(0, "Not enough gems")]
    public void ABoostIsBoughtAfterAQuestionAndProlongsOneOfTheSameKind(int gems, string shown)
    {
        Cheats.SetGems(gems);
        OpenBoosts();
        Game.World.Tap(ProfitList.FirstInventoryBoostsReferences!.CostLabel);
        Game.Run(1);
        // The question about the ten-minute boost is already open when the held four-hour one
        // starts. Confirming then adds to it: 4h + 10m, paid with the single gem. With no gems the
        // confirmation is refused.
        InventoryManager.Required.AddItem("profit-2x-4h", 1);
        ConsumableBoostManager.Instance.BuyBoost(GameSettingsManager.Instance.FindConsumableBoost("profit-2x-4h")!);

        Game.World.Tap("Confirm");

        Assert.Contains(shown, Popups.Owner.Texts());
        Assert.Equal(0, Game.State.Gems);
    }

    [Fact]
    public void TheBoostScreenListsBoostsOnlyWhileThereAreSeveral()
    {
        foreach (string key in (string[])["profit-2x-10m", "profit-5x-1h"])
            ConsumableBoostManager.Instance.BuyBoost(GameSettingsManager.Instance.FindConsumableBoost(key)!);
        GlobalAdBoostManager.Instance.ExtendWhereThereIsRoom();
        Tap("Boost");
        // 2 + 5 = 7, doubled by the ad boost to 14.
        Assert.Contains("Profit x14", Popups.Owner.Texts());
        Assert.Equal(2, Popups.Owner.FindAllBelow<PopupBoostDetailsListItem>().Count);

        // 600 seconds use up the ten-minute 2x; with one boost left, the list is empty.
        TimerManager.Instance.AdvanceTimers(600);
        Game.Step();

        Assert.Contains("x5 from boosts", Popups.Owner.Texts());
        Assert.Empty(Popups.Owner.FindAllBelow<PopupBoostDetailsListItem>());
    }

    [Fact]
    public void TheChipTellsHowLongItsFactorLastsEvenWhileAnAdvisorHasLockedIt()
    {
        ButtonAdView2x chip = HUDController.Required.Owner.FindBelow<ButtonAdView2x>()!;
        chip.Interactable = false;
        GlobalAdBoostManager.Instance.ExtendWhereThereIsRoom();
        Game.Run(0.5);
        Assert.Equal(["2h", "2x"], chip.Texts());

        ConsumableBoostManager.Instance.BuyBoost(GameSettingsManager.Instance.FindConsumableBoost("profit-5x-1h")!);
        Game.Run(0.5);

        // The 5x raises the chip's 2x to 10x, which lasts only as long as the shorter boost: one
        // hour, not two.
        Assert.Equal(["1h", "10x"], chip.Texts());
    }

    private void OpenBoosts()
    {
        StoreDoor.Open(PopupStoreGoToSelection.Boost);
        // The store needs time to open before its list can be looked up.
        Game.Run(1.5, frame: 0.1);
    }
}
