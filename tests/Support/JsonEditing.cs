using System.Text.Json.Nodes;

namespace Greenstack.Tests;

internal static class JsonEditing
{
    /// <summary>Replaces the value at a path such as "Strains/1/Key"; without <paramref name="json"/>, removes it.</summary>
    public static void Edit(this JsonNode root, string path, string? json)
    {
        string[] steps = path.Split('/');
        JsonNode parent = steps[..^1].Aggregate(root, (node, step) =>
            (node is JsonArray rows ? rows[int.Parse(step, null)] : node[step])!);
        if (json is null)
            Assert.True(parent.AsObject().Remove(steps[^1]));
        else if (parent is JsonArray list)
            list[int.Parse(steps[^1], null)] = JsonNode.Parse(json);
        else
            parent[steps[^1]] = JsonNode.Parse(json);
    }
}
