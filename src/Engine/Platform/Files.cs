namespace Greenstack.Engine;

/// <summary>File operations that are easy to get wrong.</summary>
public static class Files
{
    private const string DamagedMark = ".damaged-";
    private const int MostTries = 40;

    private static readonly TimeSpan PauseBetweenTries = TimeSpan.FromMilliseconds(50);

    /// <summary>The full path of a file below <paramref name="folder"/>; null if it leads outside.</summary>
    public static string? Inside(string folder, string relativePath)
    {
        if (relativePath.Contains('\0'))
            return null;
        string root = Path.GetFullPath(folder);
        if (!Path.EndsInDirectorySeparator(root))
            root += Path.DirectorySeparatorChar;
        string full = Path.GetFullPath(relativePath, root);
        return full.StartsWith(root, StringComparison.Ordinal) ? full : null;
    }

    /// <summary>Keeps a damaged file under another name, for support to repair.</summary>
    public static void SetAside(string path, string reason)
    {
        string keptAs = $"{path}{DamagedMark}{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        File.Move(path, keptAs);
        Log.Warning($"{path} is damaged and was kept as {keptAs}: {reason}");
    }

    public static bool IsSetAside(string path) => path.Contains(DamagedMark, StringComparison.Ordinal);

    /// <inheritdoc cref="WriteAtomically(string, Action{Stream}, string?)"/>
    public static void WriteAtomically(string path, byte[] content, string? backupPath = null) =>
        WriteAtomically(path, stream => stream.Write(content), backupPath);

    /// <summary>
    /// Writes a file so that a crash at any moment leaves the old content or the new, never a mixture.
    /// With <paramref name="backupPath"/> the old content is moved there. The folder is made if need be.
    /// </summary>
    public static void WriteAtomically(string path, Action<Stream> writeContent, string? backupPath = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string draft = path + ".tmp";
        using (var stream = new FileStream(draft, FileMode.Create, FileAccess.Write))
        {
            writeContent(stream);
            stream.Flush(flushToDisk: true);
        }

        Replace(path, draft, backupPath);
    }

    /// <summary>Reads a file that another program may be holding for a moment.</summary>
    public static byte[] ReadPatiently(string path)
    {
        byte[] content = [];
        Patiently(() => content = File.ReadAllBytes(path));
        return content;
    }

    private static void Replace(string path, string draft, string? backupPath) => Patiently(() =>
    {
        if (backupPath is not null && File.Exists(path))
            File.Replace(draft, path, backupPath);
        else
            File.Move(draft, path, overwrite: true);
    });

    /// <summary>On Windows a virus scanner or a backup tool can keep others from the file that it reads, so this waits.</summary>
    private static void Patiently(Action deed)
    {
        for (int triesLeft = OperatingSystem.IsWindows() ? MostTries : 1; ; triesLeft--)
        {
            try
            {
                deed();
                return;
            }
            catch (Exception failure) when (triesLeft > 1 && failure is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(PauseBetweenTries);
            }
        }
    }
}
