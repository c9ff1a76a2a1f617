namespace Greenstack.Game;

/// <summary>
/// What the current location earns in a second, at the right end of the cash bar. It turns orange while a room holds the
/// tables far back, and a tap names the room.
/// </summary>
public sealed class IdleIncomeHUD : GameButton
{
    private const int FramesBetweenLooks = 20;

    private static readonly TextStyle Style = new() { Size = 12.5f, Weight = FontWeight.SemiBold, Color = Color.White };

    public IdleIncomeHUD()
        : base(ShowIdleIncome)
    {
        IncomeLabel = new NumberLabel(() => GameStateQuery.Instance.ProfitPerSecond, Format, Style)
        {
            Align = TextAlign.Right,
            MinSize = 10,
            Tint = Palette.GainOnDark,
        };
        TouchMargin = 8;
        AddChild(IncomeLabel.Sized(52, 28));
    }

    public NumberLabel IncomeLabel { get; }

    /// <summary>The slowest room, while it is far behind the fastest.</summary>
    private static ManagerRoles? Laggard => GameStateQuery.Instance.IsProductionUnbalanced(LiveState.Required.CurrentLocationId)
        ? GameStateQuery.Instance.LowestProducingRole
        : null;

    protected override void Poll()
    {
        base.Poll();
        if (FrameTime.Frame % FramesBetweenLooks == 0)
            IncomeLabel.Tint = Laggard is null or ManagerRoles.GrowRoom ? Palette.GainOnDark : Palette.Orange;
    }

    private static void ShowIdleIncome()
    {
        if (Laggard is not { } room)
        {
            ComingSoon.Show(Feature.IncomeDetails);
            return;
        }

        string advice = room switch
        {
            ManagerRoles.StockRoom => "message-slowest-processing",
            ManagerRoles.Dispensary => "message-slowest-dispensary",
            _ => "message-slowest-tables",
        };
        OverlayMessageManager.Instance?.Show(
            LocalizationController.Format(advice), LocalizationController.Format("message-slowest"));
    }

    private static string Format(double rate) => LocalizationController.Format("hud-per-second", rate.ToFigure());
}
