using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>
/// When the X server goes away, for example at a log-out, its library ends the process from within whatever call noticed it,
/// without running any "finally". Its handler for that is the game's last chance to save.
/// </summary>
internal sealed unsafe class DisplayLossWatch : IDisposable
{
    private readonly delegate* unmanaged<nint, nint> setHandler;
    private readonly nint formerHandler;

    /// <summary>Kept here, since the library's pointer to it doesn't keep it alive.</summary>
    private readonly Handler handler;

    /// <param name="onLoss">Runs only on the thread that made the watch. The process ends when it returns.</param>
    public DisplayLossWatch(Action onLoss)
    {
        int thread = Environment.CurrentManagedThreadId;
        handler = _ =>
        {
            if (Environment.CurrentManagedThreadId == thread)
                onLoss();
            return 0;
        };

        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out nint library))
            return;
        setHandler = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(library, "XSetIOErrorHandler");
        formerHandler = setHandler(Marshal.GetFunctionPointerForDelegate(handler));
    }

    private delegate int Handler(nint display);

    public void Dispose()
    {
        if (setHandler is not null)
            _ = setHandler(formerHandler);
    }
}
