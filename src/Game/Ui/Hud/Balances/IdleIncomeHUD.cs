namespace Greenstack.Game;

/// <summary>
/// What the current location earns in a second, at the right end of the cash bar. It is orange and marked while one room slows
/// the others down a lot. A tap opens the details.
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
        BlockedBadge = new Icon("ui/badge-alert", 21).Pin(Anchor.TopRight, 11, 1, Anchor.Center).ShownWhen(IsBlocked);
        this.Holding(IncomeLabel.Sized(52, 28), BlockedBadge);
    }

    public NumberLabel IncomeLabel { get; }

    public Icon BlockedBadge { get; }

    public static string Format(double rate) => LocalizationController.Format("hud-per-second", rate.ToFigure());

    protected override void Poll()
    {
        base.Poll();
        IncomeLabel.Tint = IsBlocked() ? Palette.Orange : Palette.GainOnDark;
    }

    /// <summary>There is no warning while the details can't be opened, so that it doesn't disturb a lesson.</summary>
    private bool IsBlocked() => IsEnabled && BottleNeckAlertController.Instance?.LastBottleNeck is not null;
}
