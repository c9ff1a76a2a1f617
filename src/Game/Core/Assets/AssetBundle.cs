namespace Greenstack.Game;

/// <summary>A loaded bundle: one JSON document, such as the description of a location's look. It never holds code.</summary>
public sealed record AssetBundle(string Id, string Json)
{
    /// <summary>The document as a <typeparamref name="T"/>, or null if it can't be read as one.</summary>
    public T? Read<T>()
        where T : class => GameJson.TryRead(Json, out T? value) ? value : null;
}
