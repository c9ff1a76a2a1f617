using System.Globalization;

namespace Greenstack.Game;

/// <summary>Large amounts as a short number and a letter suffix: "1.5 K", "2 M", "3 aa".</summary>
public static class NumberFormat
{
    public const int LongestText = 24;

    private const int MostDecimals = 15;

    private static readonly string[] FixedPoint = [.. Enumerable.Range(0, MostDecimals + 1).Select(decimals => $"F{decimals}")];

    /// <summary>One for each power of 1000, up to the largest double.</summary>
    private static readonly string[] Suffixes =
    [
        "", "K", "M", "B", "T", "Q",
        .. Enumerable.Range(0, 97).Select(k => $"{(char)('a' + (k / 26))}{(char)('a' + (k % 26))}"),
    ];

    /// <summary>The space is there even if the suffix is empty.</summary>
    public static string LetterSuffix(double value, int precision = 2) => $"{PrefixValue(value, precision)} {SuffixOnly(value)}";

    /// <summary><see cref="LetterSuffix"/> without a string, into a buffer of <see cref="LongestText"/> characters.</summary>
    public static ReadOnlySpan<char> Write(Span<char> buffer, double value, int precision)
    {
        int length = WritePrefix(buffer, value, precision).Length;
        string suffix = SuffixOnly(value);
        buffer[length++] = ' ';
        suffix.CopyTo(buffer[length..]);
        return buffer[..(length + suffix.Length)];
    }

    /// <summary>The number before the suffix. Amounts below 1000 are always whole.</summary>
    public static string PrefixValue(double value, int precision = 2) =>
        new(WritePrefix(stackalloc char[LongestText], value, precision));

    public static string SuffixOnly(double value) => double.IsPositiveInfinity(value) ? "NaN" : Suffixes[Split(value).Thousands];

    public static string SuffixColoredSized(double value, Color color, int size) =>
        SuffixColoredSized(value, ColorHelper.ColorToHex(color), size);

    /// <summary>Rich text that shows the suffix in its own colour and size.</summary>
    public static string SuffixColoredSized(double value, string colorHex, int size) =>
        $"{PrefixValue(value)} <color=\"{colorHex}\"><size={size}>{SuffixOnly(value)}</size></color>";

    /// <summary>The inverse of <see cref="LetterSuffix"/>: NaN unless it starts with a digit, 0 for a broken number.</summary>
    public static double Parse(string numberStr)
    {
        string text = numberStr.Trim().Replace(" ", "");
        if (text.Length == 0 || !char.IsAsciiDigit(text[0]))
            return double.NaN;

        string suffix = text[(text.AsSpan().LastIndexOfAnyInRange('0', '9') + 1)..];
        string digits = suffix.Length == 0 ? text : text.Replace(suffix, "", StringComparison.OrdinalIgnoreCase);
        if (!double.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out double number))
            return 0;

        int thousands = Array.FindIndex(Suffixes, known => known.Equals(suffix, StringComparison.OrdinalIgnoreCase));
        return number * Math.Pow(1000, Math.Max(thousands, 0));
    }

    private static ReadOnlySpan<char> WritePrefix(Span<char> buffer, double value, int precision)
    {
        if (value <= 0.99 || !double.IsFinite(value))
        {
            string word = value <= 0.99 ? "0" : "NaN";
            word.CopyTo(buffer);
            return buffer[..word.Length];
        }

        (double mantissa, int thousands) = Split(value);
        int decimals = thousands == 0 ? 0 : Math.Clamp(precision, 0, MostDecimals);

        // The conversion keeps 15 digits, so that 1.005 is rounded up as one would expect, and not down
        // because of how it is stored.
        decimal rounded = Math.Round((decimal)mantissa, decimals, MidpointRounding.AwayFromZero);
        if (decimals == 2 && decimal.IsInteger(rounded))
            decimals = 0;
        rounded.TryFormat(buffer, out int length, FixedPoint[decimals], CultureInfo.InvariantCulture);
        return buffer[..length];
    }

    private static (double Mantissa, int Thousands) Split(double value)
    {
        int thousands = 0;
        for (; value >= 1000; thousands++)
            value /= 1000;
        return (value, thousands);
    }
}
