namespace Greenstack.Services;

/// <summary>A call whose signature has been checked.</summary>
/// <param name="Now">The server's time in epoch seconds.</param>
public sealed record BackendCall(IReadOnlyDictionary<string, string> Fields, double Now)
{
    public string PlayerId => Required("playerId");

    /// <exception cref="BadCallException">The field is missing or empty.</exception>
    public string Required(string name) =>
        Fields.GetValueOrDefault(name) is { Length: > 0 } value
            ? value
            : throw new BadCallException($"The field '{name}' is missing.");
}
