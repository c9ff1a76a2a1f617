using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>
/// When the X server goes away, for example at a log-out, its library ends the process from within whatever call noticed it,
/// without running any "finally". Its handler for that is the game's last chance to save. The library would also end the
/// process whenever the server refuses a request, so those are only logged.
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
        var setRefusalHandler = (delegate* unmanaged<delegate* unmanaged<nint, Refusal*, int>, nint>)
            NativeLibrary.GetExport(library, "XSetErrorHandler");
        _ = setRefusalHandler(&LogRefusal);
        setHandler = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(library, "XSetIOErrorHandler");
        formerHandler = setHandler(Marshal.GetFunctionPointerForDelegate(handler));
    }

    private delegate int Handler(nint display);

    public void Dispose()
    {
        if (setHandler is not null)
            _ = setHandler(formerHandler);
    }

    /// <summary>SDL notices by itself what it can't do without, such as an OpenGL driver.</summary>
    [UnmanagedCallersOnly]
    private static int LogRefusal(nint display, Refusal* refusal)
    {
        Log.Warning($"The X server refused request {refusal->Request}.{refusal->Part} with error {refusal->Code}.");
        return 0;
    }

    /// <summary>The part of XErrorEvent that tells what went wrong.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private readonly struct Refusal
    {
        [FieldOffset(32)] public readonly byte Code;
        [FieldOffset(33)] public readonly byte Request;
        [FieldOffset(34)] public readonly byte Part;
    }
}
