using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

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
            _ = OperatingSystem.IsWindows()
                ? ShowOnWindows(0, text, title, kind)
                : Sdl.ShowMessageBox(kind, title, BreakIntoLines(text), 0);
        }
        catch (DllNotFoundException)
        {
            // Then the sentence only goes to the error output.
        }
    }

    /// <summary>SDL's own box is as wide as its longest line.</summary>
    private static string BreakIntoLines(string text) => Regex.Replace(text, "(.{1,70})( |$)", "$1\n").TrimEnd();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint window, string text, string title, uint kind);
}
