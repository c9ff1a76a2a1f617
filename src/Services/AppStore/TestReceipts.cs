using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>The receipts of the test store, signed so that the receipt service can tell them from forged ones.</summary>
public sealed class TestReceipts(string signingSalt)
{
    public string Write(string transactionId, string productId, DateTimeOffset time)
    {
        string order = new JsonObject
        {
            ["orderId"] = transactionId,
            ["productId"] = productId,
            ["purchaseTime"] = time.ToUnixTimeMilliseconds(),
        }.ToJsonString();
        var payload = new JsonObject { ["json"] = order, ["signature"] = Sign(order) };
        return new JsonObject { ["Store"] = "TestStore", ["Payload"] = payload.ToJsonString() }.ToJsonString();
    }

    /// <summary>Whether the test store wrote this order, for this very transaction and product.</summary>
    public bool IsGenuine(string order, string signature, string transactionId, string productId) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Sign(order)))
        && JsonNode.Parse(order) is { } fields
        && (string?)fields["orderId"] == transactionId
        && (string?)fields["productId"] == productId;

    private string Sign(string order) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(signingSalt), Encoding.UTF8.GetBytes(order)));
}
