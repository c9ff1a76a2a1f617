namespace Greenstack.Engine;

/// <summary>The device's service that shows a notification later, while the player is away.</summary>
public interface IReminderService
{
    bool IsAllowed { get; }

    void AskPermission();

    void Schedule(int seconds, string? title, string message);

    void CancelAll();
}
