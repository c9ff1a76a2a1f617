namespace Greenstack.Game;

/// <summary>Geometry for areas; their random points come from <see cref="BoxCollider.RandomPointInside"/>.</summary>
public static class QuendleBoxCollider2DExtensionsExtensions
{
    public static Vector2 RotatePointAroundPivot(Vector2 point, Vector2 pivot, float degrees) =>
        Affine.At(pivot, degrees).Apply(point - pivot);
}
