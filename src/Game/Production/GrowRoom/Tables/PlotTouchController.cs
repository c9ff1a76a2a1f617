namespace Greenstack.Game;

/// <summary>A touch on a table helps its workers or, while the manager's ability allows it, those of the whole room.</summary>
public sealed class PlotTouchController(PlotComponent plot) : WorkerTouchArea
{
    protected override double Clock => FrameTime.Now;

    /// <summary>The dust sheet does what the table's button does.</summary>
    public override void Tapped(Touch touch) => plot.PBB.ButtonClicked();

    protected override void OnAttach() => AddTouchArea(TableLayout.Area);

    protected override void Help()
    {
        bool isSuperTap = plot.Group.ActiveManager?.Setting?.HasBoostType(BoosterTypes.SuperTap) ?? false;
        if (isSuperTap)
        {
            foreach (PlotComponent neighbour in plot.Group.PlotComponents)
                neighbour.TapWorkers();
        }

        if (isSuperTap || plot.TapWorkers())
            SoundManager.Play("Swipe-Plant-Collect");
        else
            Knock();
        if (isSuperTap || plot.IsAssigned)
            GameEvents.Trigger_TapBudCreated(plot);
    }
}
