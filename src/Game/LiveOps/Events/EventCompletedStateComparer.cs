namespace Greenstack.Game;

/// <summary>Treats two trophy records as equal if they are for the same trophy of the same event.</summary>
public sealed class EventCompletedStateComparer : IEqualityComparer<EventCompletedState>
{
    public bool Equals(EventCompletedState? x, EventCompletedState? y) => x?.Key == y?.Key && x?.RewardType == y?.RewardType;

    public int GetHashCode(EventCompletedState obj) => $"{obj.Key}_{obj.RewardType}".GetHashCode(StringComparison.Ordinal);
}
