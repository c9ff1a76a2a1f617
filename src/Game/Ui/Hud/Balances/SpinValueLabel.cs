using System.Globalization;

namespace Greenstack.Game;

/// <summary>Writes an amount into the label that carries it: at most once a frame, and only when it changed.</summary>
public abstract class SpinValueLabel : BaseComponent
{
    private const double LongestWhole = 999_999;

    private double shownValue = double.NaN;

    public double TargetValue { get; protected set => field = Math.Max(0, value); }

    /// <summary>Gems and Elixir are written whole as long as they fit, so that every single one that is spent shows.</summary>
    protected virtual ReadOnlySpan<char> Write(Span<char> buffer) =>
        TargetValue <= LongestWhole && TargetValue.TryFormat(buffer, out int length, "F0", CultureInfo.InvariantCulture)
            ? buffer[..length]
            : Money.WriteFigure(buffer, TargetValue);

    protected override void OnLateUpdate()
    {
        if (shownValue.Equals(TargetValue))
            return;
        shownValue = TargetValue;
        ((Label)Owner).SetText(Write(stackalloc char[NumberFormat.LongestText]));
    }
}
