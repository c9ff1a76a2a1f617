/*
 * Checks the sound table and the sound files against each other in both directions, then copies
 * them into the package unchanged.
 */
namespace Greenstack.Baker;

/// <summary>Packages the sounds with their table, after checking that the two agree.</summary>
internal sealed class SoundStep : IBakeStep
{
    private const string TablePath = "sounds/sounds.json";

    public string Name => "sounds";

    public IReadOnlyList<string> Inputs { get; } = [TablePath, "sounds/*.wav", "sounds/*.ogg"];

    public void Bake(BakeJob job)
    {
        SourceFile table = job.Input(TablePath);
        Dictionary<string, Row> rows = table.ReadJson<Dictionary<string, Row>>();
        // A row whose file is missing fails in Input. The set compares references, which works
        // because Input returns the same objects that Inputs holds.
        HashSet<SourceFile> listed = [.. rows.Values.Select(row => job.Input($"sounds/{row.File}"))];
        foreach (SourceFile file in job.Inputs.Where(file => file != table))
        {
            if (!listed.Contains(file))
                throw file.Fault($"No row of {TablePath} names this file.");
            // Only the first four bytes are compared with the extension.
            if (!file.Bytes.AsSpan().StartsWith(Path.GetExtension(file.Path) == ".ogg" ? "OggS"u8 : "RIFF"u8))
                throw file.Fault("The file isn't what its extension says.");
            job.Write(file.Path, file.Bytes);
        }

        job.Write(table.Path, table.Bytes);
    }

    private sealed record Row(string File);
}
