namespace Greenstack.Game;

/// <summary>Shows the seconds that are left, rounded up, as a clock. It ticks without leaving garbage.</summary>
public sealed class CountdownLabel(Func<double> seconds, TextStyle? style = null) : Label("", style ?? Bar.TextStyle)
{
    private const string Hole = "{0}";
    private const int LongestPattern = 200;

    private (double Seconds, string? Pattern) shown = (-1, null);

    /// <summary>If above 0, the time reads "1d 4h" with at most this many parts, instead of "28:00:05".</summary>
    public int ReadableParts { get; init; }

    /// <summary>The key of a text whose "{0}" is replaced by the time.</summary>
    public string? TextID { get; set; }

    /// <summary>Replaces the text of <see cref="TextID"/>, for words that come from elsewhere.</summary>
    public string? Pattern { get; set; }

    /// <summary>The key of a text that is shown instead when no time is left.</summary>
    public string? EndedID { get; set; }

    protected override void Poll()
    {
        double left = seconds() is > 0 and var exact ? Math.Ceiling(exact) : 0;
        string? pattern = left == 0 && EndedID is not null
            ? LocalizationController.GetTextOrPackaged(EndedID)
            : Pattern ?? LocalizationController.GetTextOrPackaged(TextID);
        if (left == shown.Seconds && ReferenceEquals(pattern, shown.Pattern))
            return;
        shown = (left, pattern);

        Span<char> buffer = stackalloc char[QuendleTimespanExtensions.LongestText];
        TimeSpan duration = left.ToDuration();
        Show(pattern ?? Hole, ReadableParts > 0 ? duration.WriteReadable(buffer, ReadableParts) : duration.WriteDigital(buffer));
    }

    private void Show(string pattern, ReadOnlySpan<char> time)
    {
        int hole = pattern.IndexOf(Hole, StringComparison.Ordinal);
        Span<char> line = stackalloc char[LongestPattern];
        if (hole >= 0 && line.TryWrite($"{pattern.AsSpan(0, hole)}{time}{pattern.AsSpan(hole + Hole.Length)}", out int length))
            SetText(line[..length]);
        else
            Text = pattern;
    }
}
