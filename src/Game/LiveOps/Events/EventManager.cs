namespace Greenstack.Game;

/// <summary>Tells the live events from the ordinary game, and which of them the player is in.</summary>
public sealed class EventManager : BaseGameManager<EventManager>
{
    public bool IsCurrentLocationEvent => IsEventId(GameStateOrNull?.CurrentLocationId);

    public EventSetting? CurrentLocationEventSetting =>
        IsCurrentLocationEvent ? GameSettingsManager.FindEvent(GameState.CurrentLocationId) : null;

    public EventState? CurrentLocationEventState =>
        IsCurrentLocationEvent ? GameState.FindOrCreateEventState(GameState.CurrentLocationId) : null;

    /// <summary>Events open with the second location.</summary>
    public bool IsPlayerEligible => GameStateQuery.LocationUnlockedCount > 1;

    /// <summary>The event that the player has joined and not yet settled, even if it has ended.</summary>
    public EventState? ActivePlayerEvent
    {
        get
        {
            if (GameStateOrNull is not { } state)
                return null;
            foreach ((_, EventState eventState) in state.AllEventState)
            {
                if (eventState is { HasJoinedEvent: true, HasCollectedRewards: false })
                    return IsPlayerEligible ? eventState : null;
            }

            return null;
        }
    }

    /// <summary>The first event that hasn't begun, but is near enough to be announced.</summary>
    public EventSetting? NextAvailableEvent => Array.Find(GameSettingsManager.Settings.Events, static row =>
        row.StartTimestamp > TimeManager.Time && row.StartTimestamp - TimeManager.Time <= DefaultSettings.EventComingSoonLimit);

    /// <summary>Holds for the ids of an event's location and country too.</summary>
    public static bool IsEventId(string? id) => id is not null && id.StartsWith("event", StringComparison.Ordinal);
}
