using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>
/// While the player drags the window or its edge, Windows holds up the program's loop. Only the calls of
/// a timer still get through.
/// </summary>
internal sealed partial class HeldLoopTimer
{
    private const uint Milliseconds = 15;

    private readonly TimerCall call;

    /// <param name="turn">Called on the window's thread, whether the loop is held or not.</param>
    public HeldLoopTimer(Action turn)
    {
        call = (_, _, _, _) => turn();
        if (OperatingSystem.IsWindows())
            _ = SetTimer(0, 0, Milliseconds, Marshal.GetFunctionPointerForDelegate(call));
    }

    private delegate void TimerCall(nint window, uint message, nint timer, uint time);

    [LibraryImport("user32")]
    private static partial nint SetTimer(nint window, nint timer, uint milliseconds, nint call);
}
