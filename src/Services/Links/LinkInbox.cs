using System.Text;

namespace Greenstack.Services;

public enum LinkKind
{
    /// <summary>As if the player had clicked it.</summary>
    Opened,

    /// <summary>As if the backend had sent it.</summary>
    Pushed,
}

/// <summary>
/// A folder through which links reach the game, one file each. Another process can fill it while the game runs or before
/// it starts; a link stays there until somebody listens for its kind.
/// </summary>
public sealed class LinkInbox(string folder) : IDynamicLinks, IDisposable
{
    private const long LargestFile = 4 << 20;

    private readonly Dictionary<LinkKind, Action<string>> listeners = [];
    private readonly Lock gate = new();
    private FileSystemWatcher? watcher;

    public void Put(LinkKind kind, string url)
    {
        Directory.CreateDirectory(folder);
        string name = $"{DateTime.UtcNow.Ticks}-{Guid.NewGuid():N}.{kind}";
        Files.WriteAtomically(Path.Combine(folder, name), Encoding.UTF8.GetBytes(url));
        Deliver();
    }

    public IDisposable Listen(Action<string> listener) => Listen(LinkKind.Opened, listener);

    public IDisposable Listen(LinkKind kind, Action<string> listener)
    {
        lock (gate)
            listeners[kind] = listener;
        Deliver();
        return new Subscription(() =>
        {
            lock (gate)
                listeners.Remove(kind);
        });
    }

    /// <summary>From now on, links that other processes put here are delivered at once.</summary>
    public void Watch()
    {
        try
        {
            watcher = new FileSystemWatcher(Directory.CreateDirectory(folder).FullName);
            watcher.Created += (_, _) => Deliver();
            watcher.Renamed += (_, _) => Deliver();
            watcher.EnableRaisingEvents = true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Links will arrive with the next start only: {failure.Message}");
        }
    }

    public void Dispose() => watcher?.Dispose();

    private void Deliver()
    {
        lock (gate)
        {
            if (!Directory.Exists(folder))
                return;
            foreach ((LinkKind kind, Action<string> listener) in listeners)
            {
                foreach (string file in Directory.GetFiles(folder, $"*.{kind}").Order(StringComparer.Ordinal))
                    Deliver(new FileInfo(file), listener);
            }
        }
    }

    private static void Deliver(FileInfo file, Action<string> listener)
    {
        try
        {
            string? url = file.Length <= LargestFile ? File.ReadAllText(file.FullName).Trim() : null;
            file.Delete();
            if (url is null)
                Log.Warning($"The link in {file.Name} is too long and was dropped.");
            else
                listener(url);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or System.Text.Json.JsonException)
        {
            Log.Warning($"The link in {file.Name} could not be delivered: {failure.Message}");
        }
    }
}
