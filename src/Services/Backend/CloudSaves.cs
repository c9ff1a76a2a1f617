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

    /// <summary>The text as it was sent, or if that file has been damaged, the one before.</summary>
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

    /// <summary>Hashed, so that no token becomes the name of a file.</summary>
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

    /// <summary>
    /// The caller's game that has been played the longest. A copy of the game they are playing only counts if it got further,
    /// since an older one would cost them what they have done since.
    /// </summary>
    private JsonObject FindSave(BackendCall call)
    {
        SaveDigest? present = SaveDigest.Read(call.Fields.GetValueOrDefault("state"));
        string? found = AccountsOf(call).SelectMany(PlayersOf)
            .Append(call.Fields.GetValueOrDefault("formerPlayerId") ?? call.PlayerId)
            .Append(call.PlayerId)
            .Select(Find).OfType<string>()
            .Where(save => SaveDigest.Read(save) is { } digest
                && (digest.SaveID != present?.SaveID || digest.TimeSpentInGame > present?.TimeSpentInGame))
            .MaxBy(save => SaveDigest.Read(save)?.TimeSpentInGame);
        return found is null ? [] : new JsonObject { ["saveData"] = found };
    }
}
