namespace Greenstack.Engine;

/// <summary>The folder in which the player's data lives. The program provides one to its world.</summary>
public sealed class DataFolder(string path)
{
    /// <summary>
    /// ~/.local/share/Greenstack on Linux, %LOCALAPPDATA%\Greenstack on Windows,
    /// ~/Library/Application Support/Greenstack on macOS.
    /// </summary>
    public static DataFolder Default => new(System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Greenstack"));

    public static DataFolder Current => World.Get<DataFolder>();

    public string Path { get; } = System.IO.Path.GetFullPath(path);

    /// <summary>The full path of a file in this folder; its folder is made if need be.</summary>
    public string FileNamed(string relativePath)
    {
        string file = Files.Inside(Path, relativePath)
            ?? throw new ArgumentException($"'{relativePath}' leaves the data folder.", nameof(relativePath));
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        return file;
    }
}
