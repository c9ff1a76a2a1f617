/*
 * Holds the margins of stretching sprites and builds their index entries from them. The
 * constructor checks that the names belong to sprites but keeps the rows as raw JSON. The cells
 * are checked only when Describe asks for that sprite.
 */
using System.Text.Json;
using Greenstack.Engine;

namespace Greenstack.Baker;

/// <summary>
/// The margins that the authors have given to sprites that stretch. A name without a folder means a sprite next to the table.
/// </summary>
internal sealed class SliceTable
{
    public const string Path = "art/sprites/ui/slices.json";

    private readonly Dictionary<string, JsonElement> rows = [];

    public SliceTable(SourceFile file, Predicate<string> isSprite)
    {
        foreach ((string key, JsonElement row) in file.ReadJson<Dictionary<string, JsonElement>>())
        {
            // Such rows are skipped before their key is checked, so the key needn't name a sprite.
            if (row.ValueKind != JsonValueKind.Object)
                continue;
            string name = key.Contains('/') ? key : $"ui/{key}";
            rows[name] = isSprite(name) ? row : throw file.Fault($"There is no sprite '{name}'.");
        }
    }

    /// <summary>
    /// A missing slice stays null, while a missing bleed or pad becomes zero on all sides.
    /// </summary>
    public SpriteIndex.Entry Describe(string name, SpriteIndex.Sides bounds) =>
        new(name, bounds, Read(name, "slice"), Read(name, "bleed") ?? default, Read(name, "pad") ?? default);

    /// <summary>
    /// Null means that the row or column is absent; a cell that holds a JSON null is a fault.
    /// </summary>
    private SpriteIndex.Sides? Read(string name, string column)
    {
        if (!rows.TryGetValue(name, out JsonElement row) || !row.TryGetProperty(column, out JsonElement cell))
            return null;
        if (cell.ValueKind != JsonValueKind.Array
            || cell.GetArrayLength() != 4
            || cell.EnumerateArray().Any(side => side.ValueKind != JsonValueKind.Number))
        {
            throw new ContentException(Path, $"The {column} of '{name}' must be four numbers.");
        }

        return new SpriteIndex.Sides(cell[0].GetSingle(), cell[1].GetSingle(), cell[2].GetSingle(), cell[3].GetSingle());
    }
}
