namespace Greenstack.Engine;

/// <summary>A scene object or component: something that references may outlive.</summary>
public interface IRemovable
{
    /// <summary>False once it has been removed. One that only waits for the end of the frame is still alive.</summary>
    bool IsAlive { get; }

    /// <summary>Removes it inside this call, its disable and destroy handlers included.</summary>
    void DestroyNow();
}
