namespace Greenstack.Game;

/// <summary>A manager: a singleton that lives below the manager root (see <see cref="ManagerRoot"/>) for the whole run.</summary>
public abstract class BaseGameManager<T> : Singleton<T>, IGameManager
    where T : BaseGameManager<T>
{
    /// <summary>The manager, which exists from the boot scene on.</summary>
    public static new T Instance => Required;

    /// <summary>For code that may also run before the manager root is built or while it is torn down.</summary>
    public static T? InstanceOrNull => Singleton<T>.Instance;

    public virtual int ExecutionOrder => Owner.SiblingIndex;

    public virtual void OnBootupStarted()
    {
    }

    public virtual void OnGamePaused()
    {
    }

    public virtual void OnGamePausing()
    {
    }

    public virtual void OnGameResuming()
    {
    }

    public virtual void OnGameResumed()
    {
    }

    public virtual void OnGameQuit()
    {
    }

    public virtual void OnBootupCompleted()
    {
    }

    public virtual void OnConfigReloaded()
    {
    }
}
