/*
 * Sorts log messages by level into two lists; Info is dropped, and any other non-Error level
 * counts as a warning.
 */
namespace Greenstack.Tests;

public sealed class RecordingLog : ILogSink
{
    public List<string> Warnings { get; } = [];

    public List<string> Errors { get; } = [];

    public void Write(LogLevel level, string message)
    {
        if (level != LogLevel.Info)
            (level == LogLevel.Error ? Errors : Warnings).Add(message);
    }
}
