namespace Greenstack.Services;

/// <summary>Stops listening when it is disposed.</summary>
internal sealed class Subscription(Action end) : IDisposable
{
    public void Dispose() => end();
}
