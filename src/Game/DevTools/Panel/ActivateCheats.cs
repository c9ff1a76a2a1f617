namespace Greenstack.Game;

/// <summary>Lets its button put the cheats away.</summary>
public sealed class ActivateCheats(SceneObject cheatsMenu) : Component
{
    protected override void OnWake() => ((Button)Owner).Clicked += () => cheatsMenu.Active = false;
}
