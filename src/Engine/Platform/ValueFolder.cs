using System.Security.Cryptography;
using System.Text;

namespace Greenstack.Engine;

/// <summary>
/// Long values in files of their own, named after their key and content. Such a file is written once and never changed, so
/// reading it gives the whole value or, if it has been damaged, nothing.
/// </summary>
internal sealed class ValueFolder(string path)
{
    private const string Extension = ".txt";

    public bool IsInUse => FindFiles($"*{Extension}").Length > 0;

    /// <summary>Stores a value and returns the name of its file.</summary>
    public string Write(string key, string value)
    {
        byte[] content = Encoding.UTF8.GetBytes(value);
        string name = NameOf(Uri.EscapeDataString(key), content);
        if (!Has(name))
            Files.WriteAtomically(FileOf(name), content);
        return name;
    }

    public bool Has(string name) => File.Exists(FileOf(name));

    /// <summary>Null when the file is gone or damaged.</summary>
    public string? Read(string name)
    {
        if (!Has(name))
            return null;
        byte[] content = Files.ReadPatiently(FileOf(name));
        if (name == NameOf(KeyPartOf(name), content))
            return Encoding.UTF8.GetString(content);
        Files.SetAside(FileOf(name), "this isn't what was written");
        return null;
    }

    /// <summary>The latest value of each key, for when no file is left that names them.</summary>
    public Dictionary<string, string> ReadLatest()
    {
        Dictionary<string, string> values = [];
        foreach (FileInfo file in FindFiles($"*{Extension}").OrderBy(file => file.LastWriteTimeUtc))
        {
            if (Read(file.Name) is { } value)
                values[Uri.UnescapeDataString(KeyPartOf(file.Name))] = value;
        }

        return values;
    }

    /// <summary>
    /// Also removes what a killed write left behind. A file that can't be removed now is tried again next time.
    /// </summary>
    public void RemoveAllBut(IEnumerable<string> names)
    {
        try
        {
            FileInfo[] kept = [.. FindFiles("*").Where(file => !Files.IsSetAside(file.Name))];
            foreach (FileInfo file in kept.ExceptBy(names, file => file.Name))
                file.Delete();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }

    private static string NameOf(string keyPart, byte[] content) =>
        $"{keyPart}-{Convert.ToHexStringLower(SHA256.HashData(content))[..32]}{Extension}";

    private static string KeyPartOf(string name) => name[..Math.Max(0, name.LastIndexOf('-'))];

    private string FileOf(string name) => Path.Combine(path, name);

    private FileInfo[] FindFiles(string pattern) =>
        Directory.Exists(path) ? new DirectoryInfo(path).GetFiles(pattern) : [];
}
