using System.Globalization;
using System.Text.Json;

namespace Greenstack.Game;

/// <summary>One reward of a gift from support.</summary>
/// <param name="RewardType">One of <see cref="AdminRewardTypes"/>.</param>
/// <param name="Value">For cards: their number, a colon, and the loot table that they are drawn from.</param>
public sealed record GiftEntry(string RewardType, double Quantity, string Value)
{
    private const int MostEntries = 40;

    /// <summary>Low enough that a whole gift can't make a balance overflow.</summary>
    private const double LargestCount = 1_000_000;

    private const double LargestCash = 1e300;

    public int Count => (int)Math.Round(Quantity);

    /// <summary>The valid entries of a gift, whose members may be texts or numbers. Empty if the text isn't a gift.</summary>
    public static List<GiftEntry> Parse(string rewardJson)
    {
        try
        {
            JsonElement list = JsonElement.Parse(rewardJson);
            List<GiftEntry> entries = [.. list.EnumerateArray().Take(MostEntries).Select(Read).OfType<GiftEntry>()];
            if (entries.Count < list.GetArrayLength())
                Log.Warning($"{list.GetArrayLength() - entries.Count} entries of a gift were dropped.");
            return entries;
        }
        catch (Exception rubbish) when (rubbish is JsonException or InvalidOperationException)
        {
            Log.Warning("A gift was dropped: it is no list of rewards.");
            return [];
        }
    }

    private static GiftEntry? Read(JsonElement entry)
    {
        if (Member(entry, "reward") is not { } type
            || !double.TryParse(Member(entry, "qty"), NumberStyles.Float, CultureInfo.InvariantCulture, out double quantity))
        {
            return null;
        }

        string? value = Member(entry, "val");
        bool isSensible = quantity >= 0 && quantity <= (type == AdminRewardTypes.Cash ? LargestCash : LargestCount);
        if (AdminRewardTypes.IsCards(type))
            isSensible &= int.TryParse(value?.Split(':')[0], CultureInfo.InvariantCulture, out int cards)
                && cards > 0 && cards <= LargestCount;
        return isSensible ? new GiftEntry(type, quantity, value ?? "") : null;
    }

    private static string? Member(JsonElement entry, string name) =>
        entry.ValueKind == JsonValueKind.Object
        && entry.TryGetProperty(name, out JsonElement member)
        && member.ValueKind is JsonValueKind.String or JsonValueKind.Number
            ? member.ToString()
            : null;
}
