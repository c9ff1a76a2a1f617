namespace Greenstack.Engine;

/// <summary>Log lines of the current world. They go to its <see cref="ILogSink"/>, or to the console without one.</summary>
public static class Log
{
    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    private static void Write(LogLevel level, string message)
    {
        if (World.CurrentOrNull is not null && World.Find<ILogSink>() is { } sink)
            sink.Write(level, message);
        else
            Console.Error.WriteLine($"{level}: {message}");
    }
}
