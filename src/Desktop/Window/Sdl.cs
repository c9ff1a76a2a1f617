/*
 * Binds native SDL functions by entry point, and wraps some private ones in helpers that return
 * rectangles, points or a yes or no. The static constructor installs Resolve before the first
 * import runs, so that each call ends up in one and the same library file. Failures come back as
 * SDL's return codes, not as exceptions, and the helpers turn them into empty or false results.
 * Memory that SDL hands out as a bare pointer belongs to the caller, who gives it back through
 * Free.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>The few functions of SDL, the window library beneath MonoGame, that MonoGame doesn't offer itself.</summary>
internal static partial class Sdl
{
    /// <summary>
    /// This and the next three are bits of what GetWindowFlags returns. Several can be set at once,
    /// so test them with &amp; and not with ==.
    /// </summary>
    public const uint MinimisedFlag = 0x40;
    public const uint MaximisedFlag = 0x80;
    public const uint KeyboardFlag = 0x200;
    public const uint PointerFlag = 0x400;
    public const int TouchScreen = 0;
    public const int FlashUntilFocused = 2;
    public const string Library = "SDL2";

    /// <summary>
    /// The runtime accepts one resolver per assembly and throws at a second, so any further library
    /// needing special treatment has to go through Resolve too.
    /// </summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Resolve);

    /// <summary>
    /// SDL holds a bare function pointer to it, so whoever registers one must keep the delegate in
    /// a field for as long as it is registered.
    /// </summary>
    public delegate int EventWatch(nint userData, in SdlEvent report);

    [LibraryImport(Library, EntryPoint = "SDL_InitSubSystem")]
    public static partial int InitSubsystem(uint subsystem);

    [LibraryImport(Library, EntryPoint = "SDL_GetPreferredLocales")]
    public static partial nint GetPreferredLocales();

    /// <summary>
    /// For pointers from GetPreferredLocales and GetClipboardText. Copy the content out first, as
    /// SdlClipboard.Read does.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_free")]
    public static partial void Free(nint memory);

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(nint watch, nint userData);

    /// <summary>
    /// Both arguments must equal those given to AddEventWatch, or SDL finds nothing to remove.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(nint watch, nint userData);

    [LibraryImport(Library, EntryPoint = "SDL_EventState")]
    public static partial byte SetEventState(SdlEventType type, int isWanted);

    /// <summary>
    /// With 0 for takeInto the event stays in the queue, so MonoGame can still fetch it.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_WaitEventTimeout")]
    public static partial int WaitForEvent(nint takeInto, int milliseconds);

    [LibraryImport(Library, EntryPoint = "SDL_GetTouchDeviceType")]
    public static partial int GetTouchDeviceType(long device);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial uint GetWindowFlags(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowSize")]
    public static partial void GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static partial void SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void MaximiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_FlashWindow")]
    public static partial int FlashWindow(nint window, int operation);

    [LibraryImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static partial void EnableScreenSaver();

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    public static partial nint GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    /// <summary>
    /// Returns nonzero on success, unlike SetClipboardText, where 0 means success. SDL reads the
    /// video driver hint when video starts, so it must be set before that.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessageBox(uint kind, string title, string message, nint window);

    /// <summary>SDL believes that the left button is held, but the system says that it isn't.</summary>
    public static bool HasMissedRelease => (GetMouseState(0, 0) & ~GetGlobalMouseState(0, 0) & SdlEvent.LeftButton) != 0;

    public static void BringBack(nint window)
    {
        RestoreWindow(window);
        RaiseWindow(window);
    }

    /// <summary>The part of each display that task bars and docks leave free, the main display first.</summary>
    public static unsafe Rectangle[] UsableBoundsOfDisplays()
    {
        // SDL reports a failure as a negative count, which becomes an empty array here instead of
        // an exception.
        var displays = new Rectangle[Math.Max(0, CountDisplays())];
        for (int i = 0; i < displays.Length; i++)
        {
            // Pinned, so that the array can't move while SDL writes four integers into it. If the
            // call fails, the entry stays an empty rectangle and the others keep their places.
            fixed (Rectangle* bounds = &displays[i])
                _ = GetDisplayUsableBounds(i, bounds);
        }

        return displays;
    }

    /// <summary>Whether it covers its display, as only full screen does.</summary>
    public static unsafe bool FillsDisplay(nint window, Point size)
    {
        Rectangle display = default;
        // An unknown window gives display -1, for which the bounds fail too, so the answer is
        // false. Only sizes are compared: on a display of 1920 by 1080, a window of 1920 by 1040
        // doesn't count.
        return GetDisplayBounds(GetWindowDisplayIndex(window), &display) == 0 && size == display.Size;
    }

    /// <summary>
    /// The distance from the corner of a window's frame to its inside. On X11 it is zero until the
    /// desktop has framed the window.
    /// </summary>
    public static Point FrameInset(nint window)
    {
        // SDL gives top before left, but a point takes x first: top 31 and left 8 become (8, 31).
        // On failure SDL sets both to zero.
        _ = GetWindowBordersSize(window, out int top, out int left, 0, 0);
        return new Point(left, top);
    }

    /// <summary>
    /// Button n is bit n - 1 of the result, so the left button's number, 1, is also its mask. This
    /// doesn't hold for BackButton, whose number is 4 but whose mask is 8.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetMouseState")]
    private static partial uint GetMouseState(nint x, nint y);

    [LibraryImport(Library, EntryPoint = "SDL_GetGlobalMouseState")]
    private static partial uint GetGlobalMouseState(nint x, nint y);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    private static partial void RestoreWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    private static partial void RaiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetNumVideoDisplays")]
    private static partial int CountDisplays();

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowDisplayIndex")]
    private static partial int GetWindowDisplayIndex(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowBordersSize")]
    private static partial int GetWindowBordersSize(nint window, out int top, out int left, nint bottom, nint right);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayBounds")]
    private static unsafe partial int GetDisplayBounds(int display, void* bounds);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    private static unsafe partial int GetDisplayUsableBounds(int display, void* bounds);

    // It must be the same copy that MonoGame ships and loads, not one that the system happens to have.
    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? searchPath)
    {
        // Zero lets the runtime search as usual, which imports such as user32 and shell32 rely on.
        if (name != Library)
            return 0;
        string file = OperatingSystem.IsWindows() ? "SDL2.dll"
            : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib"
            : "libSDL2-2.0.so.0";
        // Throws if the file can't be found, whereas returning zero would send the runtime looking
        // for another SDL2.
        return NativeLibrary.Load(file, assembly, searchPath);
    }
}
