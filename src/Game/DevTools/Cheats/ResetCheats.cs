/*
 * Puts stored progress back to its starting point and then has the owning manager or screen work
 * out its content anew, so that the change shows without a restart. ResetManagerCooldowns is the
 * broad reset, which calls several of the narrower ones; those for referral crates, events and
 * test groups run only on their own.
 */
namespace Greenstack.Game;

/// <summary>Lets a tester repeat what happens only once, or only after a wait.</summary>
public sealed class ResetCheats : BaseNonComponent
{
    public static void ResetManagerCooldowns()
    {
        GameState.CurrentLocationState.Managers.ForEach(manager => manager.ResetCooldown());
        AdOfferManager.Instance.PickNextAdOffer();
        ResetGoals();
        ResetDeliveries();
        ResetDailyRewardTimer();
        ResetSkippedTime();
        OverlayMessageManager.Instance?.Show("Reset Cooldowns & Time Travel back to current date");
    }

    public static void ResetGoals()
    {
        MainGameGoalManager.Instance.ResetAllGoals();
        TournamentGoalManager.Instance.ResetAllGoals();
    }

    public static void ResetDeliveries()
    {
        FreeDeliveryManager.Instance.AssignDeliveries();
        FeaturedDealManager.Instance.PickNextFeaturedDeal();
        DailyDealManager.Instance.RotateDailyDeals();
        PopupController.Required.Owner.FindBelow<StoreDailyDealList>()?.Refresh();
        // Event offers exist only with an active event, so this check comes last and the other
        // deals are renewed either way.
        if (EventManager.Instance.ActivePlayerEvent is not { } active)
            return;
        active.EventOffers = [];
        EventOfferManager.Instance.RefreshOffers(active);
    }

    public static void ResetDailyRewardTimer()
    {
        // A stamp not later than TimeManager.MinTimeValue counts as unset, so 0 stands for never
        // collected.
        GameState.LastDailyRewardCollectTime = 0;
        DailyRewardAlertController.Instance?.CheckAlert();
    }

    public static void ResetSkippedTime() => GameState.CheatTimeSkipped = 0;

    public static void ResetReferralCrates() => GameState.ReferralCrateIdsCollected.Clear();

    public static void ResetEvents()
    {
        EventManager.Instance.ResetAllEvents();
        GameState.InventoryState.Clear();
        TournamentEventManager.Instance.ResetAllTournamentData();
        OverlayMessageManager.Instance?.Show("Reset Event State & Cleared Inventory");
    }

    public static void ResetTestGroupAssignements()
    {
        GameState.TestGroupDatas = [];
        TestGroupManager.Instance.CheckGroupAssignment();
    }
}
