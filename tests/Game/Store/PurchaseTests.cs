/*
 * Takes real-money purchases through the test store, from the tap on a pack to the grant, the save
 * and the confirmation. The main rule is that a paid product is granted once, whether the game is
 * killed, a save is lost or a screen fails. Tests provoke this by putting an earlier save back
 * into the preferences and restarting with killed set, so that the store and the save disagree.
 * The others make the store fail through Faults or change the design data, and then look at paid
 * gems, purchase count, messages and analytics.
 */
namespace Greenstack.Tests;

public sealed class PurchaseTests : StoreTest
{
    [Fact]
    public void AGemPackIsBoughtConfirmedAndUnpackedByTaps()
    {
        int before = State.Gems;
        Tap("MoreGems");
        Tap("gems-3");
        Tap("test-store-buy");

        // Reads the stored save rather than the running state: the gems must be on record before
        // the player unpacks anything.
        Assert.Equal(before + 1200, GameState.Parse(Game.Preferences.GetString(GameStateSaveManager.GameDataPrefsKey)).Gems);
        Assert.Equal((1, 9.99f, 1200), (State.TotalPurchaseCount, State.TotalMoneySpent, State.mPaidGems));
        Assert.Equal(("gems-3", 9.99), Assert.Single(Game.Analytics.Revenue));

        Tap("purchase-show-me");
        Game.Unpack();
        Assert.Equal("gems-3", Assert.Single(Game.Analytics.Named("purchase_collect"))["product_id"]);
        // Unpacking is only a show, so it must not add the gems again.
        Assert.Equal(before + 1200, State.Gems);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void WhatWasPaidForIsGrantedAlthoughItsShowRunsIntoAFault()
    {
        // Swallows the exception thrown below, which would otherwise count against the test.
        Game.World.OnFault = _ => { };
        // Breaks the confirmation as soon as it becomes visible, that is, after the payment.
        GameEvents.OnPopupStateChanged.Add(static () =>
        {
            if (Popups.IsVisible(nameof(PopupPurchaseConfirmed)))
                throw new InvalidOperationException();
        });

        Buy("gems-1");
        Game.Restart(killed: true).FinishBoot();

        Assert.Equal((100, 1), (State.mPaidGems, State.TotalPurchaseCount));
    }

    /// <summary>
    /// The pack is worth 550. A first-purchase bonus of 1.5 pays 1100 rather than 825, and 0.5
    /// never takes anything away. A running sale of the gem pack replaces the bonus, so 3 gives way
    /// to double; a sale of another name leaves it at 3 * 550 = 1650. The second purchase has
    /// neither.
    /// </summary>
    [Theory]
    [InlineData(2, null, 1100, 550)]
    [InlineData(1.5f, null, 1100, 550)]
    [InlineData(0.5f, null, 550, 550)]
    [InlineData(3, "Gems2x", 1100, 550)]
    [InlineData(3, "Other", 1650, 550)]
    public void APackPaysWhatItsTileShows(float bonus, string? saleOfOnePack, int first, int second)
    {
        Design.Defaults.FirstPurchaseBonusGems = bonus;
        if (saleOfOnePack is not null)
            StartSale(limit: 1, saleOfOnePack);
        OpenStore(PopupStoreGoToSelection.Gems);

        foreach (int gems in (int[])[first, second])
        {
            // The tile is read before each purchase, since the first one changes what the second
            // must show.
            Assert.Contains($"{gems}", Game.World.FindWidget("gems-2").Texts());
            int before = State.Gems;
            Buy("gems-2");
            Assert.Equal(gems, State.Gems - before);
        }
    }

    [Fact]
    public void NoPackIsCalledTheBestValueWhileAFirstPurchaseGivesMoreForTheMoney()
    {
        OpenStore(PopupStoreGoToSelection.Gems);
        // While the bonus applies, a first purchase of another pack could beat this one, so the
        // label would be untrue.
        Assert.DoesNotContain("Best value", Game.World.FindWidget("gems-6").Texts());

        Buy("gems-2");
        Assert.Contains("Best value", Game.World.FindWidget("gems-6").Texts());
    }

    [Theory]
    [InlineData("cancel")]
    [InlineData("back key")]
    [InlineData("all screens close")]
    [InlineData("declined")]
    [InlineData("no products")]
    [InlineData("full disk")]
    public void AFailedPurchaseGrantsNothingSaysSoAndLeavesNoSpinner(string how)
    {
        Faults.PaymentsDeclined = how == "declined";
        Faults.NoProducts = how == "no products";
        // A directory with the name of the temporary file makes the store unable to write its
        // orders, as a full disk would.
        if (how == "full disk")
            Directory.CreateDirectory(DataFolder.Current.FileNamed("services/test-store.json.tmp"));
        OpenStore(PopupStoreGoToSelection.Gems);
        var tile = (StoreGemOfferListItem)Game.World.FindWidget("gems-1");
        Game.World.Tap(tile);
        Game.Run(0.4);

        // The case without products matches none of the branches, because that purchase fails by
        // itself before there is a dialog to answer.
        if (how is "cancel" or "declined" or "full disk")
            Tap(how == "cancel" ? "test-store-cancel" : "test-store-buy");
        else if (how == "back key")
            Game.World.PressKey(Key.Escape);
        else if (how == "all screens close")
            Popups.HideAll(nameof(PopupStore));

        Assert.Equal(LocalizationController.Format("om-IAPFailed"), Message);
        Assert.False(tile.IsBusy);
        Assert.Equal((0, 0), (State.mPaidGems, State.TotalPurchaseCount));
        Assert.Equal(AppBackgroundReason.Unknown, GameStateManager.LostFocusReason);
    }

    [Theory]
    [InlineData("before the save")]
    [InlineData("before the store heard of the save")]
    [InlineData("before collecting")]
    public void APurchaseIsGrantedOnceWhereverTheGameIsKilled(string moment)
    {
        // Taken before the purchase, so that putting it back later looks like a kill before the
        // save was written.
        string earlierSave = GameStateSaveManager.Instance.Save()!;
        IAPManager.Instance.BuyProductID("gems-1", null, null);
        Game.World.Notice(Popups.TopPopup);
        ((Button)Game.World.FindWidget("test-store-buy")).Click();
        // The middle case does nothing here: no frame runs after the click, so the purchase is
        // saved but the store hasn't been told.
        if (moment == "before the save")
            Game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, earlierSave);
        else if (moment == "before collecting")
            Game.Run(1);

        Game.Restart(killed: true).FinishBoot().Run(1);
        Assert.Equal((100, 1), (State.mPaidGems, State.TotalPurchaseCount));
        // Only a purchase missing from the save is delivered and confirmed at the next start; in
        // the other cases the saved grant must not be repeated.
        Assert.Equal(moment == "before the save", Popups.IsVisible(nameof(PopupPurchaseConfirmed)));
        Assert.Equal(moment == "before the save" ? 1 : 0, Game.Analytics.Named("iap_process_defer").Count);

        // The store has forgotten the purchase by now, so even a save that doesn't know about it won't get it again.
        Game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, earlierSave);
        Game.Restart(killed: true).FinishBoot().Run(1);
        Assert.Equal(0, State.mPaidGems);
    }

    [Fact]
    public void APurchaseThatNoSaveHoldsIsDeliveredAgain()
    {
        // This level makes the state unfit to be saved, which the null result below confirms.
        State.CurrentLocationState.FindOrCreatePlot(1).Level = -1;
        Buy("gems-1");
        Assert.Null(GameStateSaveManager.Instance.Save());

        // As no save holds the purchase, the store must not have been told that it was completed,
        // and so it hands it over again.
        Game.Restart(killed: true).FinishBoot().Run(1);

        Assert.Equal(100, State.mPaidGems);
    }

    [Fact]
    public void DamagedOrdersDoNotKeepTheStoreClosed()
    {
        Game.Restart();
        // One order is null and the other has nothing but an id; both must be passed over without
        // a complaint.
        File.WriteAllText(
            DataFolder.Current.FileNamed("services/test-store.json"), """{"orders":"[null,{\"TransactionId\":\"1\"}]"}""");

        Game.Restart().FinishBoot();
        Buy("gems-1");

        Assert.Equal(100, State.mPaidGems);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void AStoreThatWouldNotStartIsTriedAgainAtTheNextPurchase()
    {
        Faults.WontStart = true;
        Game.Restart().FinishBoot();
        Assert.Equal("PurchasingUnavailable", Assert.Single(Game.Analytics.Named("iap_init_fail"))["error"]);

        Faults.WontStart = false;
        // Buying is what starts the store again here, with no restart of the game in between.
        Buy("gems-1");
        Assert.Equal(100, State.mPaidGems);
    }

    [Fact]
    public void AProductThatNewDesignDataAddsIsFetchedAndAFailureReported()
    {
        Design.StoreGemOffers = [.. Design.StoreGemOffers, new() { Key = "gems-new", Gems = 7, IconName = "icons/gem" }];
        Faults.NoProducts = true;
        // The new product isn't known to the store yet, so the reload has to fetch it, and that
        // fails for now.
        IAPManager.Instance.OnConfigReloaded();
        Assert.Equal("NoProductsAvailable", Assert.Single(Game.Analytics.Named("iap_fetch_additional_fail"))["error"]);

        Faults.NoProducts = false;
        // A failed fetch must not mark the product as known, or this second reload would skip it.
        IAPManager.Instance.OnConfigReloaded();
        Buy("gems-new");
        Assert.Equal(7, State.mPaidGems);
    }

    [Theory]
    [InlineData("link in the settings")]
    [InlineData("offer")]
    public void ThePermanentOfferDoublesProfitLosesItsIconsAndCanBeRestored(string how)
    {
        string earlierSave = GameStateSaveManager.Instance.Save()!;
        Game.Run(Design.Defaults.DealHUDShowDelay + 2, frame: 0.25);
        Tap("PermanentOffer");
        Tap("Buy");
        Tap("test-store-buy");

        Assert.Equal(2, State.PermanentProfitMultiplier);
        Assert.Equal("HUD", Assert.Single(Game.Analytics.Named("deal-purchase"))["source"]);
        // The offer can be owned only once, so its icons must vanish from both the store and the
        // main screen.
        Assert.Empty(OpenStore().Owner.FindAllBelow<OfferIcon>());
        Assert.Empty(OfferIconController.Required.OffersBeingShown);

        // Brings back a state without the offer although the store still knows the payment, as
        // after a lost save.
        Game.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey, earlierSave);
        Game.Restart(killed: true).FinishBoot();
        Assert.False(State.HasPurchasedPermanentProfitMult);
        // Done twice to show that a repeated restore is not counted as another purchase.
        for (int i = 0; i < 2; i++)
        {
            // Buying a product that is already owned must end in a restore, with the same result
            // as the link.
            if (how == "offer")
                IAPManager.Instance.BuyProductID(Design.PermanentOffers[0].IAPProductId, null, null);
            else
                IAPManager.Instance.RestorePurchases();
        }

        Assert.Equal((true, 1), (State.HasPurchasedPermanentProfitMult, State.TotalPurchaseCount));
        Assert.StartsWith("Your purchases", Message);
    }

    [Fact]
    public void AProductMissingFromTheDesignDataIsReportedAndThePurchaseRecorded()
    {
        // Empties the list after the store has loaded its products, so the pack can still be
        // bought but nobody knows what it contains.
        Design.StoreGemOffers = [];
        Buy("gems-1");

        Assert.Equal("Product not found", Assert.Single(Game.Analytics.Named("iap_process_fail"))["reason"]);
        // The payment is counted even though nothing can be granted for it.
        Assert.Equal((0, 1), (State.mPaidGems, State.TotalPurchaseCount));
    }

    [Fact]
    public void NewDesignDataPutsNewProductsOnSaleWithoutARestart()
    {
        // Renames the first gem pack in the published data; its contents stay, which is why the
        // new key pays 100 gems.
        Game.PublishDesign(tables => tables["StoreGemOffers"]![0]!["Key"] = "gems-new");
        // The short absence makes the game look for new design data when it comes back; the loop
        // below waits until it has arrived.
        Game.StayAway(TimeSpan.FromSeconds(5));
        Game.RunUntil(() => GameSettingsManager.Instance.FindGemOffer("gems-new") is not null);

        Buy("gems-new");
        Assert.Equal(100, State.mPaidGems);
    }
}
