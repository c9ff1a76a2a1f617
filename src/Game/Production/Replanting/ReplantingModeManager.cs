namespace Greenstack.Game;

/// <summary>Whether the player is changing what grows on the tables. The game always starts outside the mode.</summary>
public sealed class ReplantingModeManager : BaseGameManager<ReplantingModeManager>
{
    private bool mIsReplanting;

    public bool IsReplanting
    {
        get => mIsReplanting;
        set
        {
            mIsReplanting = value;
            GameEvents.Trigger_ReplantingModeChanged(value);
        }
    }

    /// <summary>For the player's own way into the mode and out of it, with a sound.</summary>
    public void Toggle()
    {
        IsReplanting = !IsReplanting;
        SoundManager.Play(IsReplanting ? "Pop-In" : "Pop-Out");
    }

    // A play scene that is built again, for example after restoring a save, doesn't know about the mode.
    public override void OnBootupStarted() => mIsReplanting = false;

    // A renovated shop has to be planted, and the mode hides the prices of empty tables.
    protected override void OnStart() => Listen(GameEvents.OnPrestige, _ => IsReplanting = false);
}
