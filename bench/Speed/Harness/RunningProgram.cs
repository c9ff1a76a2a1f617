/*
 * Starts a program through dotnet and measures it from outside, by its log file and its process
 * counters. The factories choose the main type, the arguments and the folder, and the constructor
 * starts the process. WaitForFirstPicture then polls the log until Dispose ends the run.
 */
using System.Diagnostics;

namespace Greenstack.Bench;

/// <summary>The game, or the empty window, in a process of its own.</summary>
internal sealed class RunningProgram : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly DirectoryInfo folder;
    private readonly bool ownsFolder;
    /// <summary>
    /// Starts before the constructor's body, so preparing the folder counts towards the measured
    /// time.
    /// </summary>
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly Process process;

    private RunningProgram(Type mainType, Func<RunningProgram, string[]> arguments, DirectoryInfo? data = null)
    {
        ownsFolder = data is null;
        folder = data ?? Directory.CreateTempSubdirectory("greenstack-bench-");
        // A log left in a given folder could already hold the awaited line and end the wait at
        // once.
        File.Delete(LogPath);
        // The arguments are asked for only now because they can read the folder set above.
        var start = new ProcessStartInfo("dotnet", [mainType.Assembly.Location, .. arguments(this)])
        {
            RedirectStandardError = true,
        };
        process = Process.Start(start) ?? throw new InvalidOperationException("The program didn't start.");
        // Unread error output could fill the pipe and block the program; the lines are dropped.
        process.BeginErrorReadLine();
    }

    public double PeakMegabytes
    {
        get
        {
            // Without this, Process may return values it cached earlier.
            process.Refresh();
            return process.PeakWorkingSet64 / 1e6;
        }
    }

    public TimeSpan ProcessorTime
    {
        get
        {
            process.Refresh();
            return process.TotalProcessorTime;
        }
    }

    private string LogPath => Path.Combine(folder.FullName, LogFile.FileName);

    /// <summary>Starts the game in a new data folder.</summary>
    public static RunningProgram Game(params string[] options) =>
        new(typeof(Desktop.Program), self => ["--data", self.folder.FullName, .. options]);

    public static RunningProgram GameIn(DirectoryInfo data) => new(typeof(Desktop.Program), _ => ["--data", data.FullName], data);

    public static RunningProgram Empty() => new(typeof(EmptyWindow), self => [EmptyWindow.Option, self.LogPath]);

    /// <summary>Returns the seconds since the process was started.</summary>
    public double WaitForFirstPicture()
    {
        while (!ReadLog().Contains(Desktop.Program.FirstPictureLine, StringComparison.Ordinal))
        {
            if (process.HasExited || clock.Elapsed > Patience)
                throw new InvalidOperationException($"The program showed no picture. {ReadLog()}");
            Thread.Sleep(2);
        }

        return clock.Elapsed.TotalSeconds;
    }

    public void Dispose()
    {
        process.Kill();
        // Killing doesn't wait, and files that the process still holds open could stop the
        // folder's deletion.
        process.WaitForExit();
        process.Dispose();
        if (ownsFolder)
            folder.Delete(recursive: true);
    }

    private string ReadLog()
    {
        if (!File.Exists(LogPath))
            return "";
        // Shares writing, since the program may still have its log open.
        using var reader = new StreamReader(File.Open(LogPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
