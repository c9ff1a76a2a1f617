namespace Greenstack.Game;

/// <summary>Announces the scores that the backend has accepted, one alert at a time, above any open screen.</summary>
public sealed class TournamentGoalProgressAlertManager : BaseGameManager<TournamentGoalProgressAlertManager>
{
    private const float BelowChip = 119;
    private const float Margin = 6;

    /// <summary>Leaves room for the plate to swell when crowns land on it.</summary>
    private const float RightMargin = 24;

    private readonly Canvas CanvasToSort = new(HUDController.DefaultSortingLayer, HUDController.DefaultSortOrder);
    private readonly List<AlertData> PendingAlerts = [];
    private TournamentGoalProgressAlert? shownAlert;

    public TournamentGoalProgressAlert? ShownAlert => shownAlert.OrNull();

    public bool IsAlerting => ShownAlert is not null;

    /// <summary>
    /// If an alert for the same goal is showing, the score is added to it. Of the scores that wait,
    /// only the first for each goal is kept.
    /// </summary>
    public void TriggerProgressAlert(TournamentScoreData score)
    {
        if (ShownAlert is { } alert && alert.Data.GoalId == score.GoalId)
            alert.AddScore(score.Score);
        else if (!PendingAlerts.Exists(pending => pending.GoalId == score.GoalId))
            PendingAlerts.Add(new AlertData(score.GoalId, score.Score));
    }

    protected override void OnAttach() => Owner.AddChild(CanvasToSort);

    protected override void OnUpdate()
    {
        if (GameScene is null || PopupController is not { } screens || screens.IsVisible(nameof(PopupCrateOpen)))
            return;

        if (PendingAlerts.Count > 0 && !IsAlerting && !TimeManager.IsSyncing
            && !screens.IsVisible(nameof(PopupIdleIncome)) && !screens.IsVisible(nameof(PopupStrainUpgraded)))
            ShowNextAlert(screens);
        CanvasToSort.Layer = IsAlerting ? HUDController.ShowInPopupSortingLayer : HUDController.DefaultSortingLayer;
        CanvasToSort.Order = IsAlerting ? HUDController.ShowInPopupSortOrder : HUDController.DefaultSortOrder;
    }

    /// <summary>
    /// Screens have their titles below the chip, so above a screen the alert goes to the bottom, over the
    /// screen's own bar and over any toasts there.
    /// </summary>
    private static void Place(Widget plate, PopupController screens)
    {
        float taken = (screens.TopMostPopup?.FootHeight ?? 0) + (ToastManager?.StackHeight ?? 0);
        if (screens.IsPopupVisible)
            plate.At(Screen.Width - RightMargin, Screen.Height - Margin - taken, Anchor.BottomRight);
        else
            plate.At(Ledge.TournamentX + HudChip.ChipWidth, BelowChip, Anchor.TopRight);
    }

    private void ShowNextAlert(PopupController screens)
    {
        AlertData data = PendingAlerts[0];
        PendingAlerts.RemoveAt(0);
        if (screens.IsPopupVisible)
            GoalTournamentActiveHUD.Instance?.BounceScaleIn();

        Widget plate = new Image(Panel.RowSelected);
        plate.OnRefresh = () => Place(plate, screens);
        shownAlert = plate.Add(new TournamentGoalProgressAlert(data));
        CanvasToSort.AddChild(plate);

        // The chip, where crowns usually land, may be hidden behind the screen.
        DooberController?.DropTournamentPoints(data.Score, Vector2.Zero, screens.IsPopupVisible ? plate : null);
    }
}
