using System.Diagnostics;

namespace Greenstack.Tests;

public static class ProcessExtensions
{
    /// <summary>Asks a process to end, so that it can tidy up, which <see cref="Process.Kill()"/> doesn't allow.</summary>
    public static void Terminate(this Process process)
    {
        using var kill = Process.Start("sh", ["-c", $"kill -TERM {process.Id}"]);
        kill.WaitForExit();
    }
}
