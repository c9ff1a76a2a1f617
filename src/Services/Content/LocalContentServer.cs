using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Greenstack.Services;

/// <summary>
/// The server of design data, texts, pages and bundles, run locally. It serves what ships with the game, whatever version is
/// asked for. A file in its own folder, at the path of its address, is served instead; that is how new content is published.
/// </summary>
/// <param name="clock">Gives the date for the design document's <see cref="Calendar"/>.</param>
public sealed class LocalContentServer(string folder, ServerClock clock) : ILocalServer
{
    private const string TextsPrefix = "Texts_";
    private const string UpdatedSuffix = ".updated";

    /// <summary>The bundles that ship with the game, and those that it only gets from a server.</summary>
    private static readonly string[] BundleFolders = ["bundles", "downloads"];

    private volatile string designPath = "Config/any/Config.json";

    /// <summary>If false, only rows with dates of their own start.</summary>
    public bool FollowsCalendar { get; set; } = true;

    public HttpResponseMessage Answer(HttpMethod method, string path, byte[] body)
    {
        if (method != HttpMethod.Get && method != HttpMethod.Head)
            return new HttpResponseMessage(HttpStatusCode.MethodNotAllowed);

        // A page's companion file tells when the page has changed, so the page itself can answer for it.
        if (path.EndsWith(UpdatedSuffix, StringComparison.Ordinal))
            path = path[..^UpdatedSuffix.Length];
        string[] parts = path.Split('/');
        if (parts.Contains(".."))
            return new HttpResponseMessage(HttpStatusCode.NotFound);
        if (parts is ["Config", ..])
            designPath = path;
        if ((FindPublished(path) ?? FindPackaged(parts)) is { } file)
        {
            var content = new ByteArrayContent(method == HttpMethod.Get ? Read(file, parts) : []);
            content.Headers.LastModified = File.GetLastWriteTimeUtc(file);
            return new HttpResponseMessage(HttpStatusCode.OK) { Content = content };
        }

        return parts is ["AssetBundles", string version, "manifest.json"]
            ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(ListBundles(version)) }
            : new HttpResponseMessage(HttpStatusCode.NotFound);
    }

    /// <summary>Puts a file on the server, such as "Texts/51/Texts_German.json".</summary>
    public void Publish(string path, string text) => File.WriteAllText(new DataFolder(folder).FileNamed(path), text);

    /// <summary>When a row runs, in epoch seconds, according to the design document that the game last asked for.</summary>
    public (long Start, long End)? FindDates(string table, string key)
    {
        string[] parts = designPath.Split('/');
        if ((FindPublished(designPath) ?? FindPackaged(parts)) is not { } file)
            return null;
        JsonNode? row = (JsonNode.Parse(Read(file, parts))?["Settings"]?[table] as JsonArray)
            ?.FirstOrDefault(row => (string?)row?["Key"] == key);
        return (long?)row?["StartTimestamp"] is { } start && (long?)row["EndTimestamp"] is { } end ? (start, end) : null;
    }

    private static string? FindPackaged(string[] parts) => parts switch
    {
        ["Config", _, "Config.json"] => PackagedFiles.Locate("Config/LocalGameConfig"),
        ["Texts", _, string name] when name.StartsWith(TextsPrefix, StringComparison.Ordinal) =>
            PackagedFiles.Locate($"texts/{name[TextsPrefix.Length..]}"),
        ["AssetBundles", _, .. string[] id] =>
            BundleFolders.Select(home => PackagedFiles.Locate($"{home}/{string.Join('/', id)}"))
                .FirstOrDefault(file => file is not null),
        ["Pages", string name] => PackagedFiles.Locate($"pages/{name}"),
        _ => null,
    };

    private byte[] Read(string file, string[] parts)
    {
        byte[] bytes = File.ReadAllBytes(file);
        if (!FollowsCalendar || parts is not ["Config", ..])
            return bytes;
        try
        {
            return Calendar.Date(bytes, DateTimeOffset.UnixEpoch.AddSeconds(clock.Now));
        }
        catch (JsonException)
        {
            // The game decides whether a broken document is of any use.
            return bytes;
        }
    }

    private string? FindPublished(string path) => Files.Inside(folder, path) is { } file && File.Exists(file) ? file : null;

    /// <summary>
    /// A manifest for a folder that has none. It lists every bundle, with a hash of its content as its version.
    /// </summary>
    private string ListBundles(string version)
    {
        JsonObject bundles = [];
        string?[] sources =
            [.. BundleFolders.Select(home => Path.Combine(PackagedFiles.Folder, home)),
                Files.Inside(folder, $"AssetBundles/{version}")];
        foreach (string source in sources.OfType<string>().Where(Directory.Exists))
        {
            foreach (string file in Directory.EnumerateFiles(source, "*.json", SearchOption.AllDirectories))
            {
                string id = Path.ChangeExtension(Path.GetRelativePath(source, file), null).Replace('\\', '/');
                bundles[id] = new JsonObject { ["Version"] = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(file))) };
            }
        }

        return new JsonObject { ["Version"] = version, ["Bundles"] = bundles }.ToJsonString();
    }
}
