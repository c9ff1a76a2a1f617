/*
 * Checks the free delivery slots of a booted game: when they can be claimed, what they pay, how
 * they are refilled, and when the goals screen follows. xUnit creates the class anew for each
 * test, so each test boots its own TestGame and disposes it at the end. Slots and Deliveries look
 * through static members of FreeDeliveryManager, so they are read again after a restart instead of
 * being held in variables. Tests that need a particular delivery write a DeliveryState into a slot
 * before they open the Deliveries screen. Game time passes when a test calls Run or RunUntil, so
 * those waits are part of what is checked.
 */
namespace Greenstack.Tests;

public sealed class FreeDeliveryTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static FreeDeliveryManager Deliveries => FreeDeliveryManager.Instance;

    private static FreeDeliverySlotState[] Slots => [.. FreeDeliveryManager.Slots];

    public void Dispose() => game.Dispose();

    [Fact]
    public void SlotsAreClaimedInOrderWithWaitsAndRefillAfterTheLongOne()
    {
        // The points are summed up front because the slots lose their deliveries when claimed.
        int points = Slots.Sum(slot => slot.DeliveryState!.GoalPointDrop);

        for (int next = 0; next < 3; next++)
        {
            // Slot indexes count from 1: in the first round slot 1 alone is ready, in the second
            // slot 2, and in the third slot 3.
            Assert.Equal([next + 1], Slots.Where(slot => slot.IsReadyToClaim).Select(slot => slot.Index));
            // Claim is called on all three slots although one is ready; the total below rises by
            // just one, so a claim on a waiting slot has to do nothing.
            Array.ForEach(Slots, slot => slot.Claim());
            Assert.Equal((next + 1, 0), (game.State.TotalDeliveriesClaimed, Deliveries.PendingClaimCount));
            game.Run(32, frame: 4);
        }

        Assert.Equal(points, game.State.GoalPointBalance);
        Assert.DoesNotContain(Slots, slot => slot.IsAssigned);
        game.Restart(TimeSpan.FromHours(4)).FinishBoot();
        // After four hours the slots are filled again: one can be claimed at once, and all three
        // count as long as the player has not seen them.
        Assert.Equal((1, 3), (Deliveries.PendingClaimCount, Deliveries.PendingClaimOrUnseenCount));
    }

    [Theory]
    [InlineData("delivery-gems-small")]
    [InlineData("delivery-elixir-large")]
    [InlineData("delivery-strains-rare-pack")]
    [InlineData("delivery-managers-common-pack")]
    [InlineData("delivery-boosts-small")]
    public void ASavedDeliveryPaysItsDropExactlyOnce(string key)
    {
        Slots[0].DeliveryState = FreeDeliveryState.CreateForSetting(GameSettingsManager.Instance.FindFreeDelivery(key)!);
        // Read before the restart, so the payment is compared with what was promised before
        // saving.
        double amount = Slots[0].DeliveryState!.DropQuantity;
        game.Restart().FinishBoot().Run(0.6, frame: 0.1);
        double before = Holdings();

        game.World.Tap("Deliveries");
        game.Run(0.4, frame: 0.1);
        game.World.Tap("label-collect");
        // The tap has already collected the delivery. This second collect, made before the game
        // moves on, is what could pay twice.
        PopupController.Required.Owner.FindBelow<FreeDeliveryListItem>()!.Collect();
        game.Run(1, frame: 0.1);

        Assert.Equal(amount, Holdings() - before);

        // Adding gems, tokins and inventory together lets one measure serve deliveries of every
        // kind in the list above.
        double Holdings() => game.State.Gems + game.State.Tokins + game.State.InventoryState.Values.Sum();
    }

    [Fact]
    public void AMessageSaysWhereACrateIsKeptBeforeTheGoalsScreenOpens()
    {
        Slots[0].DeliveryState = FreeDeliveryState.CreateForSetting(
            GameSettingsManager.Instance.FindFreeDelivery("delivery-crate-to-keep")!);
        game.World.Tap("Deliveries");
        game.Run(0.4);

        game.World.Tap("label-collect");
        // After two seconds the message is up; the goals screen then has three more seconds to
        // open.
        game.Run(2);
        Assert.Equal("Crates and boosts are waiting in the store", OverlayMessageManager.Required.ShownText);

        game.RunUntil(() => PopupController.Visible<PopupGoals>() is not null, atMostSeconds: 3);
    }

    [Fact]
    public void TheGoalsScreenDoesNotOpenOnceThePlayerHasOpenedAnother()
    {
        Slots[0].DeliveryState = FreeDeliveryState.CreateForSetting(
            GameSettingsManager.Instance.FindFreeDelivery("delivery-crate-to-keep")!);
        game.World.Tap("Deliveries");
        game.Run(0.4);
        game.World.Tap("label-collect");
        // One second is too short for the goals screen to have come, so it is still due when the
        // player goes to the store.
        game.Run(1);

        PopupController.Required.HideAll();
        StoreDoor.Open(PopupStoreGoToSelection.Chest);
        // Long enough for the delayed goals screen to have opened over the store if nothing held
        // it back.
        game.Run(4);

        Assert.IsType<PopupStore>(PopupController.Required.TopMostPopup);
    }

    [Fact]
    public void TheGoalsScreenFollowsADeliveryAndFillsItsTrack()
    {
        game.State.GoalPointBalance = 5;
        Slots[0].DeliveryState = FreeDeliveryState.CreateForSetting(
            GameSettingsManager.Instance.FindFreeDelivery("delivery-gems-small")!);
        int points = Slots[0].DeliveryState!.GoalPointDrop;
        game.World.Tap("Deliveries");
        game.Run(0.4);

        game.World.Tap("label-collect");
        game.RunUntil(() => PopupController.Visible<PopupGoals>() is not null);
        // The screen has to open with the old balance of 5; the new sum is looked for a second
        // later, when the track has filled.
        Assert.Contains("5 / 20", PopupController.Required.Owner.Texts());

        game.Run(1);
        Assert.Contains($"{5 + points} / 20", PopupController.Required.Owner.Texts());
    }

    [Fact]
    public void TheGoalsScreenDoesNotCoverAnEnvelopeThatTheNextDeliveryHasBrought()
    {
        string[] keys = ["delivery-gems-small", "delivery-boosts-small"];
        foreach ((int i, string key) in keys.Index())
            Slots[i].DeliveryState = FreeDeliveryState.CreateForSetting(GameSettingsManager.Instance.FindFreeDelivery(key)!);
        // Without a cooldown the second slot can be claimed right after the first.
        GameSettingsManager.Instance.Defaults.DeliverySlotCooldown = 0;
        game.World.Tap("Deliveries");
        game.Run(0.4);

        foreach (FreeDeliveryListItem row in PopupController.Required.Owner.FindAllBelow<FreeDeliveryListItem>()[..2])
        {
            row.Collect();
            game.Run(0.4);
        }

        game.Run(1);

        // The second delivery opens this screen while the goals screen of the first is still due,
        // and it has to stay on top.
        Assert.IsType<PopupCrateOpen>(PopupController.Required.TopMostPopup);
    }

    [Fact]
    public void ThreeDeliveriesDifferUnlessTheTableIsTooShort()
    {
        // Deliveries are drawn at random, so a single round could give three different ones by
        // luck.
        for (int round = 0; round < 100; round++)
        {
            Deliveries.AssignDeliveries();
            Assert.Equal(3, Slots.DistinctBy(slot => slot.DeliveryState!.DropTypeId).Count());
        }

        GameSettings design = GameSettingsManager.Instance.Settings;
        // With one row left, three different deliveries are impossible; the slots then have to
        // share that row and not stay empty.
        design.FreeDeliveries = design.FreeDeliveries[..1];
        Deliveries.AssignDeliveries();
        Assert.All(Slots, slot => Assert.Equal("Crate1", slot.DeliveryState?.DropTypeId));
    }

    [Fact]
    public void ADeliveryWhoseRowHasGoneIsDrawnAgainAtTheStart()
    {
        string kept = Slots[0].DeliveryState!.DropTypeId;
        // Two ways to be invalid: slot 2 names a delivery setting that does not exist, while slot
        // 3 has a real setting but a loot table entry that is gone. Slot 1 stays valid, to show
        // that a good delivery is not drawn again.
        Slots[1].DeliveryState = new FreeDeliveryState { DeliverySettingKey = "gone" };
        Slots[2].DeliveryState = new FreeDeliveryState { DeliverySettingKey = "delivery-gems-small" };
        Slots[2].DeliveryState!.LootDrop = new LootDropData { LootTableEntryId = "gone" };

        game.Restart().FinishBoot();

        Assert.All(Slots, slot => Assert.True(slot.DeliveryState!.IsValid));
        Assert.Equal(kept, Slots[0].DeliveryState!.DropTypeId);
    }
}
