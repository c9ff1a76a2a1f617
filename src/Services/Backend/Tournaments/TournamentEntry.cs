using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Greenstack.Services;

/// <summary>A player's place in one tournament, as the backend keeps it. Times are epoch seconds.</summary>
/// <param name="Seed">Decides who the rivals are and how they play.</param>
internal sealed record TournamentEntry(
    string PlayerId, string Nickname, string Avatar, int Seed,
    long Start, long End, long JoinedAt, int Score = 0, long ScoredAt = 0)
{
    public string GroupId => $"simulated-{Seed:x8}";

    /// <param name="player">The caller, who gets a name in their language if they have none.</param>
    public static TournamentEntry For(BackendCall call, PlayerProfile player, long start, long end)
    {
        string nickname = call.Fields.GetValueOrDefault("nickname") is { Length: > 0 } own
            ? own
            : BackendTexts.For(player, "backend-nickname", 1000 + (Digest(call.PlayerId) % 9000));
        string avatar = call.Fields.GetValueOrDefault("avatar", "");
        return new(
            call.PlayerId, nickname, avatar, Digest($"{call.Required("eventId")} {call.PlayerId}"), start, end, (long)call.Now);
    }

    /// <summary>Unlike a hash code, it is the same in every run of the program.</summary>
    private static int Digest(string text) =>
        BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text))) & int.MaxValue;
}
