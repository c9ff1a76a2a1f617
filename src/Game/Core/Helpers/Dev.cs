using System.Diagnostics;

namespace Greenstack.Game;

/// <summary>Log lines, and reports of faults that the game survives.</summary>
public static class Dev
{
    public static void Log(string message) => Engine.Log.Info(message);

    public static void Log(string message, params ReadOnlySpan<object?> args) => LogFormat(message, args);

    public static void LogFormat(string format, params ReadOnlySpan<object?> args) => Log(SafeFormat.Apply(format, args));

    public static void LogWarning(string message) => Engine.Log.Warning(message);

    public static void LogError(string message) => Engine.Log.Error(message);

    /// <summary>Sends a non-fatal report with the caller's stack to the crash reporter. The game goes on.</summary>
    public static void LogCrashlyticsException(string message) =>
        World.Find<ICrashReporter>()?.Report(message, new StackTrace(skipFrames: 1).ToString());
}
