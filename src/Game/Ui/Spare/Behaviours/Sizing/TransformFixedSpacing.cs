namespace Greenstack.Game;

/// <summary>Places its children at fixed distances. An axis whose distance isn't positive is left alone.</summary>
public sealed class TransformFixedSpacing : Component
{
    public Vector2 Spacing { get; set; }

    /// <summary>When false, an inactive child shares its place with the next active one.</summary>
    public bool IncludeInactive { get; set; }

    public bool RefreshPerFrame { get; set; }

    public void Refresh()
    {
        int slot = 0;
        foreach (SceneObject child in Owner.Children)
        {
            child.Position = new Vector2(Spacing.X > 0 ? Spacing.X * slot : child.X, Spacing.Y > 0 ? Spacing.Y * slot : child.Y);

            // The child's own switch, so that a branch can be laid out before it joins the scene.
            if (IncludeInactive || child.Active)
                slot++;
        }
    }

    protected override void OnStart() => Refresh();

    protected override void OnUpdate()
    {
        if (RefreshPerFrame)
            Refresh();
    }
}
