namespace Greenstack.Game;

/// <summary>
/// While one is in the scene, the view's shape decides whether <see cref="TabletVariant"/>s take their wide form.
/// </summary>
public sealed class TabletResolution : Component
{
    private const float TallestTablet = 1.36f;

    public static TabletResolution? Instance => World.Find<TabletResolution>().OrNull();

    public bool IsTablet => IsTabletShape(Screen.Size);

    public static bool IsTabletShape(Vector2 size) => size.Y / size.X < TallestTablet;

    protected override void OnWake() => World.Provide(this);
}
