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

    /// <summary>The English name of the most wanted language that the game speaks, or "Unknown" if there is none.</summary>
    public static string Name
    {
        get
        {
            nint locales = Sdl.GetPreferredLocales();
            string? code = CodesIn(locales).FirstOrDefault(ByCode.ContainsKey);
            Sdl.Free(locales);
            return code is null ? "Unknown" : $"{ByCode[code]}";
        }
    }

    /// <param name="locales">Pairs of C strings, language and country, the most wanted first. A null ends the list.</param>
    private static IEnumerable<string> CodesIn(nint locales)
    {
        for (; locales != 0 && Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(locales)) is { } code; locales += 2 * nint.Size)
            yield return code;
    }
}
