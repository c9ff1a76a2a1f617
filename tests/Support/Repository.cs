namespace Greenstack.Tests;

/// <summary>The sources from which the tests were built.</summary>
public static class Repository
{
    /// <param name="path">From the repository's root, such as "src/Game".</param>
    public static string Folder(string path)
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Directory.Packages.props")))
                return Path.Combine(folder.FullName, path);
        }

        throw new DirectoryNotFoundException("The tests don't run inside the repository.");
    }
}
