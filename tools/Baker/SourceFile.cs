using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Greenstack.Baker;

/// <summary>A file of the content folder.</summary>
/// <param name="path">Relative to the content folder, with forward slashes.</param>
internal sealed class SourceFile(string path, byte[] bytes)
{
    private static readonly JsonSerializerOptions JsonOptions = new(JsonSerializerDefaults.Web)
    {
        AllowDuplicateProperties = false,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectRequiredConstructorParameters = true,
    };

    public string Path { get; } = path;

    public byte[] Bytes { get; } = bytes;

    public string Hash { get; } = HashOf(bytes);

    public static string HashOf(string text) => HashOf(Encoding.UTF8.GetBytes(text));

    /// <summary>Reads the file as JSON, in which comments and trailing commas are allowed.</summary>
    public T ReadJson<T>()
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Bytes, JsonOptions) ?? throw Fault("The file holds nothing.");
        }
        catch (JsonException fault)
        {
            throw Fault(fault.Message);
        }
    }

    public ContentException Fault(string message) => new(Path, message);

    private static string HashOf(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes), 0, 16);
}
