using System.Text;
using System.Text.Json;

namespace Greenstack.Services;

/// <summary>The backend's own files: texts by collection and key, one file each.</summary>
public sealed class BackendStore(string folder)
{
    public string? Read(string collection, string key) =>
        FileOf(collection, key) is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    /// <summary>The last value written there that can still be read.</summary>
    public T? Read<T>(string collection, string key)
        where T : class
    {
        string file = FileOf(collection, key);
        return File.Exists(file) ? ReadRecord<T>(file) ?? ReadRecord<T>(BackupOf(file)) : null;
    }

    public void Write(string collection, string key, string text) =>
        Files.WriteAtomically(FileOf(collection, key), Encoding.UTF8.GetBytes(text), BackupOf(FileOf(collection, key)));

    public void Write<T>(string collection, string key, T value)
        where T : class => Write(collection, key, JsonSerializer.Serialize(value));

    /// <summary>For stand-ins that the game calls directly, where a full disk mustn't cause an error in the game.</summary>
    public void TryWrite(string collection, string key, string text)
    {
        try
        {
            Write(collection, key, text);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A local service could not keep '{collection}/{key}': {failure.Message}");
        }
    }

    public void Delete(string collection, string key)
    {
        if (FileOf(collection, key) is var file && File.Exists(file))
        {
            File.Delete(BackupOf(file));
            File.Delete(file);
        }
    }

    private static T? ReadRecord<T>(string file)
        where T : class
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<T>(File.ReadAllText(file)) : null;
        }
        catch (JsonException failure)
        {
            Log.Warning($"A local service passes over the damaged {file}: {failure.Message}");
            return null;
        }
    }

    private static string BackupOf(string file) => file + ".bak";

    // Keys come from callers; escaped, they hold no separator and can't leave their folder.
    private string FileOf(string collection, string key) => Path.Combine(folder, collection, $"{Uri.EscapeDataString(key)}.json");
}
