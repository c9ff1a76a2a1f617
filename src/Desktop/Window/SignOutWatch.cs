using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Greenstack.Desktop;

/// <summary>
/// Signing out of Windows, or shutting it down, ends the process without closing its window. This asks the game to close, and
/// keeps Windows waiting until the watch is disposed, which happens after the game has saved.
/// </summary>
internal sealed class SignOutWatch : IDisposable
{
    /// <summary>Windows itself waits for about five seconds.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(4);

    private readonly ManualResetEventSlim hasClosed = new();
    private readonly SessionEndedEventHandler handler;

    public SignOutWatch(Action requestClose)
    {
        handler = (_, _) =>
        {
            requestClose();
            hasClosed.Wait(LongestWait);
        };

        // The first listener decides on which thread the event is raised. Here it gets a thread of its own, which may wait.
        if (OperatingSystem.IsWindows())
            Task.Run(Listen).Wait();
    }

    public void Dispose()
    {
        hasClosed.Set();
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded -= handler;
    }

    [SupportedOSPlatform("windows")]
    private void Listen() => SystemEvents.SessionEnded += handler;
}
