namespace Greenstack.Game;

/// <summary>The highest trophy that the player won in an event.</summary>
public sealed class EventCompletedState : BaseNonComponent
{
    [JsonKey("eid")] public string Key = "";
    [JsonKey("rt")] public string RewardType = "";

    public static EventCompletedState? CreateForEventId(string? eventId, string? trophy) =>
        eventId is null || trophy is null ? null : new EventCompletedState { Key = eventId, RewardType = trophy };
}
