namespace Greenstack.Game;

/// <summary>
/// Where a flight starts: a point of the world, a widget or any other scene object converts to it.
/// The world's (0, 0), which is also the default, stands for the middle of the screen.
/// </summary>
public readonly record struct DooberOrigin(Vector2 Point, bool IsOnScreen)
{
    private const float OutOfSight = 40;

    public static DooberOrigin ScreenCenter => new(Screen.Bounds.Center, IsOnScreen: true);

    /// <summary>If the start is far out of sight, the icons come in over the nearest edge.</summary>
    public Vector2 ScreenPoint => Vector2.Clamp(
        IsOnScreen ? Point : Point == Vector2.Zero ? Screen.Bounds.Center : ToScreen(Point),
        new Vector2(-OutOfSight),
        Screen.Size + new Vector2(OutOfSight));

    public static implicit operator DooberOrigin(Vector2 worldPoint) => new(worldPoint, IsOnScreen: false);

    public static implicit operator DooberOrigin(SceneObject source) => new(ScreenPointOf(source), IsOnScreen: true);

    /// <summary>Where an object is seen, whether it stands in the world or on a screen.</summary>
    public static Vector2 ScreenPointOf(SceneObject sceneObject) =>
        sceneObject.FindAbove<Canvas>() is { } canvas
            ? canvas.View.Apply(sceneObject.ToWorld((sceneObject as Widget)?.Rect.Center ?? Vector2.Zero))
            : ToScreen(sceneObject.WorldPosition);

    private static Vector2 ToScreen(Vector2 worldPoint) => Camera.Main?.WorldToScreen(worldPoint) ?? worldPoint;
}
