namespace Greenstack.Engine;

public partial class SceneObject
{
    private Vector2 position;
    private Vector2 scale = Vector2.One;
    private float rotation;
    private float cos = 1;
    private float sin;
    private Affine localToWorld;
    private bool isTransformStale = true;

    /// <summary>The place in the parent's space; y grows upwards.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            InvalidateTransform();
        }
    }

    public float X
    {
        get => position.X;
        set => Position = new Vector2(value, position.Y);
    }

    public float Y
    {
        get => position.Y;
        set => Position = new Vector2(position.X, value);
    }

    /// <summary>The rotation relative to the parent, in degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            rotation = value;
            (sin, cos) = MathF.SinCos(MathHelper.ToRadians(value));
            InvalidateTransform();
        }
    }

    /// <summary>The scale relative to the parent; a negative x mirrors.</summary>
    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            InvalidateTransform();
        }
    }

    /// <summary>The same scale along both axes.</summary>
    public float Zoom
    {
        get => scale.Y;
        set => Scale = new Vector2(value);
    }

    public Vector2 WorldPosition
    {
        get => LocalToWorld.Origin;
        set => Position = Parent?.ToLocal(value) ?? value;
    }

    public ref readonly Affine LocalToWorld
    {
        get
        {
            if (isTransformStale)
                RefreshTransform();
            return ref localToWorld;
        }
    }

    public Vector2 ToWorld(Vector2 localPoint) => LocalToWorld.Apply(localPoint);

    public Vector2 ToLocal(Vector2 worldPoint) => LocalToWorld.Inverse().Apply(worldPoint);

    private void RefreshTransform()
    {
        var local = new Affine(new Vector2(cos * scale.X, sin * scale.X), new Vector2(-sin * scale.Y, cos * scale.Y), position);
        localToWorld = Parent is null ? local : Parent.LocalToWorld.Apply(local);
        isTransformStale = false;
    }

    // All children of a stale object are stale already, so moving something that nobody looks at costs a single test.
    private void InvalidateTransform()
    {
        if (isTransformStale)
            return;
        isTransformStale = true;
        foreach (SceneObject child in children)
            child.InvalidateTransform();
    }
}
