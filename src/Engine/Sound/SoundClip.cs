/*
 * Reads the packaged table of sounds and serves it as a dictionary from name to clip. The first
 * use of All runs ReadTable, and later uses get the same clip objects, so clips from it can be
 * compared by reference.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Greenstack.Engine;

/// <summary>A row of content/sounds/sounds.json. Music loops, effects play once.</summary>
/// <param name="File">Its name in the sounds folder.</param>
/// <param name="Volume">Its level among the others.</param>
public sealed record SoundClip(string File, float Volume = 1, SoundCategory Category = SoundCategory.Effects)
{
    private const string Folder = "sounds";
    private const string TablePath = $"{Folder}/sounds.json";

    private static readonly JsonSerializerOptions TableFormat = new(JsonSerializerDefaults.Web)
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new JsonStringEnumConverter<SoundCategory>() },
    };

    /// <summary>
    /// Lazy also keeps an exception: if the table is missing, later uses throw the same one without
    /// reading again.
    /// </summary>
    private static readonly Lazy<Dictionary<string, SoundClip>> Table = new(ReadTable);

    public static IReadOnlyDictionary<string, SoundClip> All => Table.Value;

    public string Name { get; private init; } = "";

    /// <summary>For <see cref="PackagedFiles"/>.</summary>
    public string Path => $"{Folder}/{File}";

    public bool Loops => Category == SoundCategory.Music;

    private static Dictionary<string, SoundClip> ReadTable()
    {
        byte[] json = PackagedFiles.ReadBytes(TablePath) ?? throw new FileNotFoundException("The sounds are missing.", TablePath);
        Dictionary<string, SoundClip> rows = JsonSerializer.Deserialize<Dictionary<string, SoundClip>>(json, TableFormat) ?? [];
        // Name has a private setter that the JSON reader leaves alone, so the row's key is copied
        // in here.
        return rows.ToDictionary(row => row.Key, row => row.Value with { Name = row.Key });
    }
}
