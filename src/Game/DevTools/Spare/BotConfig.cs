/*
 * Holds the settings of an automated player as immutable data, with time spans kept as text. The
 * properties ending in Seconds parse that text anew at each read, so they follow a copy made by a
 * with expression.
 */
namespace Greenstack.Game;

/// <summary>How an automated player would play. Spans are short time strings, such as "5m".</summary>
public sealed record BotConfig
{
    public string Version { get; init; } = "";

    public string RecordingId { get; init; } = "";

    public string[] ReturnIntervals { get; init; } = [];

    public float TimeScale { get; init; } = 10;

    public string LimitToCountry { get; init; } = "";

    public string MinSessionLength { get; init; } = "";

    public string MaxSessionLength { get; init; } = "";

    public int StopAfterSessionCount { get; init; }

    public int ExtraSessionTimePerLocation { get; init; } = 120;

    public bool UploadWhenFinished { get; init; } = true;

    public int MaxVideosPerSession { get; init; }

    public float TapRate { get; init; } = 10;

    public float TimePerTapAction { get; init; } = 5;

    public bool UseManagers { get; init; } = true;

    /// <summary>
    /// Passes on the parser's result as it is, NaN included, unlike ReturnIntervalSeconds.
    /// </summary>
    public float MinSessionLengthSeconds => TimeManager.SecondsFromShortTimeString(MinSessionLength);

    public float MaxSessionLengthSeconds => TimeManager.SecondsFromShortTimeString(MaxSessionLength);

    /// <summary>
    /// Entries that parse to NaN are dropped, so the result can be shorter than ReturnIntervals and
    /// its indexes need not match.
    /// </summary>
    public float[] ReturnIntervalSeconds =>
        [.. ReturnIntervals.Select(TimeManager.SecondsFromShortTimeString).Where(seconds => !float.IsNaN(seconds))];
}
