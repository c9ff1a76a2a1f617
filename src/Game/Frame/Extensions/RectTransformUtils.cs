namespace Greenstack.Game;

/// <summary>Fits widgets to parts of the screen.</summary>
public static class RectTransformUtils
{
    /// <summary>Makes a widget whose parent covers the screen cover <paramref name="screenArea"/>.</summary>
    public static void MatchAnchors(Widget widget, Rect screenArea) =>
        (widget.AnchorMin, widget.AnchorMax) = (screenArea.Min / Screen.Size, screenArea.Max / Screen.Size);
}
