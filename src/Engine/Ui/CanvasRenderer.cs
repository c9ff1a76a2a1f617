/*
 * Registers its canvas for the frame's refresh while enabled, caches that canvas's outermost one,
 * and hands drawing back to it.
 */
namespace Greenstack.Engine;

/// <summary>A canvas's place among the renderers.</summary>
internal sealed class CanvasRenderer(Canvas canvas) : Renderer
{
    public Canvas Canvas => canvas;

    public override void Draw(DrawList list) => canvas.DrawAll(list);

    internal override void OnMovedInTree()
    {
        base.OnMovedInTree();
        NoteSurroundings();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        NoteSurroundings();
        World.Shared<CanvasList>().Add(canvas);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        World.Shared<CanvasList>().Remove(canvas);
    }

    /// <summary>
    /// Searches above the outermost canvas, so a group between nested canvases is passed over.
    /// </summary>
    private protected override RenderQueue? FindQueue() => canvas.FindOutermost().Parent?.FindAbove<SortingGroup>()?.Members;

    /// <summary>
    /// If stale, CanvasList.Refresh could skip this branch or refresh it twice.
    /// </summary>
    private void NoteSurroundings() => canvas.Outermost = canvas.FindOutermost();
}
