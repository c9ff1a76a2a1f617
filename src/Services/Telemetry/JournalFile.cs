namespace Greenstack.Services;

/// <summary>
/// A text file of entries with their time, written on another thread. When it is full, it is renamed to "*.old".
/// </summary>
internal sealed class JournalFile(string path) : IDisposable
{
    private const long LargestSize = 4 * 1024 * 1024;

    private Task lastWrite = Task.CompletedTask;

    public void Append(string entry)
    {
        string line = $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {entry}{Environment.NewLine}";
        lastWrite = lastWrite.ContinueWith(_ => Write(line), TaskScheduler.Default);
    }

    /// <summary>Returns when every entry has been written.</summary>
    public void Dispose() => lastWrite.Wait();

    private void Write(string line)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > LargestSize } full)
                full.MoveTo(path + ".old", overwrite: true);
            File.AppendAllText(path, line);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Telemetry isn't worth troubling the player.
        }
    }
}
