/*
 * Covers the offer that sells a player the cash, elixir or cards missing for a purchase, for gems
 * or for a video. Most tests open an offer through LazyPurchase with Buy as the callback, pay or
 * watch, and then compare the purchase counter with the balances. The counter shows whether the
 * interrupted purchase went through, and how often. Tests about cash call EarnSomething first,
 * since prices and limits depend on the profit rate.
 */
namespace Greenstack.Tests;

public sealed class ShortfallTests : SpendingTest
{
    private int purchases;

    private static PopupLazyPurchase Offer => Popups.Find<PopupLazyPurchase>()!;

    private double Rate => Home.CountryState.BaseProfitPerSecond;

    [Fact]
    public void MissingCashIsBoughtOnceAndTheTableFollowsByItself()
    {
        EarnSomething();
        Cheats.SetGems(1000);
        Table(2).PBB.GeneralClickAction();
        Game.Step();
        // Read before paying, because Offer looks up the popup that is open at that moment.
        int price = (int)Offer.GemCost;

        Tap("Pay");
        // A second purchase on the same offer must be ignored, or the gems would fall by twice the
        // price.
        Offer.PurchaseRequiredCurrency();

        Assert.InRange(price, 1, 999);
        Assert.Equal(1000 - price, Game.State.Gems);
        Assert.True(Popups.IsVisible(nameof(PopupPickStrainForPlot)));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void CashThatTakesTooLongToEarnIsNotForSale(double secondsTooMany, bool isPriced)
    {
        EarnSomething();

        // With 0 the amount is worth 0.01 seconds less than the limit and gets a price; with 1 it
        // is 0.99 seconds over and only the store button appears. The 0.01 keeps floating-point
        // rounding from deciding the first case.
        LazyPurchase.OfferCash(Rate * (Defaults.LazyPurchaseMaxSeconds + secondsTooMany - 0.01), Buy);

        Assert.Equal((isPriced, !isPriced), (IsShown<PriceButton>(), IsShown<LazyPurchaseStoreButton>()));
    }

    [Fact]
    public void CashThatComesInMeanwhileEndsTheOfferWithoutACharge()
    {
        EarnSomething();
        int gems = Game.State.Gems;
        LazyPurchase.OfferCash(500, Buy);

        Cash = 500;
        // The offer notices the new balance in this frame and closes without calling Buy.
        Game.Step();

        Assert.Equal((false, 0, gems), (Popups.IsVisible(nameof(PopupLazyPurchase)), purchases, Game.State.Gems));
    }

    [Fact]
    public void ThePurchaseIsMadeEvenIfTheMissingCashIsEarnedDuringTheVideo()
    {
        EarnSomething();
        int gems = Game.State.Gems;
        LazyPurchase.OfferCash(2 * Rate, Buy);

        Tap("label-watch");
        Game.WatchVideo();

        Assert.Equal((1, gems), (purchases, Game.State.Gems));
        // Buy only counts and spends nothing, so the cash that the video brought is still there to
        // be measured.
        Assert.True(Cash > 14 * Rate, $"Only {Cash / Rate} seconds of profit are left.");
    }

    /// <summary>
    /// At 5 elixir per gem, 2 missing would cost 0.4 and is raised to 1, 29 gives 5.8 and is cut to
    /// 5, and 30 gives 6. A video is offered up to 5 gems, so 6 is the first price without one.
    /// </summary>
    [Theory]
    [InlineData(2, 1, true)]
    [InlineData(29, 5, true)]
    [InlineData(30, 6, false)]
    public void ElixirCostsAtLeastOneGemAndASmallPriceCanBeAVideo(int missing, int gems, bool offersVideo)
    {
        (Defaults.GemCostPerLazyTokin, Defaults.MinGemsLazyAd) = (5, 5);

        LazyPurchase.OfferElixir(Game.State.Tokins + missing, Buy);

        Assert.Equal((gems, offersVideo), (Offer.GemCost, IsShown<WatchButton>()));
    }

    [Fact]
    public void ABrokenOffVideoGivesNothingAndCanBeTriedAgain()
    {
        Cheats.SetGems(0);
        LazyPurchase.OfferElixir(9, Buy);
        Tap("label-watch");
        Game.BreakOffVideo();
        Assert.Equal((0, 0), (purchases, Game.State.Tokins));

        Tap("label-watch");
        Game.WatchVideo();

        Assert.Equal((1, 9), (purchases, Game.State.Tokins));
    }

    [Fact]
    public void AFractionalCardPriceIsRoundedDown()
    {
        Defaults.CommonCardGemCost = 12.5f;
        Cheats.SetGems(37);
        StrainState rose = Game.State.FindOrCreateStrainState("rose");
        rose.Level = 3;
        // Leaves exactly 3 cards missing: 3 * 12.5 is 37.5, which 37 gems can pay because the
        // charge is rounded down.
        rose.AwardCards(rose.CardsRequiredForNextLevel - rose.CardCount - 3, "test");
        LazyPurchase.OfferCards(Strain("rose"), Buy);
        Assert.Equal(37.5, Offer.GemCost);

        Tap("Pay");

        Assert.Equal((1, 0, true), (purchases, Game.State.Gems, rose.HasCardsForLevelUp));
    }

    [Fact]
    public void ADoubleClickDoesNotBuyTheOfferThatFollows()
    {
        // The first purchase opens a second offer from its callback, so a new Pay button appears
        // where the old one was.
        LazyPurchase.OfferCards(Strain("amber"), () => LazyPurchase.OfferElixir(15, Buy));
        Tap("Pay");

        Game.World.Tap("Pay");
        Assert.Equal((0, 0), (purchases, Game.State.Tokins));

        Tap("Pay");
        Assert.Equal((1, 15), (purchases, Game.State.Tokins));
    }

    [Fact]
    public void TooFewGemsLeadToTheStoreAndBuyNothing()
    {
        Cheats.SetGems(3);
        LazyPurchase.OfferElixir(500, Buy);

        Tap("Pay");
        Tap("label-to-the-store");

        Assert.Equal((0, 0, 3), (purchases, Game.State.Tokins, Game.State.Gems));
        Assert.Equal(nameof(PopupStore), Popups.TopPopup?.PopupName);
    }

    private static bool IsShown<T>()
        where T : Widget => Offer.Owner.FindBelow<T>() is not null;

    private void Buy() => purchases++;

    /// <summary>A rate above 0, but with customers so rare that none pays during the few frames that a test needs.</summary>
    private void EarnSomething()
    {
        Defaults.DispensaryCustomerRate = 0.05f;
        PlantTables(1);
        // With no cash in hand, the amount a test asks for is also the amount missing.
        Cash = 0;
    }
}
