namespace Greenstack.Balance;

/// <summary>
/// Everything that the player collects and spends besides cash: crates, gifts, goals, deals, levels and boosts.
/// </summary>
internal sealed class Errands(HeadlessGame game, Diary diary, Habits habits)
{
    /// <summary>The gems that are kept for the deals, unless seeds are short.</summary>
    private const int GemReserve = 150;

    private readonly HashSet<string> knownStrains = [.. StrainStateQuery.Instance.UnlockedStrains.Select(strain => strain.Key)];
    private readonly Dictionary<GoalState, double> goalsSeenAt = [];

    private static GameState State => LiveState.Required;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    private static bool CanAffordAnyCrate => SeedCrateOffer.Choose() is { IsAffordable: true };

    /// <summary>
    /// Does the most urgent errand; false when there is none. It isn't meant for events, where the cards are only lent.
    /// </summary>
    public bool TryOne()
    {
        if (CanAffordAnyCrate)
            diary.Shortages[Supply.Gems].End();
        if (StrainStateQuery.Instance.TotalSeedsAvailable > 0)
            diary.Shortages[Supply.Seeds].End();
        bool hasDone = TryFreeCrate() || (habits.UsesExtras && TryGift()) || TryLevelUp() || TryChest()
            || (habits.UsesExtras && TryDeal()) || (habits.WatchesVideos && (TryHostOffer() || TryReplaceGoal()));
        foreach (StrainState strain in State.AllStrains.Values.Where(strain => strain.IsUnlocked && knownStrains.Add(strain.Key)))
            diary.NoteFind($"strain {strain.Key}");
        return hasDone;
    }

    public void RunUntil(double played)
    {
        bool mayBeMore = true;
        while (mayBeMore && game.Played < played)
            mayBeMore = TryOne();
    }

    /// <summary>Uses one of the boosts in the inventory that count here.</summary>
    public bool TryUseBoost() => habits.UsesExtras
        && Array.Find(Design.ConsumableBoosts, IsOwnedForHere) is { } boost
        && ConsumableBoostManager.Instance.BuyBoost(boost)
        && Take(Effort.Screen);

    private static bool IsOwnedForHere(ConsumableBoostSetting boost) =>
        boost.CountsAt(State.CurrentLocationId) && InventoryManager.Required.HasItem(boost.Key);

    private bool TryGift() => TryDailyReward() || TryDelivery() || TryGoal() || TryGoalCrate();

    private bool TryFreeCrate() => FreeCrate.TryClaim() && Take(Effort.Crate);

    private bool TryDailyReward() =>
        DailyRewardCalendar.TryCollect() is { } day && Take(day.Crate is null ? Effort.Screen : Effort.Crate);

    private bool TryDelivery()
    {
        if (FreeDeliveryManager.Slots.FirstOrDefault(slot => slot.IsReadyToClaim) is not { DeliveryState: { } delivery } ready)
            return false;
        ready.Claim();
        return Take(delivery.IsCrate ? Effort.Crate : Effort.Screen);
    }

    private bool TryGoal() => State.GoalSlots.Exists(slot => MainGameGoalManager.Instance.ClaimGoal(slot)) && Take(Effort.Screen);

    private bool TryGoalCrate() => MainGameGoalManager.Instance.TryBuyGoalReward() && Take(Effort.Crate);

    /// <summary>Watches a video to replace a goal that has been there for a day.</summary>
    private bool TryReplaceGoal()
    {
        MainGameGoalManager goals = MainGameGoalManager.Instance;
        GoalSlotState? stale = State.GoalSlots.Find(slot =>
            slot.GoalState is { } goal && !goalsSeenAt.TryAdd(goal, game.Now) && game.Now - goalsSeenAt[goal] > HeadlessGame.Day);
        if (stale is null || !goals.CanReplaceGoal)
            return false;
        game.WatchVideo(AdPlacements.GoalReplace, () => goals.ReplaceGoal(stale));
        return true;
    }

    private bool TryHostOffer()
    {
        if (AdOfferManager.Instance.ActiveOffer is not { } offer)
            return false;
        game.WatchVideo(AdPlacements.HostOffer, () => AdOfferManager.Instance.ClaimOffer(offer, AdOfferManager.ClaimedByAd));
        return true;
    }

    /// <summary>Takes what is free, and buys cards, crates and Elixir, but spends no Elixir while a level needs it.</summary>
    private bool TryDeal()
    {
        foreach (DailyDealSlotState slot in DailyDealManager.Instance.GetSlotStateList())
        {
            if (slot.AssignedOfferSetting is not { } deal
                || deal is { IsFree: false, RewardType: DailyDealRewardType.Boost }
                || (deal.CostBudsPerDrop > 0 && diary.Shortages[Supply.Elixir].IsOn))
                continue;

            DailyDealClaim claim = DailyDealManager.Instance.Claim(slot);
            if (claim == DailyDealClaim.Claimed && deal.CostGemsPerDrop > 0)
                diary.Shortages[Supply.Gems].End();
            if (claim == DailyDealClaim.Claimed)
                return Take(Effort.Crate);
            if (claim == DailyDealClaim.ShortOfGems && !CanAffordAnyCrate)
                diary.Shortages[Supply.Gems].Begin();
        }

        return false;
    }

    /// <summary>Opens a chest that the player owns, or buys the one that the game suggests.</summary>
    private bool TryChest()
    {
        if (Array.Exists(Design.StoreChests, chest => chest.TryOpenOwned()))
            return Take(Effort.Crate);
        if (SeedCrateOffer.Choose() is not { } offer
            || (State.Gems < GemReserve && StrainStateQuery.Instance.TotalSeedsAvailable > 0))
            return false;
        if (offer.TryBuy())
            return Take(Effort.Crate);
        diary.Shortages[Supply.Gems].Begin();
        return false;
    }

    /// <summary>Buys the cheapest level for which there are cards. If there are no seeds, strains come before managers.</summary>
    private bool TryLevelUp()
    {
        CollectibleState[] owned = [.. State.AllStrains.Values, .. State.AllManagers.Values.Where(_ => habits.UsesExtras)];
        bool wantsSeeds = diary.Shortages[Supply.Seeds].IsOn;
        CollectibleState? next = owned.Where(each => each.HasCardsForLevelUp)
            .MinBy(each => (wantsSeeds && each is ManagerState, each.TokinsRequiredForNextLevel));
        if (next is StrainState strain ? strain.LevelUp() : next is ManagerState manager && manager.LevelUp())
        {
            diary.Shortages[Supply.Cards].End();
            diary.Shortages[Supply.Elixir].End();
            diary.Note($"{next!.Key} level {next.Level}", Novelty.Advance);
            return Take(Effort.Screen * 2);
        }

        if (next is not null)
            diary.Shortages[Supply.Elixir].Begin();
        else if (owned.Any(each => each.TokinsRequiredForNextLevel <= State.Tokins))
            diary.Shortages[Supply.Cards].Begin();
        return false;
    }

    private bool Take(double seconds)
    {
        game.Pass(seconds);
        return true;
    }
}
