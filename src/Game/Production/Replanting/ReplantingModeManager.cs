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

    /// <summary>The player's way in and out, which is heard.</summary>
    public void Toggle()
    {
        IsReplanting = !IsReplanting;
        SoundManager.Play(IsReplanting ? "Pop-In" : "Pop-Out");
    }

    // A play scene that is built anew, as after restoring a save, knows nothing of the mode.
    public override void OnBootupStarted() => mIsReplanting = false;

    // A renovated shop has to be planted, and the mode hides the prices of empty tables.
    protected override void OnStart() => Listen(GameEvents.OnPrestige, _ => IsReplanting = false);
}
