using Microsoft.Win32;

namespace Greenstack.Desktop;

/// <summary>When the player signs out of Windows or shuts it down, it ends the process without closing the window first.</summary>
internal sealed class SignOutWatch : IDisposable
{
    private readonly SessionEndedEventHandler? handler;

    /// <param name="onEnd">Runs on the thread that made the watch. The process ends soon after it returns.</param>
    public SignOutWatch(Action onEnd)
    {
        if (!OperatingSystem.IsWindows())
            return;
        handler = (_, _) => onEnd();
        SystemEvents.SessionEnded += handler;
    }

    public void Dispose()
    {
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded -= handler;
    }
}
