/*
 * Keeps a journal of crashes: Report writes the message, the user data gathered so far by
 * SetUserData and the stack trace as one entry.
 */
namespace Greenstack.Services;

/// <summary>Stands in for the crash reporting service. A fault that happens repeatedly is reported once per run.</summary>
public sealed class CrashLog(string path) : ICrashReporter, IDisposable
{
    private const int MostReportsInARun = 100;

    private readonly JournalFile journal = new(path);
    private readonly Dictionary<string, string> userData = [];
    private readonly HashSet<string> reported = [];

    public void SetUserData(string key, string value) => userData[key] = value;

    public void Report(string message, string stackTrace)
    {
        // The limit is tested first, so a full set stops growing; Add returns false for a message
        // and trace already seen.
        if (reported.Count >= MostReportsInARun || !reported.Add(message + stackTrace))
            return;
        IEnumerable<string> details = userData.Select(entry => $"   {entry.Key}: {entry.Value}");
        journal.Append(string.Join(Environment.NewLine, [message, .. details, stackTrace]));
    }

    public void Dispose() => journal.Dispose();
}
