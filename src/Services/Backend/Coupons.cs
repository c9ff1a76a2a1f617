using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// The gift codes that the backend knows. Each player may claim each of them once; a claim that is repeated under its id,
/// because the answer was lost, gets the same answer. A reply without rewards is a refusal.
/// </summary>
public sealed class Coupons(BackendStore store)
{
    private const string Collection = "coupons";

    private static readonly Dictionary<string, (string Type, string Value)[]> Gifts = new()
    {
        ["WELCOME"] = [("Gems", "50"), ("Buds", "60"), ("Card", "3:strains-rare")],
        ["GREENTHUMB"] = [("Buds", "100"), ("Card", "10:strains-common")],
        ["TEAMWORK"] = [("Gems", "20"), ("ManagerCard", "4:managers-rare")],
        ["HARVEST"] =
        [
            ("Gems", "30"), ("Buds", "80"), ("Boost", "profit-2x-4h"),
            ("ManagerCard", "6:managers-common"), ("Card", "1:strains-epic"),
        ],
    };

    public Coupons MapOn(LocalBackend backend)
    {
        backend.Map("players/coupon/claim", Claim);
        return this;
    }

    private JsonObject Claim(BackendCall call)
    {
        string code = call.Required("code").Trim().ToUpperInvariant();
        string claim = $"{code} {call.Required("claimId")}";
        List<string> claims = store.Read<List<string>>(Collection, call.PlayerId) ?? [];
        string? earlier = claims.Find(earlier => earlier.Split(' ')[0] == code);
        if (!Gifts.TryGetValue(code, out (string Type, string Value)[]? gifts) || (earlier ?? claim) != claim)
            return new JsonObject { ["code"] = code };
        if (earlier is null)
            store.Write<List<string>>(Collection, call.PlayerId, [.. claims, claim]);
        return new JsonObject
        {
            ["code"] = code,
            ["rewards"] = new JsonArray([.. gifts.Select(gift => new JsonObject { ["t"] = gift.Type, ["v"] = gift.Value })]),
        };
    }
}
