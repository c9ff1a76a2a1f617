namespace Greenstack.Game;

/// <summary>What the current location earns in a second, at the right end of the cash bar.</summary>
public sealed class IdleIncomeHUD : GameButton
{
    private static readonly TextStyle Style = new() { Size = 12.5f, Weight = FontWeight.SemiBold, Color = Palette.GainOnDark };

    public IdleIncomeHUD()
        : base(ShowIdleIncome)
    {
        IncomeLabel = new NumberLabel(() => GameStateQuery.Instance.ProfitPerSecond, Format, Style)
        {
            Align = TextAlign.Right,
            MinSize = 10,
        };
        TouchMargin = 8;
        AddChild(IncomeLabel.Sized(52, 28));
    }

    public NumberLabel IncomeLabel { get; }

    private static void ShowIdleIncome() => ComingSoon.Show(Feature.IncomeDetails);

    private static string Format(double rate) => LocalizationController.Format("hud-per-second", rate.ToFigure());
}
