namespace Greenstack.Game;

/// <summary>
/// Stands with the rates of single rooms and tables, and tells what the current location still multiplies them by. Without it
/// they wouldn't fit the rate in the top bar.
/// </summary>
public sealed class MultipliersLabel : NumberLabel
{
    public MultipliersLabel(TextStyle style)
        : base(Factor, static factor => LocalizationController.Format("label-rate-multipliers", Money.Factor(factor)), style) =>
        VisibleWhen = static () => Factor() > 1;

    private static double Factor() => GameStateQuery.Multiplied(1, LiveState.Required.CurrentLocationState);
}
