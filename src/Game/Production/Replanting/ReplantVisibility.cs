namespace Greenstack.Game;

/// <summary>Switches its object off for as long as the player is replanting.</summary>
public class ReplantVisibility : BaseComponent
{
    // This can't wait for OnStart, which isn't called while the object, or one above it, is switched off.
    protected override void OnAttach()
    {
        Listen(GameEvents.OnReplantingModeChanged, isReplanting => Owner.Active = !isReplanting);
        Owner.Active = !ReplantingModeManager.Instance.IsReplanting;
    }
}
