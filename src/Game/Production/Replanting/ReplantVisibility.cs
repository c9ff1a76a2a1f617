namespace Greenstack.Game;

/// <summary>Switches its object off for as long as the player is replanting.</summary>
public class ReplantVisibility : BaseComponent
{
    // From the attaching on, because an object that is switched off, or below one, doesn't start.
    protected override void OnAttach()
    {
        Listen(GameEvents.OnReplantingModeChanged, isReplanting => Owner.Active = !isReplanting);
        Owner.Active = !ReplantingModeManager.Instance.IsReplanting;
    }
}
