using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Greenstack.Game;

/// <summary>
/// The JSON format of saves, design data and backend messages. Enumerations are integers, colours "#RRGGBB", nulls are written,
/// "NaN" and "Infinity" are texts, the case of keys doesn't matter, unknown keys are ignored and missing ones keep the
/// constructor's value. <see cref="RecordContract"/> says which members take part. A map whose order matters is an
/// <see cref="OrderedDictionary{TKey, TValue}"/>.
/// </summary>
public static class GameJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals | JsonNumberHandling.AllowReadingFromString,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new EnumConverter(), new ColorConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers = { RecordContract.Apply, RecordContract.RefuseHoles, RecordContract.ShortenLists },
        },
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    /// <exception cref="JsonException">The text isn't JSON, or can't be read as a <typeparamref name="T"/>.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Reads a text that may be missing, damaged or just "null".</summary>
    public static bool TryRead<T>(string? text, [NotNullWhen(true)] out T? value)
        where T : class
    {
        try
        {
            value = string.IsNullOrEmpty(text) ? null : Read<T>(text);
        }
        catch (JsonException)
        {
            value = null;
        }

        return value is not null;
    }
}
