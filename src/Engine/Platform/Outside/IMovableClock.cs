namespace Greenstack.Engine;

/// <summary>The clock of servers that run locally.</summary>
public interface IMovableClock
{
    /// <summary>Added to the time, so that testers can let days pass in a moment.</summary>
    TimeSpan Offset { get; set; }
}
