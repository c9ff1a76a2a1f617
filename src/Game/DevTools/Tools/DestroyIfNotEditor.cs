namespace Greenstack.Game;

/// <summary>Marks scaffolding: its object never appears in a running game.</summary>
public sealed class DestroyIfNotEditor : Component
{
    protected override void OnWake() => Owner.DestroyNow();
}
