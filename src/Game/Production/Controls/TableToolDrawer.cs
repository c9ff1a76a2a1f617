namespace Greenstack.Game;

/// <summary>
/// Covers the screen, and has tools for the tables at its left edge. They slide in while a planted table is in view.
/// </summary>
public sealed class TableToolDrawer : Widget
{
    private const float SlideSeconds = 0.2f;
    private const float SlideWay = 80;

    /// <summary>Enough of the lowest table to see its button.</summary>
    private const float LeastView = 110;

    private float openness;

    public TableToolDrawer() => this.Stretch().ShownWhen(() => openness > 0 || IsWanted);

    private static bool IsWanted =>
        !ReplantingModeManager.Instance.IsReplanting
        && GameScene.Instance?.Camera.View.Top > ShopLayout.GrowRoomY + LeastView + HUDController.Required.CoveredAbove
        && LiveState.Required.CurrentLocationState.AssignedPlotCount > 0;

    protected override void Poll()
    {
        bool isWanted = IsWanted;
        openness = Math.Clamp(openness + ((isWanted ? 1 : -1) * (float)FrameTime.UnscaledDelta / SlideSeconds), 0, 1);
        Offset = new Vector2(SlideWay * (Ease.OutCubic.At(openness) - 1), 0);
        BlocksRays = isWanted;
    }
}
