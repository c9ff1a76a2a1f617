namespace Greenstack.Game;

/// <summary>Lets its object survive scene loads.</summary>
public sealed class KeepAcrossScenes : Component
{
    protected override void OnWake() => Owner.World.Scenes.KeepAcrossScenes(Owner);
}
