using System.Text.RegularExpressions;

namespace Greenstack.Game;

/// <summary>Files in the data folder, by paths that begin with "/". Callers have to deal with file errors.</summary>
public static class FileHelper
{
    public static string dataPath => DataFolder.Current.Path;

    public static string ReadAllText(string relativePath) => File.ReadAllText(dataPath + relativePath);

    public static void WriteAllText(string relativePath, string contents) => File.WriteAllText(dataPath + relativePath, contents);

    public static void AppendAllText(string relativePath, string contents) =>
        File.AppendAllText(dataPath + relativePath, contents);

    public static bool Exists(string relativePath) =>
        World.Find<DataFolder>() is not null && File.Exists(dataPath + relativePath);

    public static void Copy(string relativePath, string destinationPath) =>
        File.Copy(dataPath + relativePath, dataPath + destinationPath, overwrite: true);

    public static void CreatePath(string relativePath) => Directory.CreateDirectory(dataPath + relativePath);

    /// <summary>Takes a full path, as do the operations below.</summary>
    public static void Delete(string filePath) => File.Delete(filePath);

    /// <param name="searchText">A regular expression.</param>
    public static void ReplaceInFile(string filePath, string searchText, string replaceText) =>
        File.WriteAllText(filePath, Regex.Replace(File.ReadAllText(filePath), searchText, replaceText));

    public static void DirectoryCopy(string sourceDirName, string destDirName)
    {
        var source = new DirectoryInfo(sourceDirName);
        DirectoryInfo[] folders = source.GetDirectories();
        Directory.CreateDirectory(destDirName);
        foreach (FileInfo file in source.GetFiles())
            file.CopyTo(Path.Combine(destDirName, file.Name), overwrite: true);
        foreach (DirectoryInfo folder in folders)
            DirectoryCopy(folder.FullName, Path.Combine(destDirName, folder.Name));
    }

    public static List<string> GetAllFilesFiltered(string directoryPath, Func<string, bool>? filterFunc = null) =>
        [.. Directory.EnumerateFiles(directoryPath, "*", SearchOption.AllDirectories).Where(filterFunc ?? (_ => true))];

    /// <summary>A packaged text by its path, ignoring any "/Resources/" and the extension; null if there is none.</summary>
    public static string? LoadResource(string relativePath) =>
        PackagedFiles.ReadText(relativePath.Replace("/Resources/", "").Split('.')[0]);
}
