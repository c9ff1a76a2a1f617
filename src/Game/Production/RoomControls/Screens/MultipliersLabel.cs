namespace Greenstack.Game;

/// <summary>
/// Accompanies the rates of single rooms and tables, and says by how much the current location multiplies them. Without it, they
/// wouldn't seem to match the rate in the top bar.
/// </summary>
public sealed class MultipliersLabel : NumberLabel
{
    public MultipliersLabel(TextStyle style)
        : base(Factor, static factor => LocalizationController.Format("label-rate-multipliers", Money.Factor(factor)), style)
    {
        Wrap = true;
        VisibleWhen = static () => Factor() > 1;
    }

    private static double Factor() => GameStateQuery.Multiplied(1, LiveState.Required.CurrentLocationState);
}
