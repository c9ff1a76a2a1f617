/*
 * Checks that credits earned on the offerwall become gems exactly once, that invalid credits grant
 * nothing, and that switching the wall off removes its entries from the store. The tests go
 * through the store's own buttons where they can, and call the handlers directly to reach cases
 * that the buttons don't offer.
 */
namespace Greenstack.Tests;

public sealed class OfferwallTests : SpendingTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATaskPaysOnceAfterTheWallHasClosedEvenIfTheGameIsKilledFirst(bool killed)
    {
        int gems = Game.State.Gems;
        StoreDoor.Open(PopupStoreGoToSelection.Gems);
        Tap("Offerwall");
        Tap("Do news");
        Game.Run(10, frame: 0.25);
        // The task is done, but its 10 gems are held back while the wall is open.
        Assert.Equal(gems, Game.State.Gems);

        if (killed)
            Game.Restart(killed: true).FinishBoot();
        else
            Tap("label-close");
        Game.Run(6, frame: 0.25);
        Assert.Equal(gems + 10, Game.State.Gems);

        // A second kill shows that the payment was saved as settled, or it would be paid again at
        // this boot.
        Game.Restart(killed: true).FinishBoot().Run(6, frame: 0.25);
        Assert.Equal(gems + 10, Game.State.Gems);
    }

    [Theory]
    [InlineData("0", null)]
    [InlineData("-3", null)]
    [InlineData("abc", "credits int parse fail")]
    [InlineData("", "invalid dict param")]
    public void InvalidCreditsGrantNothing(string credits, string? reason)
    {
        int gems = Game.State.Gems;

        AdManager.Instance.OfferwallAdCreditedEvent(new Dictionary<string, object> { ["credits"] = credits });
        Game.Step();

        Assert.Equal(gems, Game.State.Gems);
        // Zero and negative credits are dropped without a report. SingleOrDefault would also fail
        // if one were sent twice.
        Assert.Equal(reason, Game.Analytics.Named("offerwall_process_fail").SingleOrDefault()?["reason"]);
    }

    [Fact]
    public void WithoutAnOfferwallTheStoreShowsNoWayToIt()
    {
        Defaults.IsOfferwallEnabled = false;
        StoreDoor.Open(PopupStoreGoToSelection.Gems);
        Game.Run(0.5);

        // Calls the handler although its button is gone, since the switch has to hold there too.
        StoreGemOfferwallListItem.Clicked();

        Assert.Null(Popups.Owner.FindBelow<StoreOfferwallIcon>());
        Assert.Null(Popups.Owner.FindBelow<StoreGemOfferwallListItem>());
        Assert.False(Popups.IsVisible(nameof(PopupTestOfferwall)));
    }
}
