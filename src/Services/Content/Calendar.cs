using System.Buffers;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// Turns the patterns in a design document's "Calendar" into dated rows of its tables, so that events, tournaments and sales
/// keep coming without anybody's help. The document changes once a week, and stays the same in between.
/// </summary>
public static class Calendar
{
    public const string TableName = "Calendar";

    /// <summary>A game that is left open never asks again, so the rows reach this many days beyond the end of the week.</summary>
    private const int DaysAhead = 35;

    private const string SettingsName = "Settings";
    private const string EditionName = "SettingID";
    private static readonly TimeSpan Week = TimeSpan.FromDays(7);

    /// <summary>The document as it is served at that time. A document without a calendar is returned unchanged.</summary>
    /// <exception cref="JsonException">The document or one of its patterns can't be read.</exception>
    public static byte[] Date(byte[] document, DateTimeOffset now)
    {
        using JsonDocument parsed = JsonDocument.Parse(document);
        if (parsed.RootElement.ValueKind != JsonValueKind.Object
            || !parsed.RootElement.TryGetProperty(SettingsName, out JsonElement settings)
            || settings.ValueKind != JsonValueKind.Object
            || !settings.TryGetProperty(TableName, out JsonElement calendar))
            return document;

        var output = new ArrayBufferWriter<byte>(document.Length * 2);
        using (var writer = new Utf8JsonWriter(output))
        {
            writer.WriteStartObject();
            writer.WriteStartObject(SettingsName);
            WriteTables(writer, settings, ReadPatterns(calendar.GetRawText()), StartOfWeek(now));
            writer.WriteEndObject();
            writer.WriteEndObject();
        }

        return output.WrittenSpan.ToArray();
    }

    /// <summary>The patterns by the tables that they fill.</summary>
    /// <exception cref="JsonException">A pattern has an unknown key or makes no sense.</exception>
    public static Dictionary<string, CalendarPattern> ReadPatterns(string json)
    {
        Dictionary<string, CalendarPattern> patterns = [];
        var forAuthors = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        foreach ((string table, JsonNode? pattern) in JsonNode.Parse(json, null, forAuthors) as JsonObject ?? [])
            patterns[table] = CalendarPattern.Read(pattern);
        return patterns;
    }

    private static DateTimeOffset StartOfWeek(DateTimeOffset time) =>
        new(time.UtcTicks - (time.UtcTicks % Week.Ticks), TimeSpan.Zero);

    private static void WriteTables(
        Utf8JsonWriter writer, JsonElement settings, Dictionary<string, CalendarPattern> patterns, DateTimeOffset week)
    {
        foreach (JsonProperty table in settings.EnumerateObject())
        {
            if (table.Name == EditionName)
                writer.WriteString(EditionName, string.Create(CultureInfo.InvariantCulture, $"{table.Value}-{week:yyMMdd}"));
            else if (table.Name != TableName && !patterns.ContainsKey(table.Name))
                table.WriteTo(writer);
        }

        foreach ((string table, CalendarPattern pattern) in patterns)
        {
            writer.WriteStartArray(table);
            if (settings.TryGetProperty(table, out JsonElement authored) && authored.ValueKind == JsonValueKind.Array)
            {
                foreach (JsonElement row in authored.EnumerateArray())
                    row.WriteTo(writer);
            }

            foreach (JsonObject row in pattern.RowsBetween(week.AddDays(-pattern.DaysKept), (week + Week).AddDays(DaysAhead)))
                row.WriteTo(writer);
            writer.WriteEndArray();
        }
    }
}
