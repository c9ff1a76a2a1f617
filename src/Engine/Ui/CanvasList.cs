namespace Greenstack.Engine;

/// <summary>The active canvases of a world, which are refreshed and laid out once a frame.</summary>
internal sealed class CanvasList
{
    private readonly List<Canvas> canvases = [];
    private readonly List<Canvas> due = [];

    public void Add(Canvas canvas) => canvases.Add(canvas);

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    public void Refresh(World world)
    {
        Affine view = Camera.Main?.WorldToScreenTransform ?? Affine.Identity;

        // A widget's question may switch canvases on and off.
        due.Clear();
        due.AddRange(canvases);
        foreach (Canvas canvas in due)
        {
            try
            {
                if (canvas.IsActiveInScene && canvas.IsInSight(view) && canvas.Outermost == canvas)
                    Widget.RefreshBranch(canvas);
            }
            catch (Exception fault) when (world.Survives(fault))
            {
            }
        }
    }
}
