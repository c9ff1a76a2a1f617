using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>The language of the player's system. The program runs without culture data, so it asks SDL.</summary>
internal static class SystemLanguage
{
    /// <summary>Its English name; "Unknown" for one that the game has no name for.</summary>
    public static string Name => PreferredCode() switch
    {
        "en" => "English",
        "es" => "Spanish",
        "fr" => "French",
        "de" => "German",
        "it" => "Italian",
        "pt" => "Portuguese",
        _ => "Unknown",
    };

    private static string? PreferredCode()
    {
        // A list of (language, country) pairs of C strings, the most wanted first.
        nint locales = Sdl.GetPreferredLocales();
        string? code = locales == 0 ? null : Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(locales));
        Sdl.Free(locales);
        return code;
    }
}
