using System.Text.Json.Nodes;

namespace Greenstack.Game;

/// <summary>Replaces tokens such as "[#a.b.c]" with texts from a tree. One that isn't found becomes "!a.b.c".</summary>
public sealed class LocalizationManager : BaseGameManager<LocalizationManager>
{
    private const string TokenStart = "[#";

    /// <summary>The tree. No text in it may contain its own token.</summary>
    public JsonObject Language { get; private set; } = [];

    public override void OnBootupStarted() => Language = [];

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(input))]
    public string? Resolve(string? input)
    {
        while (input is not null && Resolvable(input) is { Key: { } key } token)
            input = input.Replace(key, ResolveKey(token, out _)).Replace(@"\r", "\r").Replace(@"\n", "\n");
        return input;
    }

    /// <summary>Finds the first token.</summary>
    public ResolvableResult Resolvable(string? input)
    {
        int start = input?.IndexOf(TokenStart, StringComparison.Ordinal) ?? -1;
        if (input is null || start < 0)
            return default;
        int length = input.IndexOf(']', start) + 1 - start;
        return length > 0 ? new ResolvableResult(true, input, input.Substring(start, length), start, length) : default;
    }

    public string ResolveKey(ResolvableResult token, out bool resolved)
    {
        string path = token.Key?.Replace(TokenStart, "").Replace("]", "") ?? "";
        JsonNode? node = Language;
        foreach (string segment in path.Split('.'))
            node = segment.Length > 0 && node is JsonObject branch ? branch[segment] : null;
        resolved = node is not null;
        return node?.ToString() ?? $"!{path}";
    }

    /// <summary>Where a text's first token stands; the default when it has none.</summary>
    /// <param name="Key">The token as written, brackets included.</param>
    public readonly record struct ResolvableResult(bool Resolvable, string? Input, string? Key, int StartIndex, int Length);
}
