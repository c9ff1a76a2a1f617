using System.Text.Json;

namespace Greenstack.Baker;

/// <summary>Copies files into the package as they are, under the same path. JSON has to be well formed.</summary>
internal sealed class CopyStep(string name, params string[] inputs) : IBakeStep
{
    public string Name { get; } = name;

    public IReadOnlyList<string> Inputs { get; } = inputs;

    public void Bake(BakeJob job)
    {
        foreach (SourceFile file in job.InputsLike("*.json"))
            file.ReadJson<JsonElement>();
        foreach (SourceFile file in job.Inputs)
            job.Write(file.Path, file.Bytes);
    }
}
