/*
 * Keeps a stored profile for each player id and answers the calls that change a name or an avatar.
 * Both endpoints start from Caller, which merges the stored profile with the save sent along, then
 * check the input and end in Keep. A second collection maps an upper-cased name to the id that
 * last took it. Simulated players count in lookups and as holders of names, but come from static
 * lists instead of the store.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The players' profiles, and the rules for their names and heads.</summary>
public sealed class PlayerDirectory(BackendStore store)
{
    public const int LongestName = 16;
    public const int LongestAvatar = 100;

    private const int ShortestName = 2;
    private const string Profiles = "players";
    private const string Names = "names";

    public PlayerDirectory MapOn(PlayerEndpoints endpoints)
    {
        endpoints.Map("players/nickname/set", SetName);
        endpoints.Map("players/avatar/set", SetAvatar);
        return this;
    }

    /// <summary>
    /// Simulated players are shared instances, so a change to one would show in later lookups.
    /// </summary>
    public PlayerProfile? Find(string playerId) => SimulatedPlayers.Find(playerId) ?? Read(playerId);

    /// <summary>The caller's profile, updated from the save that came with the call. <see cref="Keep"/> stores it.</summary>
    internal PlayerProfile Caller(BackendCall call)
    {
        PlayerProfile profile = Read(call.PlayerId) ?? new PlayerProfile { Id = call.PlayerId };
        // A missing or unreadable save digests to null, which leaves the profile as it was stored.
        SaveDigest.Read(call.Fields.GetValueOrDefault("state"))?.CopyTo(profile);
        return profile;
    }

    internal void Keep(PlayerProfile profile)
    {
        string text = JsonSerializer.Serialize(profile);
        // Comparing the serialized text spares the write when a call changed nothing.
        if (store.Read(Profiles, profile.Id) != text)
            store.Write(Profiles, profile.Id, text);
    }

    internal static JsonObject Refusal(PlayerProfile player, string textKey, params object[] values) =>
        new() { ["error"] = BackendTexts.For(player, textKey, values) };

    private static bool IsFitForAName(char letter) =>
        (char.IsLetterOrDigit(letter) && TextStyle.CanDraw(letter)) || " .-_&'’!".Contains(letter);

    private PlayerProfile? Read(string playerId) => store.Read<PlayerProfile>(Profiles, playerId);

    private JsonObject SetName(BackendCall call)
    {
        PlayerProfile player = Caller(call);
        string name = call.Fields.GetValueOrDefault("name") ?? "";
        // Spaces around the name count towards the upper limit but not the lower one: " a" trims
        // to one letter and is refused.
        if (name.Trim().Length < ShortestName || name.Length > LongestName)
            return Refusal(player, "backend-name-length", ShortestName, LongestName);
        if (!name.All(IsFitForAName))
            return Refusal(player, "backend-name-letters");
        if (IsTakenByAnother(name.Trim(), player.Id))
            return Refusal(player, "backend-name-taken");

        player.Name = name.Trim();
        // The entry of the former name stays behind. It blocks nobody, because IsTakenByAnother
        // also asks whether the owner still bears that name.
        store.Write(Names, player.Name.ToUpperInvariant(), player.Id);
        Keep(player);
        return new JsonObject { ["success"] = true };
    }

    /// <summary>A name is free again once its owner has changed it.</summary>
    private bool IsTakenByAnother(string name, string playerId)
    {
        bool Bears(PlayerProfile? other) => name.Equals(other?.Name, StringComparison.OrdinalIgnoreCase);

        // Players may change the capitals of their own name: "fern" and "Fern" share the key FERN,
        // which holds their own id.
        return SimulatedPlayers.All.Any(Bears)
            || (store.Read(Names, name.ToUpperInvariant()) is { } ownerId && ownerId != playerId && Bears(Read(ownerId)));
    }

    private JsonObject SetAvatar(BackendCall call)
    {
        PlayerProfile player = Caller(call);
        if (call.Required("avatar") is not { Length: <= LongestAvatar } avatar)
            return Refusal(player, "backend-avatar-refused");
        player.Avatar = avatar;
        Keep(player);
        return [];
    }
}
