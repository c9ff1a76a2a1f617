/*
 * Sets up the advert, boost and income screens with something to show. Each entry of the
 * initializer goes through the indexer of ScreenNotes, which adds the lambda to Openers under the
 * screen's name, so a name given twice throws. Open later looks the lambda up and runs it, once
 * per language in the same game, so these openers must bear repetition.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes AdsScreens => new()
    {
        [nameof(PopupAdOffer)] = _ =>
            PopupController.Required.Get<PopupAdOffer>()
                .ShowForOffer(GameSettingsManager.Instance.FindAdOffer("ad-manager-cards")!),
        [nameof(PopupBoostDetails)] = _ => RunAllProfitBoosts(),
        [nameof(PopupConfirmPurchase)] = game =>
        {
            game.State.CurrentLocationState.PlantAllSeeds();
            // Leaves a long wait on the expansion, so that there is something to skip.
            TimerManager.Instance.SetTimeLeft(game.State.CurrentLocationState.ExpansionTimerKey, 80_000);
            GrowRoomExpandUI.Required.OnSkipWaitClick();
        },
        [nameof(PopupIdleDetails)] = _ =>
        {
            // This ends by opening PopupBoostDetails, which has to be hidden before the click on
            // the alert.
            RunAllProfitBoosts();
            PopupController.Required.HideAll();
            BottleNeckAlertController.OnClicked();
        },
        [nameof(PopupIdleIncome)] = _ => PopupController.Required.Create<PopupIdleIncome>()
            .ShowForTimestep(new Timestep { Seconds = 4_000_000, Income = 888.8e33 }),
        [nameof(PopupLazyPurchase)] = game => LazyPurchase.OfferElixir(game.State.Tokins + 12, () => { }),
        [nameof(PopupStorePurchasedItem)] = _ => PopupController.Required.Create<PopupStorePurchasedItem>()
            .ShowBoost(GameSettingsManager.Instance.FindConsumableBoost("profit-10x-1h")!),
        [nameof(PopupTestOfferwall)] = _ => AdManager.Instance.ShowOfferwall(AdPlacements.StoreGemCard),
        [nameof(PopupTestVideo)] = _ => AdManager.Instance.ShowRewardedVideo(AdPlacements.GrowExpand, _ => { }),
    };

    private static void RunAllProfitBoosts()
    {
        GlobalAdBoostManager.Instance.ExtendWhereThereIsRoom();
        foreach (ConsumableBoostSetting boost in GameSettingsManager.Instance.Settings.ConsumableBoosts)
        {
            // Every boost is put in stock, but just the profit multipliers are started.
            InventoryManager.Required.AddItem(boost.Key, 1);
            if (boost.BoostType == ConsumableBoostType.ProfitMultiplier)
                ConsumableBoostManager.Instance.BuyBoost(boost);
        }

        PopupController.Required.Create<PopupBoostDetails>();
    }
}
