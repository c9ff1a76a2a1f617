/*
 * Plugs colours into GameJson.Options, leaving the hex conversion to ColorHelper in both
 * directions.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Greenstack.Game;

/// <summary>Reads and writes a colour as "#RRGGBB".</summary>
internal sealed class ColorConverter : JsonConverter<Color>
{
    public override Color Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        try
        {
            return ColorHelper.HexToColor(reader.GetString() ?? "");
        }
        catch (FormatException fault)
        {
            // GameJson.TryRead and the save loader catch only JsonException, so a FormatException
            // would pass them by.
            throw new JsonException(fault.Message, fault);
        }
    }

    public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
        writer.WriteStringValue(ColorHelper.ColorToHex(value));
}
