using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The latest saved game that each player sent.</summary>
public sealed class CloudSaves(BackendStore store)
{
    private const string Collection = "saves";

    public string? Find(string playerId) => store.Read(Collection, playerId);

    public CloudSaves MapOn(LocalBackend backend)
    {
        backend.Map("players/data/save", Save);
        return this;
    }

    private JsonObject Save(BackendCall call)
    {
        store.Write(Collection, call.PlayerId, call.Required("state"));
        return [];
    }
}
