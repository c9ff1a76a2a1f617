using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The links that wait for each player, as Firebase's database would keep them. Any thread may use it.</summary>
public sealed class PushedLinks(BackendStore store)
{
    private const string Collection = "pushed-links";
    private const string Address = "https://greenstack.invalid/";

    private readonly Lock gate = new();

    /// <summary>A player's id, and the new value of their node. Raised in the order of the changes.</summary>
    public event Action<string, string?>? Changed;

    public static string Link(params (string Key, string Value)[] query) =>
        $"{Address}?{string.Join('&', query.Select(pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"))}";

    public void Push(string playerId, string url)
    {
        lock (gate)
        {
            JsonObject node = store.Read<JsonObject>(Collection, playerId) ?? [];
            node[Guid.NewGuid().ToString("N")] = url;
            string json = node.ToJsonString();
            store.Write(Collection, playerId, json);
            Changed?.Invoke(playerId, json);
        }
    }

    public void Clear(string playerId)
    {
        lock (gate)
        {
            store.Delete(Collection, playerId);
            Changed?.Invoke(playerId, null);
        }
    }

    /// <summary>Tells the listeners the present value of a player's node.</summary>
    public void Announce(string playerId)
    {
        lock (gate)
            Changed?.Invoke(playerId, store.Read(Collection, playerId));
    }
}
