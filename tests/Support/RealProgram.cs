using System.Diagnostics;
using Greenstack.Desktop;

namespace Greenstack.Tests;

/// <summary>The game as players start it, in a process of its own.</summary>
public sealed class RealProgram : IDisposable
{
    /// <summary>Generous, for a loaded machine: nothing waits this long unless it fails.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly Process process;
    private readonly Task<string> complaints;

    public RealProgram(string? display, string dataFolder, params string[] options)
        : this(display, dataFolder, [], options)
    {
    }

    /// <param name="environment">What is special about the computer.</param>
    public RealProgram(
        string? display, string dataFolder, (string Name, string Value)[] environment, params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(LaunchOptions).Assembly.Location, "--data", dataFolder, .. options])
        {
            RedirectStandardError = true,
            Environment =
            {
                ["DISPLAY"] = display,
                ["WAYLAND_DISPLAY"] = null,
                ["DBUS_SESSION_BUS_ADDRESS"] = null, // With a session bus it would show its last words in a dialog, and wait.
                ["SDL_AUDIODRIVER"] = "dummy",
            },
        };
        foreach ((string name, string value) in environment)
            start.Environment[name] = value;
        process = Process.Start(start) ?? throw new InvalidOperationException("The program didn't start.");
        complaints = process.StandardError.ReadToEndAsync();
    }

    public bool HasEnded => process.HasExited;

    /// <summary>Waits for the end, and returns the exit code and what was written to the error stream.</summary>
    public (int Code, string Complaints) WaitForEnd()
    {
        Assert.True(process.WaitForExit(Patience), "The program didn't end.");
        return (process.ExitCode, complaints.Result.Trim());
    }

    public (int Code, string Complaints) Close()
    {
        if (!HasEnded)
            process.Terminate();
        return WaitForEnd();
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
