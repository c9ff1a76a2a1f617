namespace Greenstack.Desktop;

/// <summary>
/// The log of this run; that of the run before is kept beside it. Warnings and errors also go to the console.
/// A line that comes again and again, as a fault in an update does, is noted at its 1st, 10th, 100th ... coming only.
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
            // On Windows whoever reads the old log keeps it where it is. Then this run's lines follow below.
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

    /// <summary>To the file alone.</summary>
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
                // A full disk costs the log, not the game.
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
