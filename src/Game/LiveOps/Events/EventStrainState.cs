namespace Greenstack.Game;

/// <summary>A strain in the player's deck for an event. Its seeds are the ones brought along, whatever its level.</summary>
public sealed class EventStrainState(string key) : StrainState(key)
{
    public string EventId = "";
    public int EventSeedCount;

    public override int MaxSeedsAvailable => IsUnlocked ? Math.Max(0, EventSeedCount) : 0;

    public override int CurrentPlacementCount =>
        GameState.FindLocationState(EventId)?.AssignedPlots.Count(plot => plot.StrainKey == Key) ?? 0;

    public static EventStrainState FromStrainState(string eventId, StrainState strain) =>
        new(strain.Key) { Level = strain.Level, EventId = eventId };
}
