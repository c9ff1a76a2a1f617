namespace Greenstack.Game;

/// <summary>What the running consumable boosts add up to, and their removal when their time is over.</summary>
public sealed class ConsumableBoostManager : BaseGameManager<ConsumableBoostManager>
{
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

    /// <summary>Growth boosts run inside an event only.</summary>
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
