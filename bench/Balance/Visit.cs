namespace Greenstack.Balance;

/// <summary>The player's time in one country or event: collecting, boosting and buying, in one shop at a time.</summary>
internal sealed class Visit(HeadlessGame game, Diary diary, Habits habits, CountryState country, double until)
{
    private const double LongestPause = 4;

    /// <summary>Nobody renovates without enough time to build the shop up again.</summary>
    private const double SecondsToRebuild = 75;

    /// <summary>
    /// Players save up for a wish as soon as that takes no longer than this share of the time played, up to a limit.
    /// </summary>
    private const double Patience = 0.05;
    private const double MostPatience = 180;

    /// <summary>How much better a step in the other shop has to be to be worth the journey.</summary>
    private const double Reluctance = 3;

    /// <summary>The share of the cash that is spent without a thought.</summary>
    private const double TrifleShare = 0.02;

    /// <summary>The least income, in seconds, that a video must bring; also the pause between two sorts.</summary>
    private const double Awhile = 600;

    private const int MostBoostVideos = 2;

    private readonly Shop[] shops =
    [
        .. (country.Setting?.Locations ?? []).Take(habits.IsLive ? 1 : int.MaxValue)
            .Select(id => new Shop(State.FindOrCreateLocationState(id), diary)),
    ];

    private double sortedAt = double.NegativeInfinity;
    private bool hasLookedNextDoor;

    private static GameState State => LiveState.Required;

    private double SecondsLeft => until - game.Played;

    private double Income => Math.Max(1, country.ProfitPerSecond);

    private double Trifle => Math.Min(country.Cash, Math.Max(country.Cash * TrifleShare, Income * habits.PocketMoney));

    private Shop Here => shops.First(shop => shop.Location.LocationId == State.CurrentLocationId);

    /// <summary>Goes to the shop of the country where most cash has piled up, unless the player is in one already.</summary>
    public void Arrive()
    {
        if (State.CurrentCountryId == country.CountryId)
            return;
        TravelTo(shops.MaxBy(shop => shop.Location.UncollectedCash)!.Location.LocationId);
        BeWelcomed();
    }

    /// <summary>Reads what an absence has earned, and watches a video to double it if it is a lot.</summary>
    public void BeWelcomed()
    {
        IdleIncomeManager idle = IdleIncomeManager.Instance;
        if (country.UntoldAbsence is not { Income: var earned } absence)
            return;
        idle.EndWelcome(country, absence);
        if (habits.WatchesVideos && earned > Income * Awhile)
            game.WatchVideo(AdPlacements.DoubleIdleIncome, () => idle.PayBonus(country, earned, IdleIncomeManager.AdMultiplier));
        else
            game.Pass(Effort.Screen);
    }

    /// <summary>Buys until the time is up.</summary>
    /// <param name="whileWaiting">
    /// Does something else, if there is anything to do. If left out, the player leaves instead of waiting.
    /// </param>
    public void Shop(Func<bool>? whileWaiting)
    {
        while (SecondsLeft > 0)
        {
            Step? step = ChooseStep();
            if (step is not null && step.Price <= country.Cash && TryTake(step))
                continue;
            if (shops.Any(shop => shop.LacksSeeds()) && !country.IsEvent)
                diary.Shortages[Supply.Seeds].Begin();
            if (TryFetchNextDoor() || TryPotter() || whileWaiting?.Invoke() == true || TryLookNextDoor())
                continue;

            double wait = ((step?.Price ?? double.MaxValue) - country.Cash) / Income;
            if (whileWaiting is null && wait > Math.Min(SecondsLeft, Effort.Crate * 2))
                return;
            Pass(Math.Clamp(wait, Effort.Tap, LongestPause));
        }
    }

    /// <summary>Watches videos until the profit boost lasts that many seconds, or the player has had enough.</summary>
    public void BoostByVideo(double seconds)
    {
        GlobalAdBoostManager boosts = GlobalAdBoostManager.Instance;
        for (int i = 0; i < MostBoostVideos && boosts.LocationBoostTimeRemaining(State.CurrentLocationId) < seconds; i++)
            game.WatchVideo(AdPlacements.DoubleProfit, () => boosts.ExtendWhereThereIsRoom());
    }

    private Step? ChooseStep()
    {
        (double cash, double income) = (country.Cash, Income);
        bool IsHere(Step step) => step.LocationId == State.CurrentLocationId;
        Step[] offers = [.. shops.Select(shop => shop.Investments().MinBy(step => step.Delay(cash, income))).OfType<Step>()];
        Step? best = offers.MinBy(step => step.Delay(cash, income) * (IsHere(step) ? 1 : Reluctance));

        // An investment that doesn't pay for itself before a wish could be bought would only delay the wish.
        double payback = offers.Select(step => step.Outlay / step.Gain).DefaultIfEmpty().Min();
        double patience = Math.Max(Math.Min(game.Played * Patience, MostPatience), payback);
        Step? goal = Wishes().Where(wish => wish.Price <= cash + (income * patience)).MinBy(wish => wish.Price) ?? best;

        // A small shop next to a large one is built up because it costs next to nothing, and is finished
        // before the player leaves.
        double trifle = Trifle;
        bool isGoalAtHand = goal is not null && goal.Price <= cash;
        if (isGoalAtHand && (IsHere(goal!) || goal!.Gain == 0))
            return goal;
        return Array.Find(offers, step => IsHere(step) && step.Price <= trifle)
            ?? (isGoalAtHand ? null : Array.Find(offers, step => step.Price * Reluctance * Reluctance <= trifle))
            ?? goal;
    }

    private IEnumerable<Step> Wishes()
    {
        IEnumerable<Step> countries =
            from row in GameSettingsManager.Instance.Settings.Countries
            let next = State.AllCountriesState.GetValueOrDefault(row.Id)
            where row.UnlockCostCountryCurrency == country.CountryId && next is not { IsUnlocked: true }
            select new Step(row.UnlockCost, () => Unlock(State.FindOrCreateCountryState(row.Id))) { Seconds = Effort.Journey };
        bool mayRenovate = !habits.IsLive && SecondsLeft > SecondsToRebuild;
        return shops.Select(shop => shop.Wish(mayRenovate)).OfType<Step>().Concat(countries);
    }

    private bool Unlock(CountryState next)
    {
        if (!next.TryUnlock())
            return false;
        diary.Note($"country {next.CountryId}", Novelty.Landmark);
        return true;
    }

    private bool TryTake(Step step)
    {
        if (step.LocationId is { } place && place != State.CurrentLocationId)
            TravelTo(place);
        if (!step.TryTake())
            return false;
        diary.NotePurchase();
        Pass(step.Seconds);
        return true;
    }

    /// <summary>
    /// The other shop's earnings are collected by going there, which is worth it once they exceed the cash in hand.
    /// </summary>
    private bool TryFetchNextDoor()
    {
        if (shops.MaxBy(shop => shop.Location.UncollectedCash) is not { } other
            || other.Location.UncollectedCash <= Math.Max(country.Cash, Income * habits.PocketMoney))
            return false;
        TravelTo(other.Location.LocationId);
        return true;
    }

    /// <summary>Once per visit, a wait is spent in the other shop if there is a bargain.</summary>
    private bool TryLookNextDoor()
    {
        if (hasLookedNextDoor || Array.Find(shops, shop => shop != Here && shop.Bargain(Trifle) is not null) is not { } other)
            return false;
        hasLookedNextDoor = true;
        TravelTo(other.Location.LocationId);
        return true;
    }

    /// <summary>Does one of the small things that fill a wait.</summary>
    private bool TryPotter()
    {
        if ((habits.WatchesVideos && TrySort()) || (habits.UsesExtras && (TryReplant() || TryCallManager(Trifle))))
            Pass(Effort.Screen);
        else if (Here.Bargain(Trifle)?.TryTake() == true)
            Pass(Effort.Tap);
        else
            return false;
        return true;
    }

    private bool TrySort()
    {
        GrowLocationState location = Here.Location;
        if (location.CountRunningAbilities() > 0 || game.Played < sortedAt + Awhile || !location.GrowRoom.ShouldShowAutoSort())
            return false;
        sortedAt = game.Played;
        if (GrowRoomState.IsSortFree)
            return location.GrowRoom.TrySort(isPaid: false);
        game.WatchVideo(AdPlacements.AutoReplant, () => location.GrowRoom.TrySort(isPaid: true));
        return true;
    }

    /// <summary>Gives the best table a strain that is better by half, if there is a seed of one.</summary>
    private bool TryReplant()
    {
        if (Here.Location.AssignedPlots.MaxBy(plot => plot.PlotOutputWithoutStrain) is not { } table
            || StrainStateQuery.Instance.UnlockedStrainsWithSeeds.MaxBy(strain => strain.BaseProductionPPS) is not { } best
            || best.BaseProductionPPS < table.StrainState!.BaseProductionPPS * 1.5
            || !table.TryPayReplantFee(best.StrainSetting!))
            return false;
        table.Replant(best.StrainSetting!);
        return true;
    }

    /// <summary>Starts an ability in the top grow room, the processing room or the dispensary.</summary>
    private bool TryCallManager(double budget)
    {
        foreach (ManagerPost post in ManagerPost.AllAt(Here.Location).TakeLast(3))
        {
            // The tutorial ends with the first renovation, and holds the processing room's managers back until then.
            if (post.AssignedManager is { IsBoostActive: true }
                || (post.Role == ManagerRoles.StockRoom && State.TotalRenovationCount == 0))
                continue;
            foreach (ManagerLocationState slot in post.Candidates().Where(slot => slot.IsReady))
            {
                bool isNew = slot.ManagerState.ActivatedCount == 0;
                if ((slot.NeedsPurchase && slot.HiringCost > budget) || !post.TryHire(slot))
                    continue;
                if (isNew && !country.IsEvent)
                    diary.Note($"manager {slot.Setting?.Name}", Novelty.Landmark);
                return true;
            }
        }

        return false;
    }

    private void TravelTo(string locationId)
    {
        game.Pass(Effort.Journey);
        TravelManager.Instance.finishTravelTo(locationId);
    }

    private void Pass(double seconds)
    {
        Shop here = Here;
        diary.NoteBottleneck(here.Bottleneck, seconds);
        (double cashBefore, double shown) = (country.Cash, country.ProfitPerSecond * seconds);
        game.Pass(seconds);
        here.Location.CollectCash();
        diary.NoteIncome(country.Cash - cashBefore, shown);
    }
}
