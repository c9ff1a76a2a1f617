namespace Greenstack.Game;

/// <summary>Keeps its widget in one of two places, depending on whether another object is shown.</summary>
/// <param name="normalPos">
/// The widget takes this one's place while <paramref name="target"/> is active. Both places must be siblings of the widget.
/// </param>
public sealed class MoveGoalObjs(Widget normalPos, Widget movedPos, SceneObject target) : Component
{
    protected override void OnUpdate()
    {
        if (Owner is not Widget own || !normalPos.IsAlive || !movedPos.IsAlive || !target.IsAlive)
            return;
        Widget place = target.Active ? normalPos : movedPos;
        own.AnchorMin = place.AnchorMin;
        own.AnchorMax = place.AnchorMax;
        own.Handle = place.Handle;
        own.AnchoredPosition = place.AnchoredPosition;
        own.Margin = place.Margin;
        own.Width = place.Width;
        own.Height = place.Height;
    }
}
