namespace Greenstack.Game;

/// <summary>
/// An amount that may change every frame, written without garbage. Give it a size, or each change costs a layout.
/// </summary>
public sealed class AmountLabel(Func<double> amount, TextStyle style) : Label("", style)
{
    private double shown = double.NaN;

    protected override void Poll()
    {
        double current = amount();
        if (current.Equals(shown))
            return;
        shown = current;
        SetText(Money.WriteFigure(stackalloc char[NumberFormat.LongestText], current));
    }
}
