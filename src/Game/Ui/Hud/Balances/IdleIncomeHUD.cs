namespace Greenstack.Game;

/// <summary>
/// What the current location earns in a second, at the right end of the cash bar. It turns orange while a room holds the
/// tables far back, and a tap opens the details.
/// </summary>
public sealed class IdleIncomeHUD : GameButton
{
    private static readonly TextStyle Style = new() { Size = 12.5f, Weight = FontWeight.SemiBold, Color = Color.White };

    public IdleIncomeHUD()
        : base(BottleNeckAlertController.OnClicked)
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

    public static string Format(double rate) => LocalizationController.Format("hud-per-second", rate.ToFigure());

    protected override void Poll()
    {
        base.Poll();
        bool isHeldBack = BottleNeckAlertController.Instance?.LastBottleNeck is not (null or ManagerRoles.GrowRoom);
        IncomeLabel.Tint = isHeldBack ? Palette.Orange : Palette.GainOnDark;
    }
}
