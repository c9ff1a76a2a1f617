namespace Greenstack.Engine;

/// <summary>Looks at the world from its object's position, without perspective. The one enabled last is in use.</summary>
public sealed class Camera : Component
{
    public static Camera? Main => World.Shared<Stack>().Cameras is [.., Camera last] ? last : null;

    /// <summary>Half the height of what is seen, in world units.</summary>
    public float OrthographicSize { get; set; } = Screen.Height / 2;

    /// <summary>Nothing below this is drawn: for when something covers it completely.</summary>
    public (SortingLayer Layer, int Order)? LowestDrawn { get; set; }

    /// <summary>The part of the world that is seen.</summary>
    public Rect View => Rect.Around(Owner.WorldPosition, Screen.Size / Magnification);

    public Affine WorldToScreenTransform =>
        new(Vector2.UnitX * Magnification, Vector2.UnitY * Magnification, -View.Min * Magnification);

    private float Magnification => Screen.Height / (2 * OrthographicSize);

    public Vector2 WorldToScreen(Vector2 point) => (point - View.Min) * Magnification;

    public Vector2 ScreenToWorld(Vector2 point) => View.Min + (point / Magnification);

    /// <summary>The viewport runs from (0, 0) at the lower left to (1, 1) at the upper right.</summary>
    public Vector2 WorldToViewport(Vector2 point) => WorldToScreen(point) / Screen.Size;

    public Vector2 ViewportToWorld(Vector2 point) => ScreenToWorld(point * Screen.Size);

    protected override void OnEnable() => World.Shared<Stack>().Cameras.Add(this);

    protected override void OnDisable() => World.Shared<Stack>().Cameras.Remove(this);

    private sealed class Stack
    {
        public List<Camera> Cameras { get; } = [];
    }
}
