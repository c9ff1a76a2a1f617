namespace Greenstack.Game;

/// <summary>A platform's way of notifying the player later.</summary>
public interface INotificationDriver
{
    bool IsRegistered { get; }

    void Schedule(int seconds, string message, string? title, int badgeCountDelta);

    void CancelAll();

    /// <summary>Asks for permission to notify.</summary>
    void Register();

    /// <summary>The device's token for push messages.</summary>
    string GetToken();
}
