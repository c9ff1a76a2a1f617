using System.Globalization;

namespace Greenstack.Game;

/// <summary>
/// The game clock: epoch seconds kept in the player's state, moved by the frames and set by the server, never by the
/// device. Its tick, which hands each frame to the economy, is the game's main loop.
/// </summary>
public sealed partial class TimeManager : BaseGameManager<TimeManager>
{
    /// <summary>The time until a state exists. A stamp that isn't later counts as unset.</summary>
    public const long MinTimeValue = 1492646400;

    public static readonly DateTime EpochStart = DateTime.UnixEpoch;

    private double maxDeltaFromUpdate = 5;

    public static double TimeFractional => GameStateOrNull?.TrackedTs ?? MinTimeValue;

    public static long Time => (long)TimeFractional;

    public static DateTime NowDateTime => EpochToDateTime(TimeFractional);

    /// <summary>
    /// Set while an ad covers the game. Its seconds are paid in one step afterwards, so the frames mustn't pay them too.
    /// </summary>
    public bool IsTickSuspended { get; set; }

    public static long TimeSince(long stamp) => Time - stamp;

    public static TimeSpan SpanSince(long stamp) => TimeSpan.FromSeconds(TimeSince(stamp));

    /// <summary>A stamp before 1970 or after the last possible date gives the nearest valid date.</summary>
    public static DateTime EpochToDateTime(double stamp) => EpochStart.AddSeconds(Math.Clamp(stamp, 0, MaxTimeValue));

    /// <summary>
    /// True on every <paramref name="frameCount"/>th frame. Different offsets spread such work over several frames.
    /// </summary>
    public static bool ShouldUpdateThisFrame(int frameCount, int offset) => (FrameTime.Frame + offset) % frameCount == 0;

    /// <summary>The seconds of "30s", "5m", "2h", "1d" or a bare number; 0 for anything else.</summary>
    public static float SecondsFromShortTimeString(string text)
    {
        text = text.ToLowerInvariant();
        string number = string.Concat(text.Where(letter => letter is not ('m' or 'h' or 'd' or 's')));
        if (!float.TryParse(number, CultureInfo.InvariantCulture, out float amount))
            return 0;
        return amount * (HasUnit('m') ? 60 : HasUnit('h') ? 3600 : HasUnit('d') ? 86400 : 1);

        bool HasUnit(char unit) => text.IndexOf(unit) > 0;
    }

    protected override void OnStart() => maxDeltaFromUpdate = DefaultSettings.MaxTimeDeltaFromUpdate;

    protected override void OnUpdate()
    {
        if (GameStateOrNull is not { } state)
            return;

        // A longer frame means that the program was held up, and only the server knows for how long.
        double seconds = FrameTime.UnscaledDelta;
        if (seconds > maxDeltaFromUpdate)
        {
            hasMissedTime = true;
        }
        else if (!IsTickSuspended)
        {
            state.TrackedTs += seconds;
            GameStateManager.AddSeconds(seconds, TimestepReason.Ticks);
        }

        state.HighestClientTs = Math.Max(state.HighestClientTs, Time);
        RecoverMissedTime();
    }
}
