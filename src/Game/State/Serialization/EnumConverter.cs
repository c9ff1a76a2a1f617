/*
 * Handles enumerations for GameJson.Options, whatever their type: numbers are taken as they are,
 * while names must match a member.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Greenstack.Game;

/// <summary>Writes an enumeration as a number. It also reads names, which is what designers write.</summary>
internal sealed class EnumConverter : JsonConverter<Enum>
{
    /// <summary>
    /// The type argument is the base class Enum, so this override is what lets concrete
    /// enumerations through.
    /// </summary>
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsEnum;

    public override Enum Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.Number)
            return (Enum)Enum.ToObject(typeToConvert, reader.GetInt32());

        string? name = reader.GetString();
        // Case is ignored, so "max" gives LevelUpgradeOptions.Max; a null or unknown name ends in
        // the exception.
        return Enum.TryParse(typeToConvert, name, ignoreCase: true, out object? value)
            ? (Enum)value
            : throw new JsonException($"\"{name}\" is none of {string.Join(", ", Enum.GetNames(typeToConvert))}.");
    }

    public override void Write(Utf8JsonWriter writer, Enum value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(((IConvertible)value).ToInt64(null));
}
