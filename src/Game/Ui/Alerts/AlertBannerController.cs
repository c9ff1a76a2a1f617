namespace Greenstack.Game;

/// <summary>
/// The column of banners that point at something waiting: big ones first, and among the same size the newest first. If there
/// is no room for a banner, it waits until another leaves.
/// </summary>
public sealed class AlertBannerController : Singleton<AlertBannerController>
{
    public const int MaxStackAlertsAmount = 8;

    private const float GapBelowBars = 9;
    private const float LeastGap = 2;
    private const float WidestGap = 10;

    /// <summary>The table tools begin below it.</summary>
    private const float LowestEdge = 676;

    private readonly Column stackParent = new() { Gap = WidestGap, Align = Alignment.Start };
    private readonly Widget pendingAlertsParent = new() { Active = false };
    private readonly List<AlertPreset> alertsBeingShown = [];
    private readonly List<AlertPreset> alertsHidden = [];
    private float top;

    /// <summary>From top to bottom.</summary>
    public IReadOnlyList<AlertPreset> AlertsBeingShown => alertsBeingShown;

    /// <summary>Those that wait, oldest first.</summary>
    public IReadOnlyList<AlertPreset> AlertsHidden => alertsHidden;

    /// <summary>From the top of the screen to the end of the last banner.</summary>
    public float LowerEdge => top + stackParent.Size.Y;

    /// <summary>
    /// New banners wait, even if there is room, until <see cref="StopHoldingBack"/> or <see cref="LetThrough"/>.
    /// </summary>
    public bool IsHoldingBack { get; private set; }

    public void HoldBack()
    {
        IsHoldingBack = true;
        alertsBeingShown.ForEach(alert => alertsHidden.Add(pendingAlertsParent.AddChild(alert)));
        alertsBeingShown.Clear();
    }

    public void StopHoldingBack()
    {
        IsHoldingBack = false;
        PromoteWaiting();
    }

    public void LetThrough(AlertPreset alert)
    {
        if (alertsHidden.Remove(alert))
            PutInStack(alert);
    }

    public AlertPreset createAlert(eAlertSize size, eAlertLevel level, Sprite? icon = null, AlertAction? action = null)
    {
        var alert = new AlertPreset(this, size) { level = level };
        alert.Init(icon, action);
        alertsHidden.Add(pendingAlertsParent.AddChild(alert));
        PromoteWaiting();
        return alert;
    }

    /// <summary>
    /// Each removal brings in the banner that has waited longest, even if the removed one was waiting too, so for a while
    /// there may be more than <see cref="MaxStackAlertsAmount"/>. Nulls are ignored.
    /// </summary>
    public void RemoveFromStack(params ReadOnlySpan<AlertPreset?> alerts)
    {
        foreach (AlertPreset? alert in alerts)
        {
            if (alert is null)
                continue;
            if (alertsBeingShown.Remove(alert))
                alert.SlideOut();
            else if (alertsHidden.Remove(alert))
                alert.Destroy();
            if (!IsHoldingBack && alertsHidden is [var next, ..])
                LetThrough(next);
        }
    }

    public void ShowAllAlerts(bool show)
    {
        stackParent.Alpha = show ? 1 : 0;
        stackParent.BlocksRays = show;
    }

    public AlertPreset? GetTopAlertObject() => alertsBeingShown.FirstOrDefault();

    public int GetSiblingPosition(AlertPreset alert) => alertsBeingShown.IndexOf(alert);

    public void MoveAlertToLastPosition(AlertPreset alert) => MoveAlertToPosition(alert, alertsBeingShown.Count);

    public void MoveAlertToPosition(AlertPreset alert, int position)
    {
        if (alertsBeingShown.Remove(alert))
            Insert(alert, Math.Clamp(position, 0, alertsBeingShown.Count));
    }

    /// <summary>Starts the column below the bars, which reach further down at an event.</summary>
    public void RefreshPosition()
    {
        float wantedTop = (HUDController.Instance?.CoveredAbove ?? 0) + GapBelowBars;
        if (wantedTop != top)
            stackParent.At(0, top = wantedTop);
    }

    protected override void OnAttach()
    {
        stackParent.OnRefresh = () =>
        {
            RefreshPosition();
            CloseRanks();
        };
        Owner.AddChild(stackParent.At(0, 0));
        Owner.AddChild(pendingAlertsParent);
    }

    private void CloseRanks()
    {
        float room = LowestEdge - top;
        foreach (AlertPreset alert in alertsBeingShown)
            room -= alert.Size.Y;
        stackParent.Gap = Math.Clamp(room / Math.Max(1, alertsBeingShown.Count - 1), LeastGap, WidestGap);
    }

    private void PromoteWaiting()
    {
        while (!IsHoldingBack && alertsHidden.Count > 0 && alertsBeingShown.Count < MaxStackAlertsAmount)
            LetThrough(alertsHidden[0]);
    }

    private void PutInStack(AlertPreset alert)
    {
        int index = alertsBeingShown.FindIndex(shown => shown.ranking >= alert.ranking);
        Insert(alert, index < 0 ? alertsBeingShown.Count : index);
        alert.SlideIn();
    }

    private void Insert(AlertPreset alert, int index)
    {
        // Banners that are sliding out still take up a place in the column, so the neighbour decides where this one goes.
        alert.SetParent(stackParent);
        alert.MoveToFront();
        if (index < alertsBeingShown.Count)
            alert.SetSiblingIndex(alertsBeingShown[index].SiblingIndex);
        alertsBeingShown.Insert(index, alert);
    }
}
