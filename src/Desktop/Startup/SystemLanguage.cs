using System.Runtime.InteropServices;
using Greenstack.Game;

namespace Greenstack.Desktop;

/// <summary>The language of the player's system. The program runs without culture data, so it asks SDL.</summary>
internal static class SystemLanguage
{
    public static readonly Dictionary<string, SupportedLanguage> ByCode = new()
    {
        ["en"] = SupportedLanguage.English,
        ["es"] = SupportedLanguage.Spanish,
        ["fr"] = SupportedLanguage.French,
        ["de"] = SupportedLanguage.German,
        ["it"] = SupportedLanguage.Italian,
        ["pt"] = SupportedLanguage.Portuguese,
    };

    /// <summary>The language's English name, or "Unknown" if the game doesn't speak it.</summary>
    public static string Name =>
        ByCode.TryGetValue(PreferredCode() ?? "", out SupportedLanguage language) ? $"{language}" : "Unknown";

    private static string? PreferredCode()
    {
        // A list of (language, country) pairs of C strings, the most wanted first.
        nint locales = Sdl.GetPreferredLocales();
        string? code = locales == 0 ? null : Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(locales));
        Sdl.Free(locales);
        return code;
    }
}
