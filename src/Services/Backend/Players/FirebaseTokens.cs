using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The custom tokens with which players sign in to Firebase. They are valid for one run of the backend.</summary>
public sealed class FirebaseTokens
{
    private readonly byte[] secret = RandomNumberGenerator.GetBytes(32);

    public FirebaseTokens MapOn(PlayerEndpoints endpoints)
    {
        endpoints.Map("players/firebase/login", call => new JsonObject { ["token"] = TokenOf(call.PlayerId) });
        return this;
    }

    /// <summary>Null for a token that wasn't issued here.</summary>
    public string? PlayerOf(string token) =>
        token.Split('.', 2) is [_, string playerId] && token == TokenOf(playerId) ? playerId : null;

    private string TokenOf(string playerId) =>
        $"{Convert.ToHexStringLower(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(playerId)))}.{playerId}";
}
