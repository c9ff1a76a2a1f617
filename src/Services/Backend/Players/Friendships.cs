/*
 * Links players by invite codes through three endpoints: one hands out the caller's code, one
 * takes somebody else's and makes the two friends, and one lists the caller's friends, sometimes
 * after adding a guest. The store holds the owner's id under each code, while friendships live in
 * the profiles that PlayerDirectory keeps. Players hear of changes through pushed links.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>Invite codes and the friendships that result from them. A friendship always holds for both.</summary>
public sealed class Friendships(BackendStore store, PlayerDirectory players, PushedLinks pushes, SimulatedGuests guests)
{
    private const string Codes = "codes";
    private const int CodeLength = 6;
    /// <summary>
    /// Measured on the text as typed, before hyphens and spaces are dropped; OwnerOf turns down
    /// anything longer without searching.
    /// </summary>
    private const int LongestCode = 40;

    /// <summary>Leaves out the letters and digits that are easily confused.</summary>
    private const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    private const string WelcomeGift =
        """[{"reward":"Gems","qty":"20"},{"reward":"Tokins","qty":"30"},{"reward":"Crate1","qty":"1"}]""";

    public Friendships MapOn(PlayerEndpoints endpoints)
    {
        endpoints.Map("players/friends/get", ListFriends);
        endpoints.Map("players/invite/getUrl", GiveInvite);
        endpoints.Map("players/invite/claim", Claim);
        return this;
    }

    /// <summary>Codes are compared without regard to case, spaces and hyphens.</summary>
    internal static string Bare(string code) => string.Concat(code.Where(char.IsAsciiLetterOrDigit)).ToUpperInvariant();

    private JsonObject ListFriends(BackendCall call)
    {
        PlayerProfile player = players.Caller(call);
        PlayerProfile? guest = guests.NextFor(player, CodeOf(player.Id), call.Now);
        if (guest is not null)
            player.FriendIds.Add(guest.Id);
        players.Keep(player);
        // Comes after the profile is kept, so that an error while keeping it leaves no link about
        // a friendship that was lost.
        if (guest is not null)
            PushReferral(player, guest);

        IEnumerable<PlayerProfile> friends = player.FriendIds.Select(players.Find).OfType<PlayerProfile>();
        if (call.Fields.GetValueOrDefault("fbToken") is { Length: > 0 })
            friends = friends.Union(SimulatedPlayers.OnFacebook);
        return new JsonObject { ["friends"] = new JsonArray([.. friends.Select(friend => friend.AsFriend())]).ToJsonString() };
    }

    private JsonObject GiveInvite(BackendCall call)
    {
        string bare = CodeOf(call.PlayerId);
        // The store knows the code without its hyphen: ABCDEF is shown as ABC-DEF, and Bare undoes
        // that when it is claimed.
        string code = $"{bare[..3]}-{bare[3..]}";
        return new JsonObject { ["url"] = PushedLinks.Link(("refBy", code)), ["code"] = code };
    }

    /// <summary>It is always the same one: the first of the player's hashes that isn't somebody else's code.</summary>
    private string CodeOf(string playerId)
    {
        // A code that belongs to another player leads to the next attempt, and a free one is
        // claimed by writing it. Later calls pass the same taken codes and stop at the player's
        // own.
        for (int attempt = 0; ; attempt++)
        {
            byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{playerId} {attempt}"));
            // With 32 letters and 256 byte values each letter is equally likely: byte 200 gives
            // 200 % 32 = 8, the letter J.
            string code = string.Concat(hash.Take(CodeLength).Select(value => CodeLetters[value % CodeLetters.Length]));
            string? ownerId = store.Read(Codes, code);
            if (ownerId is null)
                store.Write(Codes, code, playerId);
            if (ownerId is null || ownerId == playerId)
                return code;
        }
    }

    /// <summary>A player's id, which their friends see in their list, serves as a code too.</summary>
    private PlayerProfile? OwnerOf(string code)
    {
        if (code.Length > LongestCode || Bare(code) is not { Length: > 0 } bare)
            return null;
        if (SimulatedPlayers.ByCode.FirstOrDefault(entry => Bare(entry.Key) == bare).Value is { } simulated)
            return simulated;
        // GiveInvite creates codes without looking for a profile, so an owner may have none yet
        // and gets a new one with just the id. An id is searched for with its hyphens, which Bare
        // would drop.
        return store.Read(Codes, bare) is { } ownerId
            ? players.Find(ownerId) ?? new PlayerProfile { Id = ownerId }
            : players.Find(code.Trim().ToLowerInvariant());
    }

    private JsonObject Claim(BackendCall call)
    {
        PlayerProfile player = players.Caller(call);
        if (OwnerOf(call.Fields.GetValueOrDefault("refBy") ?? "") is not { } inviter)
            return PlayerDirectory.Refusal(player, "backend-code-unknown");
        if (inviter.Id == player.Id)
            return PlayerDirectory.Refusal(player, "backend-code-own");
        if (player.FriendIds.Contains(inviter.Id))
            return PlayerDirectory.Refusal(player, "backend-code-friends", inviter.Name);

        // Has to be read before the referrer is set, and that before Befriend, which keeps the
        // profile. With a referrer already known, another player's code still makes a friend, but
        // refSuccess is "0".
        bool isReferral = player.ReferrerId is null;
        player.ReferrerId ??= inviter.Id;
        Befriend(player, inviter);
        // For a simulated inviter just the caller's side is recorded.
        if (SimulatedPlayers.Find(inviter.Id) is null)
        {
            Befriend(inviter, player);
            if (isReferral)
                PushReferral(inviter, player);
        }
        else if (inviter.Id == SimulatedPlayers.GenerousId)
        {
            // Sent once per friendship, because a repeated claim ends at the friends check above.
            PushGift(player, inviter);
        }

        return new JsonObject { ["friend"] = inviter.AsFriend().ToJsonString(), ["refSuccess"] = isReferral ? "1" : "0" };
    }

    /// <summary>
    /// Records one direction, so Claim calls it a second time with the two swapped.
    /// </summary>
    private void Befriend(PlayerProfile player, PlayerProfile friend)
    {
        player.FriendIds.Add(friend.Id);
        players.Keep(player);
        pushes.Push(player.Id, PushedLinks.Link(("refreshFriends", "1")));
    }

    // The game ignores a link that is already waiting, so the id tells two guests of the same name apart.
    private void PushReferral(PlayerProfile inviter, PlayerProfile guest) =>
        pushes.Push(inviter.Id, PushedLinks.Link(("inviteClaimed", guest.Id), ("friendName", guest.Name)));

    private void PushGift(PlayerProfile player, PlayerProfile giver)
    {
        string message = BackendTexts.For(player, "backend-gift-message", giver.Name);
        pushes.Push(player.Id, PushedLinks.Link(("adminReward", "1"), ("reward", WelcomeGift), ("message", message)));
    }
}
