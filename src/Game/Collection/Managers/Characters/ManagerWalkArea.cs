namespace Greenstack.Game;

/// <summary>Where a room's manager stands while the ability is running. Its object is placed where the feet are.</summary>
/// <param name="personZoom">How large people are in that room.</param>
public sealed class ManagerWalkArea(float personZoom) : Component
{
    /// <summary>In front of the rooms, behind the lift.</summary>
    public const int Order = CartRail.RailOrder - 1;

    private readonly BoxCollider floor = new() { Size = new Vector2(24, 4) };

    public float PersonZoom => personZoom;

    public Vector2 RandomPointInside() => floor.RandomPointInside();

    protected override void OnAttach() => Owner.Add(floor);
}
