namespace Greenstack.Engine;

/// <summary>The links to the game that are opened on this device.</summary>
public interface IDynamicLinks
{
    /// <summary>
    /// The listener also hears the links that came before it, and is called on any thread until it is disposed.
    /// </summary>
    IDisposable Listen(Action<string> listener);
}
