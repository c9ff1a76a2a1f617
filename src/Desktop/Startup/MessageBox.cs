using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>A box with a sentence, for players who started the game from an icon.</summary>
internal static partial class MessageBox
{
    // Windows and SDL use the same numbers.
    public const uint Error = 0x10;
    public const uint Information = 0x40;

    /// <summary>Windows has a box of its own, which works even if the game's libraries are what is missing.</summary>
    public static void Show(uint kind, string title, string text)
    {
        try
        {
            _ = OperatingSystem.IsWindows() ? ShowOnWindows(0, text, title, kind) : Sdl.ShowMessageBox(kind, title, text, 0);
        }
        catch (DllNotFoundException)
        {
            // Then the sentence only goes to the error output.
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint window, string text, string title, uint kind);
}
