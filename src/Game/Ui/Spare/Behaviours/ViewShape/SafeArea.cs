namespace Greenstack.Game;

/// <summary>Keeps its widget clear of what covers the edges of the view, where anything does.</summary>
public sealed class SafeArea : WidgetBehaviour
{
    protected override void OnWake()
    {
        if (DeviceStateManager.RequiresSafeArea())
            RectTransformUtils.MatchAnchors(Widget, DeviceStateManager.SafeArea);
    }
}
