namespace Greenstack.Game;

/// <summary>
/// Notifies the player through the device's <see cref="IReminderService"/>, which has neither badges nor a push token.
/// </summary>
public sealed class AndroidNotificationDriver : INotificationDriver
{
    public bool IsRegistered => Service?.IsAllowed ?? false;

    private static IReminderService? Service => World.Find<IReminderService>();

    public void Schedule(int seconds, string message, string? title, int badgeCountDelta) =>
        Service?.Schedule(seconds, title, message);

    public void CancelAll() => Service?.CancelAll();

    public void Register() => Service?.AskPermission();

    public string GetToken() => "";
}
