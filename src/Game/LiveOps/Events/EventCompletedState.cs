namespace Greenstack.Game;

/// <summary>The highest trophy that the player won in an event.</summary>
public sealed class EventCompletedState : BaseNonComponent
{
    [JsonKey("eid")] public string Key = "";
    [JsonKey("rt")] public string RewardType = "";

    /// <summary>The event's <see cref="EventSetting.Name"/>, which the cup keeps for good.</summary>
    [JsonKey("n")] public string EventName = "";

    public bool HasCompleted => RewardType is not ("" or EventTrophyType.None);

    /// <summary>Null once the design data no longer lists the event.</summary>
    public EventSetting? GetEventCompletedSetting => GameSettingsManager.FindEvent(Key);

    public string EventTitle => GetEventCompletedSetting?.Title ?? LocalizationController.Format(EventName);

    public static Sprite? GetTrophySprite(string trophy) => AssetManager.FindSprite(trophy);

    public static string GetRewardTitle(string trophy) => LocalizationController.Format(trophy switch
    {
        EventTrophyType.Bronze => "event-cup-bronze",
        EventTrophyType.Silver => "event-cup-silver",
        EventTrophyType.Gold => "event-cup-gold",
        EventTrophyType.Diamond => "event-cup-diamond",
        _ => "event-cup",
    });

    public static EventCompletedState? CreateForEventId(string? eventId, string? trophy) =>
        eventId is null || trophy is null ? null : new EventCompletedState { Key = eventId, RewardType = trophy };
}
