namespace Greenstack.Engine;

/// <summary>The baked content that ships beside the program, by relative path such as "texts/English.json".</summary>
public static class PackagedFiles
{
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The full path of a packaged file, or null when there is none. The extension may be left out.</summary>
    public static string? Locate(string relativePath)
    {
        if (Files.Inside(Folder, relativePath) is not { } path)
            return null;
        if (File.Exists(path))
            return path;

        string? folder = Path.GetDirectoryName(path);
        string name = Path.GetFileName(path);
        return Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder).FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == name)
            : null;
    }

    public static string? ReadText(string relativePath) => Locate(relativePath) is { } path ? File.ReadAllText(path) : null;

    public static byte[]? ReadBytes(string relativePath) => Locate(relativePath) is { } path ? File.ReadAllBytes(path) : null;
}
