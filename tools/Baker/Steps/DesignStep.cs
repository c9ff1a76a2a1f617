using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Baker;

/// <summary>
/// Packs the design tables into the one document that the game reads. A table is a file named after it, or a folder of that
/// name whose files are joined. The design checker, which knows the game, checks what the rows mean.
/// </summary>
internal sealed class DesignStep : IBakeStep
{
    /// <summary>The id is short because players read it out to support.</summary>
    private const int IdLength = 8;

    public string Name => "design";

    public IReadOnlyList<string> Inputs { get; } = ["design/*.jsonc", "design/*/*.jsonc"];

    public void Bake(BakeJob job)
    {
        // Any change gives the document a new id, so that a running game that receives it recalculates what it had
        // derived from the old one.
        string digest = SourceFile.HashOf(string.Concat(job.Inputs.Select(file => file.Hash)));
        var settings = new JsonObject { ["SettingID"] = digest[..IdLength] };
        foreach (SourceFile file in job.Inputs)
        {
            string table = Path.GetFileNameWithoutExtension(file.Path.Split('/')[1]);
            JsonNode part = file.ReadJson<JsonNode>();
            if (!settings.TryAdd(table, part))
                Join(settings[table], part, file);
        }

        job.Write("Config/LocalGameConfig.json", JsonSerializer.SerializeToUtf8Bytes(new JsonObject { ["Settings"] = settings }));
    }

    private static void Join(JsonNode? table, JsonNode part, SourceFile file)
    {
        switch (table, part)
        {
            case (JsonArray rows, JsonArray moreRows):
                foreach (JsonNode? row in moreRows)
                    rows.Add(row?.DeepClone());
                break;
            case (JsonObject entries, JsonObject moreEntries):
                foreach ((string key, JsonNode? entry) in moreEntries)
                {
                    if (!entries.TryAdd(key, entry?.DeepClone()))
                        throw file.Fault($"\"{key}\" already stands in another file of this table.");
                }

                break;
            default:
                throw file.Fault("The files of one table must all be lists, or all be maps.");
        }
    }
}
