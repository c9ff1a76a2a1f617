using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>Hands every event of the window to <see cref="WindowInput"/> as MonoGame fetches it.</summary>
internal sealed class SdlEventWatch
{
    private readonly WindowInput input;
    private readonly Sdl.EventWatch watch;

    public SdlEventWatch(WindowInput input)
    {
        this.input = input;
        watch = OnEvent;
        Sdl.AddEventWatch(Marshal.GetFunctionPointerForDelegate(watch), 0);
    }

    private int OnEvent(nint userData, in SdlEvent report)
    {
        // A touch pad reports fingers too, but they only move the mouse and touch nothing in the window.
        if (report.Type != SdlEventType.FingerDown || Sdl.GetTouchDeviceType(report.TouchDevice) == Sdl.TouchScreen)
            input.Take(report);
        return 0;
    }
}
