using System.Text;

namespace Greenstack.Services;

/// <summary>The backend's own files: texts by collection and key, one file each.</summary>
public sealed class BackendStore(string folder)
{
    public string? Read(string collection, string key) =>
        FileOf(collection, key) is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    public void Write(string collection, string key, string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, collection));
        Files.WriteAtomically(FileOf(collection, key), Encoding.UTF8.GetBytes(text));
    }

    /// <summary>For a stand-in that is called directly, where a full disk mustn't become the game's fault.</summary>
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
            File.Delete(file);
    }

    // Keys come from callers; escaped, they hold no separator and can't leave their folder.
    private string FileOf(string collection, string key) => Path.Combine(folder, collection, $"{Uri.EscapeDataString(key)}.json");
}
