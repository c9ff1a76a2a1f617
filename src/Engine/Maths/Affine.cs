using System.Runtime.CompilerServices;

namespace Greenstack.Engine;

/// <summary>A placement in the plane: where the two unit axes and the origin end up.</summary>
public readonly record struct Affine(Vector2 AxisX, Vector2 AxisY, Vector2 Origin)
{
    public static Affine Identity => new(Vector2.UnitX, Vector2.UnitY, Vector2.Zero);

    /// <summary>Scaled, then turned counter-clockwise, then moved to <paramref name="origin"/>.</summary>
    public static Affine At(Vector2 origin, float degrees = 0, float zoom = 1)
    {
        (float sin, float cos) = MathF.SinCos(MathHelper.ToRadians(degrees));
        return new Affine(new Vector2(cos, sin) * zoom, new Vector2(-sin, cos) * zoom, origin);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 Apply(Vector2 point) => new(
        (AxisX.X * point.X) + (AxisY.X * point.Y) + Origin.X,
        (AxisX.Y * point.X) + (AxisY.Y * point.Y) + Origin.Y);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 ApplyToDirection(Vector2 direction) => new(
        (AxisX.X * direction.X) + (AxisY.X * direction.Y),
        (AxisX.Y * direction.X) + (AxisY.Y * direction.Y));

    /// <summary>First <paramref name="inner"/>, then this.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Affine Apply(in Affine inner) =>
        new(ApplyToDirection(inner.AxisX), ApplyToDirection(inner.AxisY), Apply(inner.Origin));

    /// <summary>The smallest upright rectangle around the placed <paramref name="rect"/>.</summary>
    public Rect Apply(in Rect rect)
    {
        float width = (MathF.Abs(AxisX.X) * rect.Width) + (MathF.Abs(AxisY.X) * rect.Height);
        float height = (MathF.Abs(AxisX.Y) * rect.Width) + (MathF.Abs(AxisY.Y) * rect.Height);
        return Rect.Around(Apply(rect.Center), new Vector2(width, height));
    }

    /// <summary>A placement that is squashed flat has no inverse; what is returned sends every point to the origin.</summary>
    public Affine Inverse()
    {
        float determinant = (AxisX.X * AxisY.Y) - (AxisY.X * AxisX.Y);
        if (determinant == 0)
            return default;
        var turned = new Affine(
            new Vector2(AxisY.Y, -AxisX.Y) / determinant, new Vector2(-AxisY.X, AxisX.X) / determinant, Vector2.Zero);
        return turned with { Origin = -turned.ApplyToDirection(Origin) };
    }
}
