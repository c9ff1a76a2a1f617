/*
 * Checks that the cards shown after a purchase repeat what Buy has already granted and add nothing
 * to it. Buy, the sale and the popups come from StoreTest, and UnpackPurchase returns the cards as
 * one text.
 */
namespace Greenstack.Tests;

public sealed class PurchaseViewTests : StoreTest
{
    [Theory]
    [InlineData("gems-1", false, "Gems x100")]
    [InlineData("gems-1", true, "Gems x200")]
    [InlineData("gems-2", false, "Gems x1.1 K")]
    [InlineData("deal-grower", false, "Gold crate x1, Gems x650, Elixir x1.6 K, Boost x1")]
    public void TheCardsOfAPurchaseShowWhatWasGrantedAndGrantNothingMore(string product, bool isOnSale, string cards)
    {
        if (isOnSale)
            StartSale(limit: 1);
        Buy(product);
        int gems = State.Gems;

        Assert.Equal(cards, Game.UnpackPurchase());
        Assert.Equal(gems, State.Gems);
    }

    [Fact]
    public void TwoPurchasesAtOnceShowAndReportTheirOwnGemsEach()
    {
        int before = State.Gems;
        Buy("gems-2");
        Buy("gems-2");

        // The first purchase gives 1100 gems and the second 550. Both were granted before the
        // first show, so each has to keep its own amount and its own balance from before.
        Assert.Equal("Gems x1.1 K", Game.UnpackPurchase());
        Popups.Find<PopupCrateOpen>()!.Hide();
        Assert.Equal("Gems x550", Game.UnpackPurchase());
        Popups.Find<PopupCrateOpen>()!.Hide();
        Assert.Equal([before, before + 1100], Game.Analytics.Named("purchase_collect").Select(report => report["gems_before"]));
    }
}
