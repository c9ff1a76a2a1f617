namespace Greenstack.Desktop;

/// <summary>
/// The log of this run. The previous run's log is kept next to it. Warnings and errors also go to the console. A line that
/// keeps coming, as from a fault in an update, is only written the 1st, 10th, 100th ... time.
/// </summary>
internal sealed class LogFile : ILogSink
{
    public const string FileName = "greenstack.log";

    private const int MostRemembered = 2000;
    private const long LargestSize = 8 * 1024 * 1024;

    private readonly Dictionary<string, int> comings = [];
    private readonly TextWriter console;
    private readonly Lock gate = new();
    private long size;

    public LogFile(DataFolder folder, TextWriter console)
    {
        this.console = console;
        Path = folder.FileNamed(FileName);
        try
        {
            if (File.Exists(Path))
                File.Move(Path, folder.FileNamed("greenstack.previous.log"), overwrite: true);
            File.WriteAllText(Path, "");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // On Windows the old log can't be moved while somebody reads it. Then this run's lines are added to it.
        }
    }

    public string Path { get; }

    public void Write(LogLevel level, string message)
    {
        lock (gate)
        {
            int coming = level == LogLevel.Info ? 1 : Count(message);
            if (!double.IsInteger(Math.Log10(coming)))
                return;
            string line = coming == 1 ? $"{level}: {message}" : $"{level} ({coming} times): {message.Split('\n')[0].TrimEnd()}";
            WriteQuietly(line);
            if (level != LogLevel.Info)
                console.WriteLine(line);
        }
    }

    /// <summary>Writes to the file only.</summary>
    public void WriteQuietly(string line)
    {
        lock (gate)
        {
            try
            {
                if ((size += line.Length) < LargestSize)
                    File.AppendAllText(Path, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line}{Environment.NewLine}");
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // On a full disk the log is lost, but the game goes on.
            }
        }
    }

    private int Count(string message)
    {
        if (comings.Count >= MostRemembered)
            comings.Clear();
        return comings[message] = comings.GetValueOrDefault(message) + 1;
    }
}
