using System.Net;

namespace Greenstack.Game;

/// <summary>Reads the query of a link.</summary>
public static class QueryStringParser
{
    /// <summary>
    /// Values are decoded, keys aren't. Links come from outside, so a repeated key simply keeps its first value.
    /// </summary>
    public static Dictionary<string, string> ParseUrlParams(string? url)
    {
        Dictionary<string, string> values = [];
        if (string.IsNullOrEmpty(url))
            return values;

        string address = url.Split('#')[0];
        foreach (string piece in address[(address.IndexOf('?') + 1)..].Split('&'))
        {
            string[] parts = piece.Split('=');
            values.TryAdd(parts[0], parts.Length == 2 ? WebUtility.UrlDecode(parts[1]) : "");
        }

        return values;
    }
}
