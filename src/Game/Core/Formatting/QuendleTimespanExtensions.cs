using System.Globalization;

namespace Greenstack.Game;

/// <summary>Durations as text. Zero and negative ones give an empty text.</summary>
public static class QuendleTimespanExtensions
{
    public const int LongestText = 32;

    /// <summary>About 28,000 years, which just fits into a <see cref="TimeSpan"/>.</summary>
    private const double MostSeconds = 9e11;

    private static readonly (string Letter, string One, string Many)[] Units =
    [
        ("d", "label-day", "label-days"),
        ("h", "label-hour", "label-hours"),
        ("m", "label-minute", "label-minutes"),
        ("s", "label-second", "label-seconds"),
    ];

    /// <summary>The only one of these letters that differs between the languages.</summary>
    public static string DayLetter => LocalizationController.GetTextOrPackaged("label-day-short") ?? Units[0].Letter;

    /// <summary>Seconds as a duration. Unlike <see cref="TimeSpan.FromSeconds(double)"/> it accepts any number.</summary>
    public static TimeSpan ToDuration(this double seconds) =>
        double.IsNaN(seconds) ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Clamp(seconds, -MostSeconds, MostSeconds));

    /// <summary>"1d 4h". Parts that are 0 are skipped and not counted; days are always shown.</summary>
    public static string ToReadableString(this TimeSpan t, int maxParts = 4) =>
        new(t.WriteReadable(stackalloc char[LongestText], maxParts));

    /// <summary>"1 day 4 hours", in the player's language.</summary>
    public static string ToReadableStringLong(this TimeSpan t, int maxParts = 4) =>
        new(JoinParts(stackalloc char[4 * LongestText], t, maxParts, static (amount, unit) =>
            $" {LocalizationController.GetTextOrPackaged(amount > 1 ? Units[unit].Many : Units[unit].One)}"));

    /// <summary>"1:02:05", "05:00", "30s"; whole hours drop their seconds: "2:00".</summary>
    public static string ToDigitalString(this TimeSpan t) => new(t.WriteDigital(stackalloc char[LongestText]));

    /// <summary><see cref="ToReadableString"/> without a string, into <see cref="LongestText"/> characters.</summary>
    public static ReadOnlySpan<char> WriteReadable(this TimeSpan t, Span<char> buffer, int maxParts = 4) =>
        JoinParts(buffer, t, maxParts, static (_, unit) => unit == 0 ? DayLetter : Units[unit].Letter);

    /// <summary><see cref="ToDigitalString"/> without a string, into <see cref="LongestText"/> characters.</summary>
    public static ReadOnlySpan<char> WriteDigital(this TimeSpan t, Span<char> buffer)
    {
        int hours = (t.Days * 24) + t.Hours;
        int length = 0;
        if (hours > 0)
            length += Write(buffer, hours, "0", ":");
        if (hours > 0 && t is { Minutes: 0, Seconds: 0 })
            return buffer[..(length + Write(buffer[length..], 0, "00", ""))];
        if (hours > 0 || t.Minutes > 0)
            length += Write(buffer[length..], t.Minutes, "00", ":");
        if (length > 0 || t.Seconds > 0)
            length += Write(buffer[length..], t.Seconds, "00", length > 0 ? "" : "s");
        return buffer[..length];
    }

    private static ReadOnlySpan<char> JoinParts(Span<char> buffer, TimeSpan t, int maxParts, Func<int, int, string> unitName)
    {
        ReadOnlySpan<int> amounts = [t.Days, t.Hours, t.Minutes, t.Seconds];
        int length = 0;
        for (int unit = 0, parts = 0; unit < amounts.Length; unit++)
        {
            if (amounts[unit] <= 0 || (unit > 0 && parts >= maxParts))
                continue;
            if (parts++ > 0 && length < buffer.Length)
                buffer[length++] = ' ';
            length += Write(buffer[length..], amounts[unit], "0", unitName(amounts[unit], unit));
        }

        if (length == 0 && t.Milliseconds > 0)
            (t.Milliseconds / 1000f).TryFormat(buffer, out length, "0.0s", CultureInfo.InvariantCulture);
        return buffer[..length];
    }

    /// <summary>Returns how many characters it wrote. What doesn't fit is left out.</summary>
    private static int Write(Span<char> buffer, int number, string format, string after)
    {
        number.TryFormat(buffer, out int length, format, CultureInfo.InvariantCulture);
        return after.TryCopyTo(buffer[length..]) ? length + after.Length : length;
    }
}
