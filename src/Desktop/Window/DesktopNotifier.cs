using Tmds.DBus.Protocol;

namespace Greenstack.Desktop;

/// <summary>
/// Shows reminders through the notification service of a Linux desktop. Where there is none, and on other systems, the
/// window asks for attention instead.
/// </summary>
internal sealed class DesktopNotifier(nint window, string programName) : IDesktopNotifier
{
    private const string Service = "org.freedesktop.Notifications";
    private const int ServiceChoosesTimeout = -1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly List<Task> underWay = [];

    public void Notify(string? title, string message)
    {
        if (OperatingSystem.IsLinux() && DBusAddress.Session is { } address)
            underWay.Add(Task.Run(() => Send(address, title ?? programName, message)).WaitAsync(Patience));
        else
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
    }

    private async Task Send(string address, string title, string message)
    {
        using var bus = new DBusConnection(address);
        await bus.ConnectAsync();
        await bus.CallMethodAsync(Compose(bus, title, message));
    }

    private MessageBuffer Compose(DBusConnection bus, string title, string message)
    {
        using MessageWriter writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, "/org/freedesktop/Notifications", Service, "Notify", "susssasa{sv}i");
        writer.WriteString(programName);
        writer.WriteUInt32(0); // It replaces no earlier notification.
        writer.WriteString(PackagedFiles.Locate("icons/window.bmp") ?? "");
        writer.WriteString(title);
        writer.WriteString(message.Replace("&", "&amp;").Replace("<", "&lt;")); // The body is read as markup.
        writer.WriteArray(Array.Empty<string>()); // No actions,
        writer.WriteDictionary(new Dictionary<string, VariantValue>()); // and no hints.
        writer.WriteInt32(ServiceChoosesTimeout);
        return writer.CreateMessage();
    }

    private void AskForAttention(string reason)
    {
        Log.Info($"The window asks for attention in place of a notification: {reason}");
        _ = Sdl.FlashWindow(window, Sdl.FlashUntilFocused);
    }
}
