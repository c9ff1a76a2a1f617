/*
 * Takes log lines and their severity from Log, synchronously, when the current world has a sink.
 */
namespace Greenstack.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public interface ILogSink
{
    void Write(LogLevel level, string message);
}
