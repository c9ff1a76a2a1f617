namespace Greenstack.Game;

/// <summary>A long-lived service below the manager root, which drives all of them through one lifecycle.</summary>
public interface IGameManager
{
    /// <summary>Managers are called in ascending order.</summary>
    int ExecutionOrder { get; }

    void OnGamePaused();

    void OnGamePausing();

    void OnGameResuming();

    void OnGameResumed();

    void OnGameQuit();

    /// <summary>The play scene has loaded.</summary>
    void OnBootupCompleted();

    /// <summary>The manager root starts, in the boot scene.</summary>
    void OnBootupStarted();

    /// <summary>Different design data is now in use.</summary>
    void OnConfigReloaded();
}
