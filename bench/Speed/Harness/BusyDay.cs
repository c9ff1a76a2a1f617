using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// A day on which everything runs at once: an event and a tournament that the player has joined, goals, offers, boosts,
/// and the managers of the location in sight.
/// </summary>
internal static class BusyDay
{
    private const double Frame = 0.1;

    /// <summary>Longer than any benchmark plays.</summary>
    private const int Seconds = 10 * 3600;

    private static GameState State => LiveState.Required;

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    /// <summary>Ends at the location where it began, with no screen up and none waiting to open.</summary>
    public static void Begin()
    {
        EventCheats.UnlockSecondShop();
        JoinEvent(AwaitEventAndTournament());
        PlayUntil(() => State.ActiveTournamentState is { HasSeenTournamentStartedInterstitial: true });
        StartBoosts();
        CallManagers();
        Settle();
        Require();
    }

    /// <summary>Plays until the offers' icons have appeared and the invitations have been closed, one after the other.</summary>
    public static void Settle()
    {
        double end = FrameTime.RealNow + 120;
        PlayUntil(() => FrameTime.RealNow > end);
    }

    /// <summary>Throws unless all of it is going on, so that no figure comes from a quieter game than it claims.</summary>
    public static void Require()
    {
        (string Name, bool IsActive)[] parts =
        [
            ("event", EventManager.Instance.ActivePlayerEvent is { EventSetting.IsEventLive: true }),
            ("tournament", State.ActiveTournamentState is not null),
            ("goal", MainGameGoalManager.Instance.AllGoalSlots.Any(slot => slot.GoalState is not null)),
            ("tournament goal", TournamentGoalManager.Instance.AllGoalSlots.Any(slot => slot.GoalState is not null)),
            ("offer", OfferIconController.Required.OffersBeingShown.Count > 0),
            ("bought boost", ConsumableBoostManager.Instance.ActiveProfitMultiplier(State.CurrentLocationId) > 1),
            ("video boost", GlobalAdBoostManager.Instance.ActiveProfitMultiplier(State.CurrentLocationId) > 1),
            ("manager", State.CurrentLocationState.Managers.Any(manager => manager.IsBoostActive)),
        ];
        if (parts.Where(part => !part.IsActive).Select(part => part.Name).ToArray() is [_, ..] missing)
            throw new InvalidOperationException($"Not active: {string.Join(", ", missing)}.");
    }

    /// <summary>Moves the servers' clock to the first moment from which both run all day. Returns the event's key.</summary>
    private static string AwaitEventAndTournament()
    {
        (string key, long start) = (
            from party in Design.Events
            where party.EventType == EventTypes.AssignedStrains
            from cup in Design.Tournaments
            let moment = Math.Max(Math.Max(party.StartTimestamp, cup.StartTimestamp), TimeManager.Time) + 60
            where moment + Seconds < Math.Min(party.EndTimestamp, cup.EndTimestamp)
            orderby moment
            select (party.Key, moment)).First();
        Switchboard.Current.MoveServerClock(TimeSpan.FromSeconds(start - TimeManager.Time));
        PlayUntil(() => !TimeManager.IsSyncing && TimeManager.Time >= start);
        return key;
    }

    private static void JoinEvent(string key)
    {
        string home = State.CurrentLocationId;
        EventManager.Instance.StartAssignedStrainsEvent(key);
        ArriveAt(key);
        TravelManager.Instance.TravelTo(home);
        ArriveAt(home);
    }

    private static void StartBoosts()
    {
        GlobalAdBoostManager videos = GlobalAdBoostManager.Instance;
        TimerManager.Instance.SetTimeLeft(videos.LocationBoostTimerId(State.CurrentLocationId), Seconds);
        foreach (ConsumableBoostSetting boost in Design.ConsumableBoosts
            .Where(row => row.BoostType == ConsumableBoostType.ProfitMultiplier).DistinctBy(row => row.Multiplier))
        {
            boost.Duration = Seconds;
            InventoryManager.Required.AddItem(boost.Key, 1);
            ConsumableBoostManager.Instance.BuyBoost(boost);
        }
    }

    private static void CallManagers()
    {
        CollectionCheats.AddManagerCards();
        CollectionCheats.StaffRooms();
        foreach (ManagerLocationState manager in ManagerPost.AllAt(State.CurrentLocationState)
            .Select(post => post.AssignedManager).OfType<ManagerLocationState>())
        {
            manager.ActivateBoost();
            TimerManager.Instance.SetTimeLeft(manager.ActiveTimerId, Seconds);
        }
    }

    private static void ArriveAt(string locationId) => PlayUntil(() => State.CurrentLocationId == locationId
        && !TravelManager.Instance.IsTraveling && PopupController.Required.Find<PopupLocationLoading>() is null);

    /// <summary>Closes every screen that opens meanwhile.</summary>
    private static void PlayUntil(Func<bool> isDone)
    {
        for (double deadline = FrameTime.RealNow + 600; !isDone();)
        {
            if (FrameTime.RealNow > deadline)
                throw new InvalidOperationException("The busy day didn't come about.");
            World.Current.Step(Frame);
            PopupController.Required.HideAll(nameof(PopupLocationLoading));
        }
    }
}
