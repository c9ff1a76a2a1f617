using System.Globalization;
using System.Text.Json;

namespace Greenstack.Services;

/// <summary>What the backend says to a player, in the language of their last save.</summary>
internal static class BackendTexts
{
    private static readonly JsonSerializerOptions Options = new() { AllowTrailingCommas = true };

    public static string For(PlayerProfile player, string key, params object[] values)
    {
        string json = PackagedFiles.ReadText($"texts/{player.Language}.json") ?? "{}";
        string pattern = JsonSerializer.Deserialize<Dictionary<string, string>>(json, Options)?.GetValueOrDefault(key) ?? key;
        return string.Format(CultureInfo.InvariantCulture, pattern, values);
    }
}
