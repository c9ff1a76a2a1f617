using System.Globalization;
using System.Text.Json;

namespace Greenstack.Game;

/// <summary>The outcome of an <see cref="ApiRequest"/>.</summary>
public sealed class ApiResponse
{
    private const int LongestBodyShown = 512;

    private readonly Dictionary<string, object?> fields = [];

    private ApiResponse(ApiError error, double requestTime, string? body)
    {
        this.error = error;
        this.requestTime = requestTime;
        this.body = body;
    }

    public bool success => error == ApiError.None;

    public ApiError error { get; private set; }

    /// <summary>Real seconds from sending to reading.</summary>
    public double requestTime { get; }

    /// <summary>The text of the reply's "data", or the whole reply when it has none; null without a reply.</summary>
    public string? body { get; private set; }

    /// <summary>The server's time in epoch seconds; 0 if the reply doesn't contain it.</summary>
    public double responseServerTime { get; private set; }

    public bool ContainsKey(string key) => fields.ContainsKey(key);

    /// <summary>A reply field: a string, long, double or bool, or for objects and arrays a <see cref="JsonElement"/>.</summary>
    public object? Get(string key, object? defaultVal = null) => fields.GetValueOrDefault(key, defaultVal);

    /// <summary>A reply field as text; objects and arrays give their JSON, to be read with <see cref="GameJson"/>.</summary>
    public string? GetText(string key) => Get(key) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;

    public override string ToString()
    {
        string shown = string.IsNullOrEmpty(body) ? "(none)" : body[..Math.Min(body.Length, LongestBodyShown)];
        return $"[ApiResponse success={success} error={error} body='{shown}']";
    }

    internal static ApiResponse Failed(ApiError error, double requestTime) => new(error, requestTime, null);

    internal static ApiResponse Parse(string reply, double requestTime)
    {
        var response = new ApiResponse(ApiError.InvalidResponse, requestTime, reply);
        try
        {
            if (reply.StartsWith('{'))
                response.Read(JsonElement.Parse(reply));
        }
        catch (Exception rubbish) when (rubbish is JsonException or InvalidOperationException)
        {
            // The latter comes from "data" that isn't an object, and from broken escapes, which are only
            // noticed when a text is read.
            response.fields.Clear();
        }

        return response;
    }

    private static object? ToValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number when element.TryGetInt64(out long whole) => whole,
        JsonValueKind.Number => element.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => element.GetBoolean(),
        JsonValueKind.Null => null,
        _ => element,
    };

    private void Read(JsonElement envelope)
    {
        if (envelope.TryGetProperty("time", out JsonElement time)
            && double.TryParse(time.ToString(), CultureInfo.InvariantCulture, out double seconds)
            && double.IsFinite(seconds))
        {
            responseServerTime = seconds;
        }

        if (!envelope.TryGetProperty("data", out JsonElement data))
            return;
        body = data.ToString();
        foreach (JsonProperty member in JsonElement.Parse(body).EnumerateObject())
            fields[member.Name] = ToValue(member.Value);
        error = ApiError.None;
    }
}
