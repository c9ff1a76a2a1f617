namespace Greenstack.Game;

/// <summary>Shows another object exactly while its own is shown.</summary>
public sealed class CopyActiveFromObject(SceneObject child) : Component
{
    protected override void OnEnable() => child.Active = true;

    protected override void OnUpdate() => child.Active = true;

    protected override void OnDisable() => child.Active = false;
}
