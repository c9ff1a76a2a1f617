namespace Greenstack.Game;

/// <summary>A touch on the room around the tables, on its header or on its lift shaft helps all of its workers.</summary>
public sealed class GrowRoomTouchController(PlotGroupComponent group) : WorkerTouchArea
{
    protected override double Clock => FrameTime.RealNow;

    protected override void OnAttach()
    {
        AddTouchArea(Rect.FromEdges(ShopLayout.Left, 0, TableLayout.Area.Left, group.Height));
        AddTouchArea(TableLayout.Area with { Y = group.Header.Y, Height = ShopLayout.HeaderHeight });
    }

    protected override void Help()
    {
        foreach (PlotComponent plot in group.PlotComponents)
            plot.TapWorkers();
        Knock();
    }
}
