namespace Greenstack.Game;

/// <summary>The time between two moments of the game clock, for which an event, a tournament or a sale runs.</summary>
public readonly record struct Period(long Start, long End)
{
    public bool IsLive => Start <= Now && Now <= End;

    public bool HasEnded => Now >= End;

    /// <summary>0 before the start, too.</summary>
    public long TimeRemaining => IsLive ? End - Now : 0;

    private static long Now => TimeManager.Time;
}
