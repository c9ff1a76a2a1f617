namespace Greenstack.Services;

/// <summary>Ends a listening when it is disposed.</summary>
internal sealed class Subscription(Action end) : IDisposable
{
    public void Dispose() => end();
}
