namespace Greenstack.Engine;

/// <summary>The two things about files that are easy to get wrong.</summary>
public static class Files
{
    /// <summary>The full path of a file below <paramref name="folder"/>; null if it leads outside.</summary>
    public static string? Inside(string folder, string relativePath)
    {
        if (relativePath.Contains('\0'))
            return null;
        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string full = Path.GetFullPath(relativePath, root);
        return full.StartsWith(root, StringComparison.Ordinal) ? full : null;
    }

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

        if (backupPath is not null && File.Exists(path))
            File.Replace(draft, path, backupPath);
        else
            File.Move(draft, path, overwrite: true);
    }
}
