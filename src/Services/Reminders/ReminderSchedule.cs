using System.Text.Json;

namespace Greenstack.Services;

/// <summary>
/// Keeps the reminders and hands them to the desktop when they are due. Nothing runs after the game has quit, so reminders
/// that were due then are only mentioned in the log of the next start.
/// </summary>
public sealed class ReminderSchedule : IReminderService, IDisposable
{
    private readonly string file;
    private readonly TimeProvider clock;
    private readonly List<Reminder> scheduled = [];

    public ReminderSchedule(string file, TimeProvider clock)
    {
        this.file = file;
        this.clock = clock;
        foreach (Reminder missed in ReadKept().Where(IsDue))
            Log.Info($"Fell due at {missed.Due:u}, while the game was closed: {missed.Message}");
    }

    public bool IsAllowed { get; set; } = true;

    public IReadOnlyList<Reminder> Scheduled => scheduled;

    public void AskPermission() => IsAllowed = true;

    public void Schedule(int seconds, string? title, string message)
    {
        scheduled.Add(new Reminder(clock.GetUtcNow().AddSeconds(seconds), title, message));
        World.Find<EventJournal>()?.Add(EventJournal.Reminders, title ?? message, ("due in", $"{TimeSpan.FromSeconds(seconds)}"));
    }

    public void CancelAll() => scheduled.Clear();

    /// <summary>The window calls this again and again while the player is away.</summary>
    public void ShowDue()
    {
        for (int i = 0; i < scheduled.Count; i++)
        {
            if (!IsDue(scheduled[i]))
                continue;
            if (IsAllowed)
                World.Find<IDesktopNotifier>()?.Notify(scheduled[i].Title, scheduled[i].Message);
            scheduled.RemoveAt(i--);
        }
    }

    public void Dispose()
    {
        try
        {
            File.WriteAllText(file, JsonSerializer.Serialize(scheduled));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Then the next log lacks a few lines.
        }
    }

    private bool IsDue(Reminder reminder) => reminder.Due <= clock.GetUtcNow();

    private IEnumerable<Reminder> ReadKept()
    {
        try
        {
            string json = File.Exists(file) ? File.ReadAllText(file) : "[]";
            return JsonSerializer.Deserialize<Reminder?[]>(json)?.OfType<Reminder>() ?? [];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            return [];
        }
    }

    public sealed record Reminder(DateTimeOffset Due, string? Title, string Message);
}
