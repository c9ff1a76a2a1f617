namespace Greenstack.Engine;

/// <summary>The clock of servers that run locally.</summary>
public interface IMovableClock
{
    /// <summary>Added to the time, so that days can pass in a moment.</summary>
    TimeSpan Offset { get; set; }
}
