using System.Text.Json;
using System.Text.Json.Serialization;

namespace Greenstack.Services;

/// <summary>The little that the backend reads from a saved game.</summary>
internal sealed class SaveDigest
{
    private static readonly string[] Languages = ["English", "English", "Spanish", "French", "German", "Italian", "Portuguese"];
    private static readonly Lazy<Tables> Design = new(ReadDesign);

    [JsonConverter(typeof(JsonStringEnumConverter))]
    private enum Rarity
    {
        Common,
        Rare,
        Epic,
        Legendary,
    }

    /// <summary>Identifies the game, not the player or the copy.</summary>
    public string? SaveID { get; init; }

    public string? PlayerName { get; init; }

    public string? PlayerAvatar { get; init; }

    public int CurrentLanguage { get; init; }

    public double TimeSpentInGame { get; init; }

    public Dictionary<string, Entry?>? AllStrains { get; init; }

    public Dictionary<string, Entry?>? AllGrowLocationsState { get; init; }

    public List<Entry?>? AllEventCompletedState { get; init; }

    /// <summary>Null for a text that is no saved game.</summary>
    public static SaveDigest? Read(string? state)
    {
        try
        {
            return JsonSerializer.Deserialize<SaveDigest>(state ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Brings a profile up to date. Name and avatar are changed by calls of their own, so they are only
    /// copied if they are missing.
    /// </summary>
    public void CopyTo(PlayerProfile profile)
    {
        if (profile.Name.Length == 0 && PlayerName is { Length: <= PlayerDirectory.LongestName } name)
            profile.Name = name;
        if (profile.Avatar.Length == 0 && PlayerAvatar is { Length: <= PlayerDirectory.LongestAvatar } avatar)
            profile.Avatar = avatar;
        profile.Language = Languages.ElementAtOrDefault(CurrentLanguage) ?? Languages[0];
        profile.HighestLocation = Design.Value.LocationSettings
            .Where(row => AllGrowLocationsState?.GetValueOrDefault(row.LocationId) is { IsUnlocked: true })
            .Where(row => !row.LocationId.StartsWith("event", StringComparison.Ordinal))
            .MaxBy(row => row.Order)?.LocationId ?? profile.HighestLocation;
        profile.Strains = [.. Enumerable.Range(0, 4).Select(rarity => Design.Value.Strains
            .Count(row => (int)row.Rarity == rarity && AllStrains?.GetValueOrDefault(row.Key) is { Level: > 0 }))];
        profile.Trophies = [.. Enumerable.Range(1, 4).Select(tier =>
            AllEventCompletedState?.Count(trophy => trophy?.RewardType == $"Trophy{tier}") ?? 0)];
    }

    private static Tables ReadDesign() =>
        JsonSerializer.Deserialize<Document>(PackagedFiles.ReadText("Config/LocalGameConfig") ?? "{}")?.Settings ?? new([], []);

    /// <summary>A strain, a location or a trophy of the save.</summary>
    internal sealed record Entry(int Level, bool IsUnlocked, [property: JsonPropertyName("rt")] string? RewardType);

    private sealed record Document(Tables? Settings);

    private sealed record Tables(StrainRow[] Strains, LocationRow[] LocationSettings);

    private sealed record StrainRow(string Key, Rarity Rarity);

    private sealed record LocationRow(string LocationId, int Order);
}
