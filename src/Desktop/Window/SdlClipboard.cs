using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>The system's clipboard.</summary>
internal sealed class SdlClipboard : IClipboard
{
    /// <summary>More than fits into any field.</summary>
    private const int LongestPaste = 4000;

    /// <summary>The beginning of its text, without spaces around it.</summary>
    public static string Read()
    {
        nint memory = Sdl.GetClipboardText();
        string text = Marshal.PtrToStringUTF8(memory)?.Trim() ?? "";
        Sdl.Free(memory);
        return text[..Math.Min(text.Length, LongestPaste)];
    }

    public bool Copy(string text) => Sdl.SetClipboardText(text) == 0;
}
