namespace Greenstack.Game;

/// <summary>Keeps a frame, by default the first child, at an offset in world units from its object.</summary>
public sealed class TransformFrame : Component
{
    public SceneObject? m_frame;
    public float xOffset;
    public float yOffset;

    protected override void OnUpdate()
    {
        m_frame = m_frame.OrNull() ?? (Owner.Children is [var first, ..] ? first : null);
        m_frame?.WorldPosition = Owner.WorldPosition + new Vector2(xOffset, yOffset);
    }
}
