namespace Greenstack.Game;

/// <summary>Turns its object clockwise by a step each frame, whatever the time scale.</summary>
public sealed class RotateRect : Component
{
    public float speed;

    protected override void OnUpdate() => Owner.Rotation = (Owner.Rotation - speed) % 360;
}
