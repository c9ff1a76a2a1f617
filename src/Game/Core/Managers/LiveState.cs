namespace Greenstack.Game;

/// <summary>The player's live record, for the two base classes and for code that derives from neither.</summary>
public static class LiveState
{
    /// <summary>Null until the manager root has started, and again while the game reboots.</summary>
    public static GameState? OrNull => GameStateManager.InstanceOrNull is null ? null : GameStateManager.StateOrNull;

    public static GameState Required =>
        GameStateManager.StateOrNull ?? throw new InvalidOperationException("The player's state is not loaded yet.");
}
