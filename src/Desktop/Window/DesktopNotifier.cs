using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Greenstack.Desktop;

/// <summary>
/// Shows reminders as Linux desktops and Windows do, and brings the window back when one is clicked. Where the system can't
/// show any, the window asks for attention instead.
/// </summary>
internal sealed class DesktopNotifier(nint window, string programName) : IDesktopNotifier, IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string ServicePath = "/org/freedesktop/Notifications";
    private const int ServiceChoosesTimeout = -1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly List<Task> underWay = [];
    private readonly ConcurrentBag<uint> shown = [];
    private readonly TrayIcon trayIcon = new(() => Sdl.BringBack(window));
    private IDisposable? clicks;
    private volatile bool wasClicked;

    public void Notify(string? title, string message)
    {
        if (OperatingSystem.IsLinux() && DBusAddress.Session is not null)
            underWay.Add(Task.Run(() => Send(title ?? programName, message)).WaitAsync(Patience));
        else if (!OperatingSystem.IsWindows() || !trayIcon.TryNotify(title ?? programName, message))
            AskForAttention("this desktop has no notification service");
    }

    /// <summary>Called on the window's thread, which alone may touch the window.</summary>
    public void Advance()
    {
        for (int i = underWay.Count - 1; i >= 0; i--)
        {
            if (!underWay[i].IsCompleted)
                continue;
            if (underWay[i].Exception is { } failure)
                AskForAttention(failure.GetBaseException().Message);
            underWay.RemoveAt(i);
        }

        if (wasClicked)
            Sdl.BringBack(window);
        wasClicked = false;
    }

    public void Dispose()
    {
        clicks?.Dispose();
        trayIcon.Dispose();
    }

    private async Task Send(string title, string message)
    {
        DBusConnection bus = DBusConnection.Session;
        clicks ??= await bus.WatchSignalAsync(
            Service, ServicePath, Service, "ActionInvoked", ReadId, NoteClick, ObserverFlags.None);
        shown.Add(await bus.CallMethodAsync(Compose(bus, title, message), ReadId));
    }

    private void NoteClick(Notification<uint> click) => wasClicked |= shown.Contains(click.Value);

    private static uint ReadId(Message message, object? state) => message.GetBodyReader().ReadUInt32();

    private MessageBuffer Compose(DBusConnection bus, string title, string message)
    {
        using MessageWriter writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ServicePath, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(programName);
        writer.WriteUInt32(0); // It replaces no earlier notification.
        writer.WriteString(PackagedFiles.Locate("icons/window.bmp") ?? "");
        writer.WriteString(title);
        writer.WriteString(message.Replace("&", "&amp;").Replace("<", "&lt;")); // The body is read as markup.
        writer.WriteArray(new[] { "default", programName }); // What a click does: its key and, for those that show it, its name.
        writer.WriteDictionary(new Dictionary<string, VariantValue>()); // No hints.
        writer.WriteInt32(ServiceChoosesTimeout);
        return writer.CreateMessage();
    }

    private void AskForAttention(string reason)
    {
        Log.Info($"The window asks for attention in place of a notification: {reason}");
        _ = Sdl.FlashWindow(window, Sdl.FlashUntilFocused);
    }
}
