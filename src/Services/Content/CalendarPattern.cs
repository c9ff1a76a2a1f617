using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>How the rows of one table recur. A row depends only on its number, so it is always the same.</summary>
/// <param name="First">When the first row starts.</param>
/// <param name="DaysKept">How long a row stays listed after its end.</param>
/// <param name="Row">What all rows share. "{date}" in a text stands for the day of the start, as in 20260105.</param>
/// <param name="Turns">What the rows add to that, one after the other and then from the top again.</param>
public sealed record CalendarPattern(
    DateTimeOffset First, int EveryHours, int LastsHours, int DaysKept, JsonObject Row, JsonObject[] Turns)
{
    private const string DateMark = "{date}";
    private const int HoursPerDay = 24;

    private static readonly string[] Keys =
        [nameof(First), nameof(EveryHours), nameof(LastsHours), nameof(DaysKept), nameof(Row), nameof(Turns)];

    /// <summary>Read by hand, since preparing the serializer for a new type would add to every start of the game.</summary>
    /// <exception cref="JsonException">It has an unknown key or makes no sense.</exception>
    public static CalendarPattern Read(JsonNode? node)
    {
        if (node is not JsonObject fields || fields[nameof(Row)] is not JsonObject row)
            throw new JsonException($"A pattern needs a {nameof(Row)}.");
        if (fields.Select(field => field.Key).Except(Keys).FirstOrDefault() is { } unknown)
            throw new JsonException($"A pattern has no \"{unknown}\".");

        JsonObject[] turns = fields[nameof(Turns)] is JsonArray { Count: > 0 } listed
            ? [.. listed.Select(turn => turn as JsonObject ?? throw new JsonException("A turn must be an object."))]
            : [[]];
        var pattern = new CalendarPattern(
            Value<DateTimeOffset>(fields, nameof(First)),
            Value<int>(fields, nameof(EveryHours)),
            Value<int>(fields, nameof(LastsHours)),
            Value<int>(fields, nameof(DaysKept)),
            row,
            turns);
        return pattern is { EveryHours: >= HoursPerDay, LastsHours: > 0, DaysKept: >= 0 }
            ? pattern
            : throw new JsonException("A pattern needs a day or more between its rows, and each row must last.");
    }

    /// <summary>The rows that run at some time within the span, oldest first.</summary>
    public IEnumerable<JsonObject> RowsBetween(DateTimeOffset from, DateTimeOffset to)
    {
        long number = Math.Max(0, (long)Math.Ceiling(((from - First).TotalHours - LastsHours) / EveryHours));
        for (; StartOf(number) <= to; number++)
            yield return RowNumber(number);
    }

    private static T Value<T>(JsonObject fields, string key) =>
        fields[key] is JsonValue value && value.TryGetValue(out T? read)
            ? read
            : throw new JsonException($"A pattern needs a proper {key}.");

    private DateTimeOffset StartOf(long number) => First.AddHours(number * EveryHours);

    private JsonObject RowNumber(long number)
    {
        DateTimeOffset start = StartOf(number);
        string date = start.UtcDateTime.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        JsonObject row = [];
        foreach ((string key, JsonNode? value) in Row.Concat(Turns[number % Turns.Length]))
        {
            row[key] = value?.GetValueKind() == JsonValueKind.String
                ? value.GetValue<string>().Replace(DateMark, date, StringComparison.Ordinal)
                : value?.DeepClone();
        }

        row["StartTimestamp"] = start.ToUnixTimeSeconds();
        row["EndTimestamp"] = start.AddHours(LastsHours).ToUnixTimeSeconds();
        return row;
    }
}
