namespace Greenstack.Game;

/// <summary>Conversions between widgets and the world.</summary>
public static class QuendleUIExtensions
{
    public static Vector2 GetWorldPositionFromRectTransform(this Widget widget) => widget.ToWorld(widget.Rect.Center);

    /// <summary>
    /// Where an object of the world appears on the canvas of <paramref name="widget"/>, from that canvas's centre.
    /// </summary>
    public static Vector2 GetAnchorPositionFromWorld(this SceneObject worldNode, Widget widget)
    {
        Vector2 viewport = Camera.Main?.WorldToViewport(worldNode.WorldPosition) ?? worldNode.WorldPosition / Screen.Size;
        return (viewport - Anchor.Center) * (widget.FindAbove<Canvas>()?.Size ?? Screen.Size);
    }

    public static void CenterToItem(this ScrollView view, Widget item) => view.ScrollTo(item);

    /// <summary>Lets a stretched bar reach from its left anchor to this share of its parent.</summary>
    public static void SetProgress(this Widget bar, float percentage) => bar.AnchorMax = bar.AnchorMax with { X = percentage };
}
