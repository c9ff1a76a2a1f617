namespace Greenstack.Game;

/// <summary>Takes two trophy records for the same when they are the same trophy of the same event.</summary>
public sealed class EventCompletedStateComparer : IEqualityComparer<EventCompletedState>
{
    public bool Equals(EventCompletedState? x, EventCompletedState? y) => x?.Key == y?.Key && x?.RewardType == y?.RewardType;

    public int GetHashCode(EventCompletedState obj) => $"{obj.Key}_{obj.RewardType}".GetHashCode(StringComparison.Ordinal);
}
