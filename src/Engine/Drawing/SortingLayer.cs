namespace Greenstack.Engine;

/// <summary>The coarse order of drawing, from back to front.</summary>
public enum SortingLayer
{
    Background = -1,
    Default = 0,
    Foreground,
    WorldUi,
    Hud,
    Popup,
    Overlay,
}
