using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The latest saved game that each player sent, and which players have saved under which account.</summary>
public sealed class CloudSaves(BackendStore store)
{
    private const string Collection = "saves";
    private const string Accounts = "accounts";

    private static readonly string[] AccountFields = ["fbAuth", "playGamesId"];

    /// <summary>The text as it was sent. If that file was damaged since, the one before.</summary>
    public string? Find(string playerId)
    {
        using JsonDocument? save = store.Read<JsonDocument>(Collection, playerId);
        return save?.RootElement.GetRawText();
    }

    public CloudSaves MapOn(LocalBackend backend)
    {
        backend.Map("players/data/save", Save);
        backend.Map("players/data/findSave", FindSave);
        return this;
    }

    /// <summary>Digests, so that no token becomes the name of a file.</summary>
    private static IEnumerable<string> AccountsOf(BackendCall call) => AccountFields
        .Where(field => !string.IsNullOrEmpty(call.Fields.GetValueOrDefault(field)))
        .Select(field => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(field + call.Fields[field]))));

    private List<string> PlayersOf(string account) => store.Read<List<string>>(Accounts, account) ?? [];

    private JsonObject Save(BackendCall call)
    {
        store.Write(Collection, call.PlayerId, call.Required("state"));
        foreach (string account in AccountsOf(call))
        {
            if (PlayersOf(account) is var players && !players.Contains(call.PlayerId))
                store.Write<List<string>>(Accounts, account, [.. players, call.PlayerId]);
        }

        return [];
    }

    /// <summary>The longest played of the caller's other games; without any, the last copy of the one they are playing.</summary>
    private JsonObject FindSave(BackendCall call)
    {
        IEnumerable<string> others = AccountsOf(call).SelectMany(PlayersOf)
            .Append(call.Fields.GetValueOrDefault("formerPlayerId") ?? call.PlayerId)
            .Except([call.PlayerId]);
        string? found = others.Select(Find).OfType<string>().MaxBy(save => SaveDigest.Read(save)?.TimeSpentInGame ?? 0)
            ?? Find(call.PlayerId);
        return found is null ? [] : new JsonObject { ["saveData"] = found };
    }
}
