/*
 * Creates a uniquely named folder when constructed, and deletes it with all its contents when
 * disposed.
 */
namespace Greenstack.Tests;

public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("greenstack-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
