namespace Greenstack.Engine;

/// <summary>Collects reports of faults for the developers.</summary>
public interface ICrashReporter
{
    /// <summary>Sets a value that goes with every later report.</summary>
    void SetUserData(string key, string value);

    void Report(string message, string stackTrace);
}
