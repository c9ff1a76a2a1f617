namespace Greenstack.Game;

/// <summary>Why the economy takes a step.</summary>
public enum TimestepReason
{
    /// <summary>A frame of play.</summary>
    Ticks = 0,

    /// <summary>The time between the last stamped save and the end of the previous run.</summary>
    Bootup = 1,
    Boost = 2,

    /// <summary>Time away, measured by the server's clock.</summary>
    Sync = 3,

    /// <summary>The real duration of a rewarded ad.</summary>
    Ad = 4,
}
