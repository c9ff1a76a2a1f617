namespace Greenstack.Game;

/// <summary>Holds its object at a point of a camera's view.</summary>
public sealed class ScreenPointAnchor : Component
{
    public Vector2 ViewportPosition { get; set; }

    /// <summary>The main camera unless set.</summary>
    public Camera? Camera { get; set; }

    protected override void OnLateUpdate()
    {
        Camera = Camera.OrNull() ?? Camera.Main;
        if (Camera is not null)
            Owner.WorldPosition = Camera.ViewportToWorld(ViewportPosition);
    }
}
