namespace Greenstack.Tests;

public sealed class PurchaseViewTests : StoreTest
{
    [Theory]
    [InlineData("gems-1", false, "Gems x100")]
    [InlineData("gems-1", true, "Gems x200")]
    [InlineData("gems-2", false, "Gems x1.1 K")]
    [InlineData("deal-grower", false, "Gold crate x1, Gems x550, Elixir x1.6 K, Boost x1")]
    public void TheCardsOfAPurchaseShowWhatWasGrantedAndGrantNothingMore(string product, bool isOnSale, string cards)
    {
        if (isOnSale)
            StartSale(limit: 1);
        Buy(product);
        int gems = State.Gems;

        Tap("purchase-show-me");
        PopupCrateOpen screen = Popups.Find<PopupCrateOpen>()!;
        while (screen.Summary is null)
            screen.OnPlayerTap();

        Assert.Equal(cards, string.Join(", ", screen.Summary.Items.Select(item => string.Join(' ', item.Texts()))));
        Assert.Equal(gems, State.Gems);
    }
}
