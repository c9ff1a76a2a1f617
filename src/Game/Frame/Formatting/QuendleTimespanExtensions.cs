using System.Globalization;

namespace Greenstack.Game;

/// <summary>Durations as text. Zero and negative ones give an empty text.</summary>
public static class QuendleTimespanExtensions
{
    /// <summary>Some 28,000 years, just inside what a <see cref="TimeSpan"/> holds.</summary>
    private const double MostSeconds = 9e11;

    private static readonly (string Letter, string One, string Many)[] Units =
    [
        ("d", "label-day", "label-days"),
        ("h", "label-hour", "label-hours"),
        ("m", "label-minute", "label-minutes"),
        ("s", "label-second", "label-seconds"),
    ];

    /// <summary>Seconds as a duration. Unlike <see cref="TimeSpan.FromSeconds(double)"/> it takes any number.</summary>
    public static TimeSpan ToDuration(this double seconds) =>
        double.IsNaN(seconds) ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Clamp(seconds, -MostSeconds, MostSeconds));

    /// <summary>"1d 4h". Parts that are 0 are skipped and not counted; days are always shown.</summary>
    public static string ToReadableString(this TimeSpan t, int maxParts = 4) =>
        JoinParts(t, maxParts, (amount, unit) => $"{amount}{Units[unit].Letter}");

    /// <summary>"1 day 4 hours", in the player's language.</summary>
    public static string ToReadableStringLong(this TimeSpan t, int maxParts = 4) => JoinParts(t, maxParts, (amount, unit) =>
        $"{amount} {LocalizationController.GetText(amount > 1 ? Units[unit].Many : Units[unit].One)}");

    /// <summary>"1:02:05", "05:00", "30s"; whole hours drop their seconds: "2:00".</summary>
    public static string ToDigitalString(this TimeSpan t) => ((t.Days * 24) + t.Hours, t.Minutes, t.Seconds) switch
    {
        ( > 0 and var hours, 0, 0) => $"{hours}:00",
        ( > 0 and var hours, _, _) => $"{hours}:{t.Minutes:00}:{t.Seconds:00}",
        (_, > 0, _) => $"{t.Minutes:00}:{t.Seconds:00}",
        (_, _, > 0) => $"{t.Seconds:00}s",
        _ => "",
    };

    private static string JoinParts(TimeSpan t, int maxParts, Func<int, int, string> writePart)
    {
        ReadOnlySpan<int> amounts = [t.Days, t.Hours, t.Minutes, t.Seconds];
        string text = "";
        for (int unit = 0, parts = 0; unit < amounts.Length; unit++)
        {
            if (amounts[unit] > 0 && (unit == 0 || parts < maxParts))
                text += (parts++ > 0 ? " " : "") + writePart(amounts[unit], unit);
        }

        return text.Length == 0 && t.Milliseconds > 0
            ? (t.Milliseconds / 1000f).ToString("0.0s", CultureInfo.InvariantCulture)
            : text;
    }
}
