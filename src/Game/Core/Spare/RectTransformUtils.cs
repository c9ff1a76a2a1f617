namespace Greenstack.Game;

/// <summary>Fits widgets to parts of the screen.</summary>
public static class RectTransformUtils
{
    /// <summary>Makes a widget whose parent covers the screen cover <paramref name="screenArea"/>.</summary>
    public static void MatchAnchors(Widget widget, Rect screenArea)
    {
        widget.AnchorMin = screenArea.Min / Screen.Size;
        widget.AnchorMax = screenArea.Max / Screen.Size;
    }
}
