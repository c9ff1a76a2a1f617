namespace Greenstack.Game;

/// <summary>Tells where its object is on the screen, and keeps it at a point there unless it is only supposed to read.</summary>
public sealed class ScreenPositionInspector : Component
{
    public Vector2 ScreenPosition { get; private set; }

    public Vector2 ScreenPositionSet { get; set; }

    public bool ReadOnly { get; set; } = true;

    protected override void OnStart() => ScreenPositionSet = Camera.Main?.WorldToScreen(Owner.WorldPosition) ?? default;

    protected override void OnUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        ScreenPosition = camera.WorldToScreen(Owner.WorldPosition);
        if (!ReadOnly && ScreenPosition != ScreenPositionSet)
            Owner.WorldPosition = camera.ScreenToWorld(ScreenPositionSet);
    }
}
