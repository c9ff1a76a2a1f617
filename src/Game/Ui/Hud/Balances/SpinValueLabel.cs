namespace Greenstack.Game;

/// <summary>Writes an amount into the label that carries it: at most once a frame, and only when it changed.</summary>
public abstract class SpinValueLabel : BaseComponent
{
    private double shownValue = double.NaN;

    public double TargetValue { get; protected set => field = Math.Max(0, value); }

    protected virtual int Precision => 1;

    protected override void OnLateUpdate()
    {
        if (shownValue.Equals(TargetValue))
            return;
        shownValue = TargetValue;
        ((Label)Owner).SetText(Money.WriteFigure(stackalloc char[NumberFormat.LongestText], TargetValue, Precision));
    }
}
