namespace Greenstack.Engine;

/// <summary>A scene object or component, which may be removed while others still refer to it.</summary>
public interface IRemovable
{
    /// <summary>False once it has been removed. One that will be removed at the end of the frame is still alive.</summary>
    bool IsAlive { get; }

    /// <summary>Removes it before this call returns, and runs its disable and destroy handlers.</summary>
    void DestroyNow();
}
