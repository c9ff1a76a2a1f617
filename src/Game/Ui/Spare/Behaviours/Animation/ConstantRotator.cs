namespace Greenstack.Game;

/// <summary>Turns its object evenly.</summary>
public sealed class ConstantRotator : Component
{
    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Speed { get; set; }

    protected override void OnUpdate() => Owner.Rotation = (Owner.Rotation + (Speed * FrameTime.Delta)) % 360;
}
