/*
 * Exercises the daily deals of the store: how slots are filled and refreshed, how amounts are
 * drawn, and what a claim costs and grants. Some tests use the shipped deals, while others call
 * Stock to replace them with a single known deal and rotate at once. After that they claim through
 * the store's widgets or directly through the manager, and compare slot states with the balances.
 */
namespace Greenstack.Tests;

public sealed class DailyDealTests : StoreTest
{
    private static DailyDealManager Deals => DailyDealManager.Instance;

    private static List<DailyDealSlotState> Slots => Deals.GetSlotStateList();

    [Fact]
    public void TheShippedDealsAlwaysFillEveryOpenSlotAndOnlyTheFirstForFree()
    {
        // Each round unlocks one more location on top of the earlier ones, so the deals are tried
        // with a growing number of open slots.
        foreach (string location in (string[])["1", "2", "3", "4"])
        {
            State.FindOrCreateLocationState(location).Unlock();
            // Seventy rotations a day apart are ten full weeks, so each weekday comes up ten times
            // in every stage.
            for (int rotation = 0; rotation < 70; rotation++)
            {
                State.TrackedTs += 86400;
                Deals.RotateDailyDeals();
                Assert.All(Slots, slot => Assert.Equal(slot.IsUnlocked, slot.IsAssigned));
                Assert.All(Slots, slot => Assert.Equal(slot.Index == 1, slot.AssignedOfferSetting is { IsFree: true }));
                bool isWeekend = TimeManager.NowDateTime.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
                // Deals bound to certain days fill exactly one slot on a weekend and none on other
                // days.
                Assert.Equal(isWeekend ? 1 : 0, Slots.Count(slot => slot.AssignedOfferSetting?.ExclusiveDayNames.Length > 0));
            }
        }
    }

    [Fact]
    public void TheFreeDealIsClaimedOnceAndComesAgainAfterADayAway()
    {
        Stock(new() { RewardType = DailyDealRewardType.Buds, MinQuantity = 25, MaxQuantity = 25 });
        Tap("feature-store");
        Tap("Deal1");
        // The second tap finds the deal already claimed and must produce only the message, so the
        // elixir stays at 25.
        Tap("Deal1");

        Assert.Equal(LocalizationController.Format("om-alreadyClaimed"), Message);
        Assert.Equal((25, 1, false), (State.Tokins, State.TotalDailyDealsClaimed, Deals.HasFreeDailyDeal));

        // After 23 hours the claim still holds, even across a kill; two more hours make 25 and
        // bring the free deal back.
        Game.Restart(TimeSpan.FromHours(23), killed: true).FinishBoot().Run(1);
        Assert.True(Slots[0].HasPurchased);
        Game.StayAway(TimeSpan.FromHours(2));
        Game.Run(1);
        Assert.True(Deals.HasFreeDailyDeal);
    }

    /// <summary>
    /// With 3 to 12 and a step of 5, a draw of 3 becomes 5, 6 becomes 10 and 11 becomes 15, so the
    /// result may exceed the maximum. A fixed amount of 7 stays 7 instead of becoming 10, and a
    /// step of 0 means no rounding.
    /// </summary>
    [Theory]
    [InlineData(3, 12, 5, new[] { 5, 10, 15 })]
    [InlineData(7, 7, 5, new[] { 7 })]
    [InlineData(1, 2, 0, new[] { 1, 2 })]
    public void AmountsAreDrawnAndRoundedUp(int least, int most, int step, int[] amounts)
    {
        Stock(new() { RewardType = DailyDealRewardType.Gems, MinQuantity = least, MaxQuantity = most, RoundToNearest = step });
        // Sorted and free of duplicates, so it can be compared directly with the ascending list of
        // expected amounts. A hundred draws make it very unlikely that one of them is missing.
        SortedSet<int> seen = [];
        for (int rotation = 0; rotation < 100; rotation++)
        {
            Deals.RotateDailyDeals();
            seen.Add(Slots[0].AssignedOfferDropInt);
        }

        Assert.Equal(amounts, seen);
    }

    [Fact]
    public void CardDealsOfferDifferentStrainsAndNoneIfNoStrainCanLevelUp()
    {
        Stock(new() { RewardType = DailyDealRewardType.Card, RewardValue = "Common", MaxSlots = 2 });
        Assert.NotEqual(Slots[0].AssignedOfferValue, Slots[1].AssignedOfferValue);
        Assert.All(
            Slots[..2], slot => Assert.Equal("1", GameSettingsManager.Instance.FindStrain(slot.AssignedOfferValue)?.LocationId));

        // At level 99 no strain can level up any more, which leaves the card deal without a
        // candidate.
        foreach (StrainSetting strain in Design.Strains)
            State.FindOrCreateStrainState(strain.Key).Level = 99;
        // The gem deal may take only one slot, so the second stays empty rather than repeating it
        // or offering a useless card.
        Design.DailyDeals = [new() { Key = "gems", RewardType = DailyDealRewardType.Gems, MaxSlots = 1 }, .. Design.DailyDeals];
        Deals.RotateDailyDeals();
        Assert.Equal(["gems", null], Slots[..2].Select(slot => slot.AssignedOffer));
    }

    [Fact]
    public void MissingElixirIsBoughtForGemsAndTheCardsComeOnce()
    {
        // Ten cards at 10 elixir each cost 100 elixir, which the player lacks. The high gem price
        // would make 10000 gems, so a charge of 15 shows that the elixir price was used and only
        // the missing elixir was sold for gems. The lower-case rarity must work as well as the
        // capitalised one.
        Stock(new()
        {
            RewardType = DailyDealRewardType.Card,
            RewardValue = "common",
            MinQuantity = 10,
            MaxQuantity = 10,
            CostBudsPerDrop = 10,
            CostGemsPerDrop = 1000,
        });
        StrainState strain = State.FindOrCreateStrainState(Slots[0].AssignedOfferValue);
        strain.Level = 1;
        (int gems, int cards) = (State.Gems, strain.CardCount);
        OpenStore();
        Tap("Deal1");
        // Tapping the tile of a priced deal leaves the store on top; only its price button starts
        // the purchase.
        Assert.IsType<PopupStore>(Popups.TopMostPopup);
        TapPrice("Deal1");
        Assert.False(Slots[0].HasPurchased);

        Popups.Find<PopupLazyPurchase>()!.PurchaseRequiredCurrency();
        Assert.Equal((gems - 15, 0, cards + 10), (State.Gems, State.Tokins, strain.CardCount));
        Assert.IsType<PopupCrateOpen>(Popups.TopMostPopup);
    }

    [Fact]
    public void ADealThatTheGemsDoNotCoverGrantsNothing()
    {
        // One gem short of the price, which is 10 * 2 = 20.
        State.mFreeGems = 19;
        Stock(new() { RewardType = DailyDealRewardType.Buds, MinQuantity = 10, MaxQuantity = 10, CostGemsPerDrop = 2 });

        Assert.Equal(DailyDealClaim.ShortOfGems, Deals.Claim(Slots[0]));

        Assert.Equal((19, 0, false), (State.Gems, State.Tokins, Slots[0].HasPurchased));
    }

    [Fact]
    public void TheRefreshCostsGemsAndALockedSlotNamesTheTownThatOpensIt()
    {
        // A refresh costs 20, so 39 gems pay for one, leave 19 and don't cover a second.
        State.mFreeGems = 39;
        Stock(new() { RewardType = DailyDealRewardType.Buds, MinQuantity = 1, MaxQuantity = 1 });
        OpenStore();
        // Claims the free deal first, so that having one again afterwards can only come from the
        // refresh.
        Tap("Deal1");
        Tap("store-refresh");
        Assert.Equal((19, true), (State.Gems, Deals.HasFreeDailyDeal));

        Tap("store-refresh");
        Assert.Equal((19, LocalizationController.Format("not-enough-gems")), (State.Gems, Message));

        ((Button)Game.World.FindWidget("Deal4")).Click();
        Assert.Contains(GameSettingsManager.Instance.FindLocation("2")!.Name, Message);
    }

    [Fact]
    public void OnlyADealMissingFromTheDesignDataIsReplaced()
    {
        Game.Step();
        string? kept = Slots[1].AssignedOffer;
        Slots[1].HasPurchased = true;
        // A key that the design data doesn't contain; the other slot keeps a valid offer and must
        // survive the restart with its purchased mark.
        Slots[0].AssignedOffer = "gone";
        Game.Restart().FinishBoot().Step();

        Assert.NotNull(Slots[0].AssignedOfferSetting);
        Assert.Equal((kept, true), (Slots[1].AssignedOffer, Slots[1].HasPurchased));
    }

    /// <summary>
    /// Replaces all deals of the design data with the given one and rotates, so the slots hold it
    /// when the method returns. A deal that leaves MaxSlots at 0 gets one slot.
    /// </summary>
    private static void Stock(StoreDailyDealSetting deal)
    {
        deal.Key = "free-elixir";
        deal.MaxSlots = Math.Max(1, deal.MaxSlots);
        Design.DailyDeals = [deal];
        Deals.RotateDailyDeals();
    }
}
