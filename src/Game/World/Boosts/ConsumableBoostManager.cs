namespace Greenstack.Game;

/// <summary>Uses consumable boosts, adds up the running ones, and removes them when their time is over.</summary>
public sealed class ConsumableBoostManager : BaseGameManager<ConsumableBoostManager>
{
    /// <summary>
    /// Uses a boost that the player owns, or else buys it for gems. Returns false and changes nothing if neither is possible, or
    /// if the boost would do nothing here.
    /// </summary>
    public bool BuyBoost(ConsumableBoostSetting boost)
    {
        EventState? eventState = EventManager.CurrentLocationEventState;
        double seconds = SecondsOfUse(boost);
        if (seconds <= 0)
            return false;
        if (!InventoryManager.DeductItem(boost.Key, 1)
            && !GameState.DeductGems(boost.GemCost, $"Buy-Boost-{boost.Key}", "BoostPurchase"))
            return false;

        if (boost.BoostType == ConsumableBoostType.InstantIncome)
            PayIncome(boost);
        else if (boost.BoostType == ConsumableBoostType.GrowthMultiplier && eventState is not null)
            Start(boost, seconds, eventState.ActiveBoosts, "event_boost_activated", ActiveGrowthMultiplier);
        else
            Start(boost, seconds, GameState.ActiveConsumableBoosts, "global_boost_activated", ActiveProfitMultiplier);

        GameEvents.Trigger_ConsumableBoostStateChange(boost.Key);
        SoundManager.Play("PowerupActivated");
        GameStateSaveManager.Instance.RequestSave();
        return true;
    }

    /// <summary>
    /// How much longer it would run if used here and now. For a growth boost that is 0 outside an event, or if it already runs
    /// until the event ends.
    /// </summary>
    public double SecondsOfUse(ConsumableBoostSetting boost)
    {
        if (boost.BoostType != ConsumableBoostType.GrowthMultiplier)
            return boost.Duration;
        if (EventManager.CurrentLocationEventState is not { } here)
            return 0;
        double timeLeft = 0;
        foreach (ConsumableBoostState running in here.ActiveBoosts)
            timeLeft += running.BoostKey == boost.Key ? running.TimeLeft : 0;
        return here.SecondsOfUse(timeLeft, boost.Duration);
    }

    /// <summary>Whether the boost has a record, in the ordinary game or in a running event, whatever its timer says.</summary>
    public bool IsBoostActive(string key) =>
        GameState.ActiveConsumableBoosts.Exists(boost => boost.BoostKey == key)
        || GameState.AllEventState.Values.Any(eventState =>
            eventState is { HasJoinedEvent: true, HasEventEnded: false }
                && eventState.ActiveBoosts.Exists(boost => boost.BoostKey == key));

    /// <summary>The records of one kind that apply to a location. Those whose design row is gone belong to no kind.</summary>
    public List<ConsumableBoostState> ActiveBoosts(string locationId, ConsumableBoostType boostType) =>
        RecordsAt(locationId).FindAll(boost => boost.Setting?.BoostType == boostType);

    public int ActiveBoostCount(string locationId, ConsumableBoostType boostType)
    {
        int count = 0;
        foreach (ConsumableBoostState boost in RecordsAt(locationId))
            count += boost.Setting?.BoostType == boostType ? 1 : 0;
        return count;
    }

    /// <summary>Running profit boosts add up. They count until they are removed, and never at an event.</summary>
    public float ActiveProfitMultiplier(string locationId)
    {
        if (EventManager.IsEventId(locationId))
            return 1;
        float sum = 0;
        foreach (ConsumableBoostState boost in GameState.ActiveConsumableBoosts)
        {
            if (boost.Setting is { BoostType: ConsumableBoostType.ProfitMultiplier } setting)
                sum += setting.Multiplier;
        }

        return Math.Max(1, sum);
    }

    /// <summary>How long <see cref="ActiveProfitMultiplier"/> stays that high: until the first boost ends, or forever.</summary>
    public double ProfitMultiplierTimeLeft(string locationId)
    {
        double timeLeft = double.PositiveInfinity;
        foreach (ConsumableBoostState boost in RecordsAt(locationId))
        {
            if (boost.Setting is { BoostType: ConsumableBoostType.ProfitMultiplier })
                timeLeft = Math.Min(timeLeft, boost.TimeLeft);
        }

        return timeLeft;
    }

    /// <summary>The sum of the profit boosts, multiplied by the video boost.</summary>
    public float TotalProfitMultiplier(string locationId) =>
        ActiveProfitMultiplier(locationId) * GlobalAdBoostManager.Instance.ActiveProfitMultiplier(locationId);

    /// <summary>Growth boosts only run at events.</summary>
    public float ActiveGrowthMultiplier(string locationId)
    {
        if (GameState.FindEventState(locationId) is not { } eventState)
            return 1;
        float sum = 0;
        foreach (ConsumableBoostState boost in eventState.ActiveBoosts)
        {
            if (boost is { Setting: { BoostType: ConsumableBoostType.GrowthMultiplier } setting, HasTimeLeft: true })
                sum += setting.Multiplier;
        }

        return Math.Max(1, sum);
    }

    /// <summary>
    /// What the running boosts of the same kind multiply by at the current location, and what they would with one more.
    /// </summary>
    public (float Now, float Then) FactorsWith(ConsumableBoostSetting boost)
    {
        string here = GameState.CurrentLocationId;
        float now = boost.BoostType == ConsumableBoostType.GrowthMultiplier
            ? ActiveGrowthMultiplier(here)
            : ActiveProfitMultiplier(here);
        if (RecordsAt(here).Exists(record => record.BoostKey == boost.Key))
            return (now, now);
        return (now, boost.Multiplier + (ActiveBoostCount(here, boost.BoostType) > 0 ? now : 0));
    }

    public void RemoveEndedBoosts()
    {
        if (GameStateOrNull is not { } state)
            return;
        RemoveEnded(state.ActiveConsumableBoosts);
        foreach ((_, EventState eventState) in state.AllEventState)
        {
            if (eventState is { HasJoinedEvent: true, HasEventEnded: false })
                RemoveEnded(eventState.ActiveBoosts);
        }
    }

    protected override void OnUpdate() => RemoveEndedBoosts();

    private static List<ConsumableBoostState> RecordsAt(string locationId) =>
        GameState.FindEventState(locationId)?.ActiveBoosts ?? GameState.ActiveConsumableBoosts;

    private static void PayIncome(ConsumableBoostSetting boost)
    {
        double income = boost.BaseIncome;
        GameState.CurrentCountryState.AddCash(income);
        DooberController?.DropCash(income, default);
        SoundManager.Play("Cash-Collect");
        AnalyticsManager.Send(
            "cash_boost_purchased",
            new() { ["boost"] = boost.Key, ["income"] = income, ["income_formatted"] = income.Readable() });
    }

    /// <summary>Using a boost that is already running makes it run longer.</summary>
    private static void Start(
        ConsumableBoostSetting boost, double seconds, List<ConsumableBoostState> running,
        string eventName, Func<string, float> factorAt)
    {
        if (running.Find(record => record.BoostKey == boost.Key) is not { } started)
            running.Add(started = new ConsumableBoostState(boost.Key));
        started.ExtendTimer(seconds);
        AnalyticsManager.Send(eventName, new()
        {
            ["boost"] = boost.Key,
            ["active_multiplier"] = factorAt(GameState.CurrentLocationId),
            ["active_boost_count"] = running.Count,
        });
    }

    private static void RemoveEnded(List<ConsumableBoostState> boosts)
    {
        while (boosts.Find(static boost => !boost.HasTimeLeft) is { } ended)
        {
            TimerManager.RemoveTimer(ended.Id);
            boosts.Remove(ended);
            GameEvents.Trigger_ConsumableBoostStateChange(ended.BoostKey);
        }
    }
}
