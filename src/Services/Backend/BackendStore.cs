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

    // Keys come from callers; escaped, they hold no separator and can't leave their folder.
    private string FileOf(string collection, string key) => Path.Combine(folder, collection, $"{Uri.EscapeDataString(key)}.json");
}
